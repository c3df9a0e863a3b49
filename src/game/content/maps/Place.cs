using Velmora.Sim;

namespace Velmora.Game.Content.Maps;

/// <summary>What one map looks like in its normal season, beyond what its file says.</summary>
/// <param name="Patchy">How much its ground changes by itself between dry and green.</param>
public sealed record Place(LandColors Colors, float Patchy)
{
    static readonly string[] water = ["#73DED4", "#299EC7", "#F7FFF5"];

    static readonly Dictionary<string, Place> all = new()
    {
        ["Grasslands"] = new(Season.Of(MapVisualStyle.Normal).Colors, 2.6f),
        [MapFile.Tutorial] = new(Season.Of(MapVisualStyle.Normal).Colors with
        {
            // nobody is to see where grass will grow
            Ground = ["#D9C781", "#D1C878", "#B6C263", "#E7DEB4", "#B6C263", "#B6C263", "#D1995E", "#FBDD8F", "#E3C98C"],
        }, 2.6f),
        ["VelmoraRevised"] = new(new()
        {
            Ground = ["#C0CB8C", "#B4C27F", "#9CB870", "#E4CFA0", "#7FA648", "#5E8C38", "#B9885A", "#CFE088", "#C4A878"],
            Grass = ["#3E7A38", "#639E3E", "#A2C84C", "#D9DC6C"], Leaves = ["#3A7040", "#8DB84A", "#44803E", "#A6C850"],
            Water = water, Light = ["#FFEFC4", "#BFC4F6", "#D9B47E"],
        }, 2.2f),
        ["ZambeziRevised"] = new(new()
        {
            Ground = ["#CFDA98", "#C1D18A", "#A8C878", "#EAD9A8", "#82B24C", "#5C9640", "#C48E5C", "#E2EE96", "#B99468"],
            Grass = ["#3C8444", "#62AE44", "#A4D854", "#DDE670"], Leaves = ["#3E8448", "#9AC850", "#3E8A52", "#9CD05C"],
            Water = ["#7CE8D4", "#22A0C4", "#F7FFF5"], Light = ["#FFF4D4", "#C0CCFA", "#E0BC8C"],
        }, 2),
        ["OasisRevised"] = new(new()
        {
            Ground = ["#F0D296", "#E8C686", "#A8C65A", "#F8E6BC", "#9CBC4E", "#7AA23E", "#D8935C", "#FFE6A4", "#E2AE74"],
            Grass = ["#4E8A3A", "#7EB042", "#BED456", "#F2E07C"], Leaves = ["#4E8A44", "#B2CC50", "#4C9448", "#AED458"],
            Water = ["#6FE6DC", "#1E9CCB", "#FFFFFF"], Light = ["#FFE8B8", "#D2BEF4", "#F2AC78"],
        }, 0.8f),
        ["KnickNachtRevised"] = new(new()
        {
            Ground = ["#8CB08E", "#80A684", "#6E9C78", "#B6BAC2", "#639468", "#487A58", "#7C7C8C", "#B0D8A8", "#A3A8B4"],
            Grass = ["#326E54", "#52986E", "#92D498", "#CCF0B4"], Leaves = ["#2F6A66", "#72B494", "#2E6E78", "#6CB8A8"],
            Water = ["#52688E", "#182048", "#DCE6FF"], Light = ["#C4D0F2", "#8A94C8", "#6A729C"],
        }, 1.4f),
        ["Labyrinth"] = new(new()
        {
            Ground = ["#E8DAB4", "#E2D2A8", "#A2C85C", "#EFE2C0", "#8CBC4E", "#64983E", "#C8A478", "#D2E68C", "#D6C4A2"],
            Grass = ["#44883C", "#6AAC44", "#AED456", "#E4E27A"], Leaves = ["#4C8A44", "#A8CC54", "#3E8444", "#92C450"],
            Water = water, Light = ["#FFF4D6", "#CCC4FA", "#ECC49C"],
        }, 0),
    };

    public static Place Of(MapFile map) => all.TryGetValue(map.Scene, out var place) ? place : all["Grasslands"];

    public LandColors In(Season season) => LandColors.Of(Colors, season.Colors, all["Grasslands"].Colors, season.Keeps);
}
