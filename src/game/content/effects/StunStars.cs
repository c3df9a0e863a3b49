using Velmora.Game.Content.Scenery;

namespace Velmora.Game.Content.Effects;

/// <summary>Stars that circle over a head. Its node's scale lets them appear and vanish.</summary>
public sealed class StunStars(float radius = 0.42f) : Visual
{
    readonly Mesh star = PropModels.Of(Prop.Star);
    readonly Material material = new("scenery");

    protected override void Draw(View view)
    {
        var place = Node.World;
        if (place.M22 < 0.02f) return;
        double time = App.Clock.Now;
        for (int i = 0; i < 4; i++)
        {
            var (sin, cos) = Math.SinCos(time * 2.6 + i * Math.Tau / 4);
            var at = Matrix4x4.CreateTranslation(new Vector3((float)cos, 0, (float)sin) * radius + new Vector3(0, (float)Math.Sin(time * 5 + i) * 0.05f, 0));
            view.Draw(star, material, Matrix4x4.CreateScale(0.17f) * Matrix4x4.CreateRotationX(0.9f) * at * place);
        }
    }
}
