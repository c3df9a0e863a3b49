namespace Velmora.Game.Menu;

/// <summary>The menu as a whole: knows which of its screens is shown.</summary>
public sealed class MenuManager : Component
{
    /// <summary>Null outside the menu.</summary>
    public static MenuManager? Instance => App.Current.Find<MenuManager>();

    public GameScreen CurrentScreen { get; set; } = GameScreen.Main;
}
