namespace Velmora.Game.Startup;

/// <summary>Without the player's consent there is no game.</summary>
public sealed class DenyPrivacyPolicyButton() : Button("DENY", style: Theme.Quiet)
{
    protected override void Click() => App?.Quit();
}
