using Velmora.Game.Content.Icons;
using Velmora.Sim;

namespace Velmora.Game.Core.Debug;

static class Showcase
{
    /// <summary>As over a match: its players to choose from, and what the bots are up to.</summary>
    [Exhibit("debug/match")]
    internal static Node Match()
    {
        DebugPlayerControlSelector.Player[] players =
            [new(AnimalType.Zebra, CharacterType.Prey), new(AnimalType.Hippo, CharacterType.Prey), new(AnimalType.Lion, CharacterType.Predator), new(AnimalType.Wolf, CharacterType.Predator)];
        BotState?[] states = [null, BotState.Searching, BotState.Chasing, BotState.Resting];
        var chosen = new Label("", Theme.Heading) { Align = Align.Centre };
        var all = new Element { new ForDevelopers(), new FPSText().Build().At(16, 4, 260, 44), new DebugPlayerControlSelector(() => players, i => chosen.Text = $"Through the eyes of the {players[i].Animal}").Build().At(16, 80, 200, 640), chosen.At(240, 80, 800, 64) };
        for (int i = 0; i < players.Length; i++)
        {
            var state = states[i];
            all.Add(new Picture("Bot", AnimalFace.Of(players[i].Animal, Emote.Laugh)).At(340 + i % 2 * 320, 300 + i / 2 * 340, 220, 220));
            all.Add(new DebugBotStateText(() => state).Build().At(300 + i % 2 * 320, 250 + i / 2 * 340, 300, 44));
        }
        return all.Fill();
    }

    sealed class ForDevelopers : Component
    {
        protected override void OnCreate() => App.Device.Debug = true;
    }
}
