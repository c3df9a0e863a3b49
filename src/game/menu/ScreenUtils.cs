namespace Velmora.Game.Menu;

/// <summary>Tells anybody which screen the player sees.</summary>
public static class ScreenUtils
{
    public static GameScreen CurrentScreen() => MenuManager.Instance?.CurrentScreen ?? GameScreen.Invalid;
}
