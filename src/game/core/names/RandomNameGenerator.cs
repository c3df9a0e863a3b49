using Velmora.Game.Core.Catalogue;

namespace Velmora.Game.Core.Names;

/// <summary>Thinks of names: for the player who is asked for one, and for bots.</summary>
public sealed partial class RandomNameGenerator
{
    const int longest = 12, longWord = 6, longestPair = 8;

    /// <summary>One word or two, mostly with a number somewhere.</summary>
    public static string GetGeneratedRandomName()
    {
        string first = GetCompletelyRandomGeneratedName(), second = GetSecondWord(first, GetCompletelyRandomGeneratedName);
        return Cut(RNGRoll(20) ? first + second + GetRandomNumber()
            : RNGRoll(20) ? first + GetRandomNumber() + second
            : RNGRoll(20) ? GetRandomNumber() + first + second
            : RNGRoll(20) ? first + GetRandomNumber()
            : RNGRoll(15) ? GetRandomNumber() + first + GetRandomNumber()
            : RNGRoll(15) ? GetRandomNumber() + first
            : first + second);
    }

    /// <summary>A word in which a letter here and there is a capital, but never two neighbours.</summary>
    public static string GetCompletelyRandomGeneratedName()
    {
        bool raised = false;
        return string.Concat(PickAny().Select(letter => (raised = RNGRoll(15) && !raised) ? char.ToUpperInvariant(letter) : letter));
    }

    /// <summary>Of one, two or three digits.</summary>
    public static string GetRandomNumber() => $"{Random.Shared.Next(Pick([9, 99, 999]))}";

    /// <summary>True in so many of a hundred cases.</summary>
    public static bool RNGRoll(int chance) => AnimalUtils.RNGRoll(chance);

    static string GetSecondWord(string first, Func<string> next)
    {
        if (first.Length >= longWord) return "";
        string second = next();
        while (first.Length + second.Length > longestPair) second = next();
        return second;
    }

    static string Cut(string name) => name.Length > longest ? name[..longest] : name;
    static string PickAny() => Pick(Pick(all));
    static T Pick<T>(T[] from) => from[Random.Shared.Next(from.Length)];
}
