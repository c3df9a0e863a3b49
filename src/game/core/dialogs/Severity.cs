namespace Velmora.Game.Core.Dialogs;

/// <summary>How bad it is what the error dialog tells.</summary>
public enum Severity { Warning, Error, Fatal }
