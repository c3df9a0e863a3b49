using Velmora.Game.Content.Scenery;

namespace Velmora.Game.Content.Tableaus;

/// <summary>The scenery of a tableau: ground, blades of grass, and things that stand about.</summary>
/// <param name="things">How large each is, where it stands and how far it is turned.</param>
sealed class Glade(Mesh ground, Mesh blades, Quality quality, params (Prop Prop, float X, float Z, float Size, float Turn)[] things) : Visual
{
    readonly Material solid = new("scenery"), grass = new Material("grass") { BothSides = true };
    readonly (Mesh Mesh, Matrix4x4 Place)[] standing = [.. things.Select(t => (PropModels.Of(t.Prop, quality == Quality.Low),
        Matrix4x4.CreateScale(t.Size) * Matrix4x4.CreateRotationY(t.Turn) * Matrix4x4.CreateTranslation(t.X, -0.03f, t.Z)))];

    protected override void Draw(View view)
    {
        view.Draw(ground, solid, Matrix4x4.Identity);
        foreach (var (mesh, place) in standing) view.Draw(mesh, solid, place);
        if (view.Stage != Stage.Shadow) view.Draw(blades, grass, Matrix4x4.Identity);
    }
}
