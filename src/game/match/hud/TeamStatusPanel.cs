using Velmora.Game.Match.Views.Characters;

namespace Velmora.Game.Match.Hud;

/// <summary>The local player's teammates, one below the other at the screen's edge: who is free and who needs help.</summary>
public sealed class TeamStatusPanel : Component
{
    const float unit = 2.4f, perTeammate = 50 * unit, ends = 40 * unit, icon = 92;

    readonly TeammateStatusIcon[] teammateStatusIcons = [new("Teammate 1"), new("Teammate 2"), new("Teammate 3")];
    internal IReadOnlyList<TeammateStatusIcon> Icons => teammateStatusIcons;
    Element rectTransform = null!;

    public Element Build()
    {
        rectTransform = new Element("Teammates") { this }.With(e => (e.Pivot, e.Active) = (new(0, 1), false));
        for (int i = 0; i < teammateStatusIcons.Length; i++)
            rectTransform.Add(teammateStatusIcons[i].At((ends + perTeammate - icon) / 2 - ends / 2,
                ends / 2 + perTeammate * i + (perTeammate - icon) / 2, icon, icon));
        return rectTransform;
    }

    public void SetTeammates(IReadOnlyList<QuantumPlayer> teammates)
    {
        for (int i = 0; i < teammateStatusIcons.Length; i++)
        {
            var shown = teammateStatusIcons[i];
            shown.Active = i < teammates.Count;
            if (!shown.Active) continue;
            shown.SetAnimalTypeAndRef(teammates[i].animalType, teammates[i].selectedAnimalSkin, teammates[i].playerRef);
            shown.SetStatus(IsCaught(teammates[i]));
        }
        rectTransform.Size = rectTransform.Size with { Y = perTeammate * teammates.Count + ends };
    }

    public void UpdateTeammate(QuantumPlayer quantumPlayer)
    {
        foreach (var icon in teammateStatusIcons) if (icon.playerRef == quantumPlayer.playerRef) icon.SetStatus(IsCaught(quantumPlayer));
    }

    static unsafe bool IsCaught(QuantumPlayer player) => player.GetQuantumEntity() is var character && character != null && character->Fields.IsCaught;
}
