using System.Reflection;

namespace Velmora.Game.Gallery;

/// <summary>A prefab or screen that can be looked at alone.</summary>
public sealed record Exhibit(string Name, float Seconds, Func<Node> Build)
{
    static readonly Color ground = Color.Hex("#D9C781");

    /// <summary>Everything marked with <see cref="ExhibitAttribute"/>, by name.</summary>
    public static IReadOnlyList<Exhibit> All { get; } =
    [
        .. from type in typeof(Exhibit).Assembly.GetTypes()
           from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
           from mark in method.GetCustomAttributes<ExhibitAttribute>()
           orderby mark.Name
           select new Exhibit(mark.Name, mark.Seconds, () => (Node)method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, mark.With, null)!),
    ];

    /// <summary>A scene with nothing else in it.</summary>
    public Node Scene() => Build() switch
    {
        Canvas canvas => canvas,
        Element element => new Canvas(Name) { new Picture("Ground", (paint, area) => paint.Round(area.Grow(2), 0, ground)).Fill(), element },
        var world => world,
    };
}
