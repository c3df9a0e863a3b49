namespace Velmora.Game.Startup;

/// <summary>The plate behind a line that tells what the game is busy with. There is none while there is nothing to tell.</summary>
public sealed class LoadingStatusBar(Label status) : Component
{
    protected override void OnUpdate() => Node.Scale = new(status.Text == "" ? 0 : 1);
}
