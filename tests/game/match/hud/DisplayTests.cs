using Velmora.Game.Match.Hud;
using Velmora.Sim;

namespace Velmora.Game.Tests.Match.Hud;

/// <summary>What the player reads while playing against bots.</summary>
public class DisplayTests
{
    [Theory]
    [InlineData(GameMode.TeamClassic, AnimalType.Zebra, "PREY", "EAT!!")]
    [InlineData(GameMode.SoloClassic, AnimalType.Lion, "PREDATOR", "HUNT!!")]
    [InlineData(GameMode.ZombieTag, null, "SURVIVOR", "SURVIVE!!")]
    public void A_round_begins_with_the_role_and_a_call_to_action(GameMode mode, AnimalType? animal, string role, string call)
    {
        var player = new MatchPlayer(mode: mode, animal: animal);
        player.Begin(GameState.Countdown);
        var calls = new List<string>();
        for (int i = 0; i < 6 * 60; i++)
        {
            var texts = player.Robot.Frames(1).Texts;
            if (i == 60) Assert.Contains(role, texts);
            calls.AddRange(texts.Where(t => t is "Ready" or "Set" || t.EndsWith("!!")));
        }
        Assert.Equal(["Ready", "Set", call], calls.Distinct());
        Assert.DoesNotContain(role, player.Robot.Texts);
    }

    [Fact]
    public void Escape_asks_before_it_leaves()
    {
        var player = new MatchPlayer();
        player.Begin().Robot.Press(Key.Back).Wait(0.3f).Press(Key.Back).Wait(0.3f);
        Assert.DoesNotContain("QUIT", player.Robot.Texts);
        Assert.Equal(GameState.Running, MatchPlayer.State);
        player.Robot.Press(Key.Back).Wait(0.3f).Tap("QUIT");
        player.Until(() => player.App.Scenes.Loaded is [{ Name: "MainMenu" }], 5);
    }

    /// <summary>Between two emotes there is no joystick, and the joystick works while the window is open.</summary>
    [Fact]
    public void Emotes_and_joystick_do_not_get_in_each_others_way()
    {
        var player = new MatchPlayer(animal: AnimalType.Zebra);
        var gui = player.Begin().Controller.matchGUI;
        gui.sendEmoteGUIController.SetEmotes(AnimalType.Zebra, [Emote.Cry, Emote.Laugh]);
        player.Robot.Tap("Emotes").Wait(0.3f).Touch("Emote window");
        Assert.False(gui.floatingJoystick.IsPointerDown);
        player.Robot.Lift().Touch("Joystick/Joystick").Move(new(0, 200));
        Assert.True(gui.floatingJoystick.Vertical > 0.9f && gui.sendEmoteGUIController.isWindowOpen);
        player.Robot.Lift().Tap("Laugh").Wait(0.2f);
        Assert.False(gui.sendEmoteGUIController.isWindowOpen);
    }

    /// <summary>A prey alone in its team: nobody else fills the meter.</summary>
    [Fact]
    public void A_bite_counts_when_it_is_swallowed()
    {
        var player = new MatchPlayer(mode: GameMode.SoloClassic, animal: AnimalType.Zebra);
        player.Begin();
        Bar bites = player.App.Find<MatchGUI>()!.Node.Find<Bar>("Bites")!, food = player.App.Find<MatchGUI>()!.Node.Find<Bar>("Food")!;
        Key[] ways = [Key.W, Key.D, Key.S, Key.A];
        for (int i = 0; bites.Value == 0; i++)
        {
            Assert.True(i < 100, "there is no grass to be found");
            player.Robot.Hold(ways[i / 3 % 4]).Wait(0.5f).Release(ways[i / 3 % 4]).Press(Key.Space);
            for (int wait = 0; wait < 60 && bites.Value == 0; wait++) player.Robot.Frames(1);
        }
        float bitten = bites.Value;
        Assert.Equal(0, food.Value);
        player.Robot.Wait(QuantumFoodMeter.Swallowing + 0.1f);
        Assert.True(food.Value >= bitten);
    }
}
