/*
 * Loads the assets of a match once per process and finds maps among them. The first use of All
 * runs Load, which reads the rules, stats and animals, checks them against each other, and then
 * adds the generated views, animations, bot graphs and maps.
 */
using System.Text.Json.Nodes;

namespace Velmora.Sim;

/// <summary>Everything a match looks up: tuning, animals, looks and maps.</summary>
[OutsideSimulation]
public static class MatchAssets
{
    /// <summary>
    /// Lazy lets one thread load while others wait. It also keeps an exception: after a failed
    /// load, each later access throws it again.
    /// </summary>
    static readonly Lazy<AssetDatabase> all = new(() => new(Load()));

    /// <summary>Read on first use. Nobody can change it, so all matches of a process share it.</summary>
    public static AssetDatabase All => all.Value;

    public static MapAsset Map(string scene) => All.FindByPath<MapAsset>($"{scene}MapAsset")
        ?? throw new ArgumentException($"There is no map {scene}. The maps are {string.Join(", ", MapFile.Scenes)}.", nameof(scene));

    static IEnumerable<Asset> Load()
    {
        var rules = DataFile.ReadAsset<GameParams>("GameParams");
        var stats = DataFile.ReadAsset<AnimalStatsData>("AnimalStatsData");
        var animals = ReadAnimals();
        // Comes before the maps and graphs are made, so unplayable tuning stops the load early.
        TuningLimits.Check(rules, stats, animals);
        return
        [
            rules, stats, .. animals, new GrassSpec { Path = "GrassSpec", Guid = "GrassSpec" }, .. Views(),
            .. Enum.GetValues<AnimalType>().SelectMany(AnimalMotion.Make),
            BotGraphs.Prey(), BotGraphs.Predator(), .. MapFile.Scenes.Select(MapFile.Load).SelectMany(MapAssets.Make),
        ];
    }

    /// <summary>The looks that rules give to entities.</summary>
    static IEnumerable<ViewTemplate> Views() =>
        Enum.GetNames<AnimalType>().Select(a => $"Character/{a}")
            .Concat([GrassSystem.View, GrassSystem.LargeView])
            .Concat(Enum.GetValues<PickupType>().Select(PickupSystem.GetViewPath))
            .Concat(Enum.GetValues<ObstacleType>().Select(InteractableObstacleSystem.GetViewPath).Where(path => path != ""))
            .Select(path => new ViewTemplate { Path = path, Guid = path });

    /// <summary>An animal's own values go before those that it shares with all.</summary>
    static List<CharacterSpec> ReadAnimals()
    {
        var file = DataFile.Read<Dictionary<string, JsonObject>>("Animals.json");
        var animals = new List<CharacterSpec>();
        foreach (var animal in Enum.GetValues<AnimalType>())
        {
            // Each AnimalType value needs an entry here and a class of the same name in this
            // namespace, so a new animal takes all three.
            if (!file.TryGetValue($"{animal}", out var own)) throw new InvalidDataException($"Animals.json does not know the {animal}.");
            // TryAdd leaves the animal's own value in place. The clone is needed because a
            // JsonNode can have only one parent.
            foreach (var (name, value) in file["All"]) own.TryAdd(name, value?.DeepClone());
            own["AnimalType"] = $"{animal}";
            var type = typeof(CharacterSpec).Assembly.GetType($"{typeof(CharacterSpec).Namespace}.{animal}")!;
            // The path is the lower-case name, so Gazelle is found as "gazelle". The invariant
            // form keeps it the same under any system language.
            animals.Add((CharacterSpec)DataFile.ToAsset(type, own, $"{animal}".ToLowerInvariant()));
        }
        return animals;
    }
}
