namespace Velmora.Game.Match.Views;

/// <summary>What only one role may see over the world has a layer of its own.</summary>
static class MatchLayers
{
    public static readonly Engine.Layers Ui = Engine.Layers.Of("UI"), PreyUi = Engine.Layers.Of("PreyUI"), PredatorUi = Engine.Layers.Of("PredatorUI");
}
