namespace Velmora.Game.Match.Views;

/// <summary>What only one role may see over the world has a layer of its own.</summary>
static class MatchLayers
{
    public static readonly Layers Ui = Layers.Of("UI"), PreyUi = Layers.Of("PreyUI"), PredatorUi = Layers.Of("PredatorUI");
}
