namespace Velmora.Game.Core.Debug;

/// <summary>Ends the program at once, without a question.</summary>
public sealed class QuitOnEscapeOrBack : Component
{
    protected override void OnActivate() => App.Input.Back += App.Quit;
    protected override void OnDeactivate() => App.Input.Back -= App.Quit;
}
