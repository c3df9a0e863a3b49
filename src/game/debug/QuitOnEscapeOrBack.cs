namespace Velmora.Game.Debug;

/// <summary>Ends the program at once, without a question.</summary>
public sealed class QuitOnEscapeOrBack : Component
{
    protected override void OnActivate() => Hear(App.Input.Back, App.Quit);
}
