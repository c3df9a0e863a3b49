namespace Velmora.Game.Core.Journal;

/// <summary>What kind of step led to a fault.</summary>
public enum CrashlyticsBreadcrumbType { Navigation, Request, Process, Log, User, State, Error, Manual }
