using Velmora.Game.Backend.Legacy;

namespace Velmora.Game.Backend.Answers;

/// <summary>What a gift box may hold.</summary>
/// <param name="Kinds">Each with its chance in percent, and with what there is of it.</param>
public sealed record GiftBox(string Title, string Subtitle, (string Type, int Chance, string[] Rewards)[] Kinds) : ITold<GiftBox>
{
    public static GiftBox? Read(string text, LogEventResponse? response) =>
        response?.ScriptData is { } box && box.GetGSDataList("contentsChance") is { } chances
        ? new(box.GetString("title") ?? "", box.GetString("subtitle") ?? "",
            [.. from kind in chances let type = kind.GetString("type") where type is not null select (type, kind.GetInt("chance") ?? 0, Rewards(box, type))])
        : null;

    static string[] Rewards(GSData box, string type) => [.. (box.GetGSDataList(type) ?? []).Select(content => content.GetString("reward") ?? "")];
}
