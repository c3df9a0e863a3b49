using Velmora.Game.Core;

namespace Velmora.Game.Tutorial;

/// <summary>For developers: marks the way that an animal walks, and puts it on the clipboard for GuidedTutorialSO.json.</summary>
sealed class TutorialWaypointsBaker(LocalGame game) : Component
{
    readonly List<TransformData> transforms = [];
    readonly Button bake = new("BAKE WAY", null, Theme.Main);

    public Element Build()
    {
        bake.Clicked = BakeTransforms;
        return new Stack("Way", gap: 16) { this, new Button("MARK", Mark, Theme.Blue).Sized(0, 90), bake.Sized(0, 90) };
    }

    void Mark()
    {
        transforms.Add(TransformData.Of(game.GetLocalPlayer().Node));
        bake.Caption.Text = $"BAKE WAY OF {transforms.Count}";
    }

    void BakeTransforms()
    {
        StringUtils.CopyToClipboard($"[{string.Join(", ", transforms)}]");
        transforms.Clear();
        bake.Caption.Text = bake.Name;
    }
}
