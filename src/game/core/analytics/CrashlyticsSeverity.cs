namespace Velmora.Game.Core.Analytics;

public enum CrashlyticsSeverity { Info, Warning, Error }
