using Velmora.Game.Core.Journal;
using Velmora.Game.Core.Sound;

namespace Velmora.Game.Core.Names;

// The page that asks for a name has one ready, and another whenever the player wants.
public sealed partial class RandomNameGenerator(TextField nameInputField) : Component
{
    int randomCount;
    string letters = "";
    int[] numbersArray = [];

    /// <summary>The one shown last.</summary>
    public string suggestedRandomName { get; private set; } = "";

    protected override void OnCreate()
    {
        string deviceId = App.Device.Id;
        letters = string.Concat(deviceId.Where(char.IsLetter)).ToUpperInvariant();
        numbersArray = [.. deviceId.Where(char.IsAsciiDigit).Select(digit => digit - '0')];
    }

    protected override void OnStart() => DisplayRandomName();

    public void DisplayRandomName()
    {
        if (randomCount++ > 0) SoundManager.Instance?.PlayButtonClickSound(false); // nobody has clicked for the first one
        nameInputField.Propose(suggestedRandomName = GetGeneratedRandomName());
        Logger.FirebaseLog(QRVAnalytics.Event.SuggestedRandomName);
    }

    /// <summary>A name that begins with a letter of this device and ends with some of its digits.</summary>
    public string GetRandomName()
    {
        string first = randomCount < letters.Length ? GetRandomStringFromLetter(letters[randomCount]) : GetCompletelyRandomName();
        Random.Shared.Shuffle(numbersArray);
        return Cut(first + GetSecondWord(first, GetCompletelyRandomName) + string.Concat(numbersArray.Where(_ => Random.Shared.Next(10) % 2 == 1)));
    }

    public string GetCompletelyRandomName() => PickAny();

    /// <summary>Of any letter when it is not one from A to Z.</summary>
    public string GetRandomStringFromLetter(char letter) => letter is >= 'A' and <= 'Z' ? Pick(all[letter - 'A']) : PickAny();
}
