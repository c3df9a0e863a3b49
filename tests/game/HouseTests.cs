using System.Reflection;
using System.Runtime.CompilerServices;
using Velmora.Cloud.Server;
using Velmora.Sim;

namespace Velmora.Game.Tests;

public sealed class HouseTests
{
    /// <summary>As docs/house.md lists them between two fences, the lowest last.</summary>
    static readonly string[] rooms =
        [.. Read("house.md").SkipWhile(l => l != "```rooms").Skip(1).TakeWhile(l => l != "```").Select(l => l.Split(' ')[0]).Reverse()];

    [Fact]
    public void Rooms_refer_downwards()
    {
        Assert.All(from room in rooms where room != "." select room,
            room => Assert.Contains(typeof(Program).Assembly.GetTypes(), t => Room(t) == room || Room(t).StartsWith($"{room}/")));
        Assert.Empty(
            from reference in References.In(typeof(Program).Assembly)
            where IsPlaced(reference.From) && IsPlaced(reference.To) && Height(reference.From) < Height(reference.To)
            select $"{Room(reference.From)}/{reference.From.Name} knows {Room(reference.To)}/{reference.To.Name}");
    }

    /// <summary>Others begin with a capital letter.</summary>
    [Fact]
    public void Only_published_names_begin_in_lower_case()
    {
        var published = Read("published-names.txt").SelectMany(l => l.Split(' ')).ToHashSet();
        Assert.Empty(
            from assembly in (Assembly[])[typeof(Program).Assembly, typeof(AnimalType).Assembly, typeof(AccountServer).Assembly]
            from type in assembly.GetTypes()
            where !type.Name.StartsWith('<')
            from member in type.GetMembers(BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly)
            where char.IsLower(member.Name[0]) && member is not (MethodBase { IsSpecialName: true } or FieldInfo { IsSpecialName: true })
                && !published.Contains(member.Name)
            select $"{type.Name}.{member.Name}");
    }

    /// <summary>Exhibits show their room's things with whatever they need; the start and what the compiler adds belong to no room.</summary>
    static bool IsPlaced(Type type) => type.Namespace is not null && type.Name != "Showcase" && !type.IsDefined(typeof(CompilerGeneratedAttribute), false);

    static string Room(Type type) =>
        type.Namespace == "Velmora.Game" ? "." : type.Namespace?["Velmora.Game.".Length..].Replace('.', '/').ToLowerInvariant() ?? "";

    /// <summary>That of the innermost room which has a place of its own.</summary>
    static int Height(Type type) => Array.IndexOf(rooms, rooms.Where(r => Room(type) == r || Room(type).StartsWith($"{r}/")).MaxBy(r => r.Length));

    static string[] Read(string name)
    {
        using var file = typeof(HouseTests).Assembly.GetManifestResourceStream(name)!;
        return new StreamReader(file).ReadToEnd().Split('\n');
    }
}
