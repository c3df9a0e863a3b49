using Velmora.Game.Content.Sound;
using Velmora.Game.Core.Sound;

namespace Velmora.Game.Tests.Core;

public class SoundTests
{
    [Fact]
    public void Everything_that_can_be_asked_for_sounds()
    {
        (CueKind, string[])[] cues =
        [
            (CueKind.Music, Enum.GetNames<SoundManager.BGMusicIndex>()),
            (CueKind.Interface, Enum.GetNames<SoundManager.UISoundsIndex>()),
            (CueKind.Effect, Enum.GetNames<SoundManager.SoundFXIndex>()),
        ];
        foreach (var (kind, names) in cues)
            Assert.All(names, name => Assert.NotNull(Cues.Find(kind, name)));
        Assert.All(Cues.All, cue => Assert.InRange(cue.Clip.Seconds, 0.05f, 90));
    }

    [Theory]
    [InlineData("2.8.0", "Menu")]
    [InlineData("1.9.1", "MenuHalloween")]
    [InlineData("2.6.0", "MenuWinter")]
    public void The_menu_sounds_like_its_season(string version, string music)
    {
        var game = new Game(version);
        Assert.Equal((music, 0.7f), (game.Sound.BGMusic.Clip!.Name, game.Sound.BGMusic.Volume));
    }

    [Fact]
    public void The_music_tells_of_danger_and_hiding()
    {
        var game = new Game();
        float Mood(bool danger, bool hidden) { game.Sound.ToggleMusicEffect(danger, hidden); game.Robot.Wait(0.6f); return game.Sound.BGMusic.Pitch; }
        game.Sound.PlayMusic(SoundManager.BGMusicIndex.Game);
        Assert.Equal((1.2f, 0.9f, 1f), (Mood(true, true), Mood(false, true), Mood(false, false)));
        game.Sound.PlayMusic(SoundManager.BGMusicIndex.ZombieTag);
        Assert.Equal((0.5f, 1.05f), (game.Sound.BGMusic.Volume, Mood(true, false)));
    }

    [Fact]
    public void Music_that_is_off_stays_silent_whatever_is_played()
    {
        var game = new Game(music: 0);
        game.Sound.PlayMusic(SoundManager.BGMusicIndex.Game);
        game.Sound.ToggleMusicEffect(false, true);
        game.Robot.Wait(0.6f);
        Assert.Equal(0, game.Sound.BGMusic.Volume);
    }

    [Fact]
    public void The_music_button_switches_at_once_and_two_quick_presses_end_where_they_began()
    {
        var game = new Game();
        var button = new Node("Music") { new Node("Note"), new Node("Off"), new Node("On") };
        game.App.Scenes.Open(button);
        game.Sound.SetBGMusicVolume(button);
        Assert.Equal((0f, true, false), (game.Sound.BGMusic.Volume, button.Children[1].Active, button.Children[2].Active));
        game.Sound.PlayMenuMusic();
        Assert.Equal(0, game.Sound.BGMusic.Volume);
        game.Sound.SetBGMusicVolume(button);
        game.Robot.Wait(3);
        Assert.Equal((1f, 1, true), (game.Sound.BGMusic.Volume, game.Player.IsMusicOn, button.Children[2].Active));
        game.Sound.SetBGMusicVolume(button);
        game.Robot.Wait(3);
        Assert.Equal(0, game.Player.IsMusicOn);
    }

    [Fact]
    public void Clocks_tick_and_tock_and_a_lost_round_ends_with_a_defeat()
    {
        var game = new Game();
        for (int i = 0; i < 3; i++) game.Sound.PlayClockTickingSound();
        game.Sound.PlayRoundEnd(isWin: false);
        game.Sound.PlayButtonClickSound(isBack: true);
        game.Sound.PlayCoinSFX(share: 1);
        Assert.Equal(["ClockTick1", "ClockTick2", "ClockTick1", "VictoryDrums", "Defeat", "Button2"], game.Heard.SkipLast(1));
        Assert.StartsWith("coinSfx", game.Heard[^1]);
    }

    [Fact]
    public void A_scene_that_brings_another_service_changes_nothing()
    {
        var game = new Game();
        var first = game.Sound;
        game.App.Scenes.Open(new Node("Scene") { new Node("Other sound") { new SoundManager() } });
        Assert.Throws<InvalidOperationException>(() => game.Robot.Frames(1)); // developers are told
        Assert.Same(first, game.Sound);
        game.Sound.InitializeSound();
        game.App.Scenes.Loaded[0].Destroy();
        game.Robot.Frames(2);
        Assert.True(game.Sound.BGMusic.IsPlaying);
    }
}
