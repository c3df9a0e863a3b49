using Raylib_cs;

namespace Velmora.Engine;

/// <summary>How far the sun's light reaches, as a picture of depths.</summary>
sealed partial class Renderer
{
    const float Reach = 60;
    readonly Vector3[] lights = new Vector3[3];
    readonly Texture[] maps = [Texture.Depths(1, 1), Texture.Depths(1024, 1024), Texture.Depths(2048, 2048)];

    void DrawShadows(Camera camera, Sun? sun)
    {
        var shared = shaders.Shared;
        shared.Set("sun", sun is null ? Vector3.UnitY : -Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitZ, sun.Node.World)));
        (lights[0], lights[1], lights[2]) = sun is null ? (new(0.8f), new(0.8f), new(0.8f)) : (Rgb(sun.Light), Rgb(sun.Sky), Rgb(sun.Bounce));
        shared.Set("lights", lights);
        var map = maps[(int)quality];
        bool live = sun is { Shadows: true } && quality > Quality.Low;
        shared.Set("shadowed", live ? 1f : 0f).Set("shadowMap", map);
        if (!live) return;

        var toSun = Look(sun!, map.Width);
        shared.Set("toSun", toSun).Set("toPicture", toSun);
        Enter(null, 0, 0, 0, 0);
        Rlgl.EnableFramebuffer(map.Framebuffer());
        Rlgl.Viewport(0, 0, map.Width, map.Height);
        Rlgl.EnableDepthMask();
        Rlgl.ClearScreenBuffers();
        view.Turn(camera, Stage.Shadow, quality, toSun);
        depthOnly = true;
        DrawVisuals(camera);
        depthOnly = false;
    }

    static Vector3 Rgb(Color c) => new Vector3(c.R, c.G, c.B) / 255;

    /// <summary>From the world onto the map.</summary>
    static Matrix4x4 Look(Sun sun, int size)
    {
        Matrix4x4.Invert(sun.Node.World, out var toSun);
        float texel = sun.Span / size; // whole texels, or the edges swim as the sun follows the player
        toSun.M41 = MathF.Round(toSun.M41 / texel) * texel;
        toSun.M42 = MathF.Round(toSun.M42 / texel) * texel;
        toSun.M43 += Reach / 2;
        return toSun * Camera.Lens(Matrix4x4.CreateOrthographic(sun.Span, sun.Span, 0, Reach));
    }
}
