using Velmora.Game.Backend;
using Velmora.Game.Core.Dialogs;
using Velmora.Game.Core.Sound;
using Velmora.Game.Profile;
using Velmora.Game.Profile.Ads;
using Velmora.Game.Profile.Progress;

namespace Velmora.Game.Tests.Core;

/// <summary>A running game with its dialogs and its sound, and nothing else.</summary>
sealed class Game
{
    public Game(string version = "2.8.0", int music = 1)
    {
        Robot = new(new App());
        App.Device.Version = version;
        App.Preferences.Set("IMOK", music);
        App.Sounds.Started += clip => Heard.Add(clip.Name);
        App.Scenes.Lasting.Add(PopUpManager.Build(new TipCard().Build(), new AchievementUnlockedPanel().Build()));
        App.Scenes.Lasting.Add(new Node("Sound") { new SoundManager { Upload = UploadMusic } });
        Robot.Frames(2);
        Heard.Clear();
    }

    public Robot Robot { get; }
    public App App => Robot.App;
    public SoundManager Sound => SoundManager.Instance!;
    public PlayerInfo Player => PlayerInfo.Instance!;

    /// <summary>Names of the sounds since it was last cleared.</summary>
    public List<string> Heard { get; } = [];

    /// <summary>On the screen, without the texts of empty controls.</summary>
    public string Shown => string.Join(" | ", Robot.Texts.Where(t => t != ""));

    static void UploadMusic(bool on, Action<bool> arrived) =>
        BackendManager.SetMusicSettings(on, (_, response, _, _) => arrived(response == ResponseCode.Successful));
}
