namespace Velmora.Game.Gallery;

/// <summary>
/// Shows a prefab or a screen in the gallery. Put it on an internal static method next to the thing it shows; the method returns the thing
/// as it should be looked at, with sample data, and nothing else has to be registered:
/// <code>
/// [Exhibit("hud/countdown/ready", "Ready")]
/// [Exhibit("hud/countdown/go", "GO!")]
/// internal static Node Sample(string text) => new Countdown(text).Centre(800, 300);
/// </code>
/// <c>./play --gallery hud/countdown/go</c> opens it; <c>./test</c> opens every exhibit, saves its picture into the folder shots and fails on a logged error.
/// Elements get a canvas, everything else stands in an empty scene.
/// </summary>
/// <param name="name">What to call it by, in groups divided by slashes. An exhibit that has others below it needs a name of its own.</param>
/// <param name="with">The method's arguments, so that one method shows several states.</param>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class ExhibitAttribute(string name, params object[] with) : Attribute
{
    public string Name => name;
    public object[] With => with;

    /// <summary>How long it lives before its picture is taken.</summary>
    public float Seconds { get; init; } = 1;
}
