using Velmora.Game.Core.Services;

namespace Velmora.Game.Core.Journal;

/// <summary>Keeps whom reports are about.</summary>
public static class CrashlyticsHelper
{
    static readonly PerApp<CrashlyticsUser> users = new();

    /// <summary>Without one nothing is reported. There is one as soon as reports can be written.</summary>
    public static CrashlyticsUser? User { get => users.Current; internal set => users.Current = value; }
}
