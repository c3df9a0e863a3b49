namespace Velmora.Game.Core.Journal;

public enum CrashlyticsSeverity { Info, Warning, Error }
