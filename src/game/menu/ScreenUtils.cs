using Velmora.Game.Core;

namespace Velmora.Game.Menu;

/// <summary>Tells anybody which screen the player sees, and leads to others.</summary>
public static class ScreenUtils
{
    static readonly PerApp<Transitioner> transitions = new();

    public static Transitioner transition => transitions.Current ??= new();

    public static GameScreen CurrentScreen() => MenuManager.Instance?.CurrentScreen ?? GameScreen.Invalid;
    public static bool IsCurrentScreen(GameScreen screen) => MenuManager.Instance is { } menu && menu.CurrentScreen == screen;
    public static void SetCurrentScreen(GameScreen screen) { if (MenuManager.Instance is { } menu) menu.CurrentScreen = screen; }
}
