using Velmora.Sim;

namespace Velmora.Game.Match;

static class Showcase
{
    /// <summary>Eight animals on a map and everything that a player sees of them, seconds after the start.</summary>
    [Exhibit("battle/grassland", "Grasslands", Seconds = 10)]
    [Exhibit("battle/velmora", "VelmoraRevised", Seconds = 10)]
    [Exhibit("battle/zambezi", "ZambeziRevised", Seconds = 10)]
    [Exhibit("battle/oasis", "OasisRevised", Seconds = 10)]
    [Exhibit("battle/knick-nacht", "KnickNachtRevised", Seconds = 10)]
    [Exhibit("battle/labyrinth", "Labyrinth", Seconds = 10)]
    internal static Node Battle(string map) =>
        MatchScene.Of(map, new LocalMatch(new() { Map = map, Mode = GameMode.TeamClassic, Seed = 7 }) { Players = 8 }.Prepare);
}
