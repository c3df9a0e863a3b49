namespace Velmora.Game.Core.Journal;

/// <summary>Whose game a report is about.</summary>
public sealed class CrashlyticsUser
{
    public string? Id { get; set; }
    public string? Name { get; set; }
    public override string ToString() => $"{Name} ({Id})";
}
