namespace Velmora.Game.Core.Dialogs;

/// <summary>The connection to the realtime service, for a dialog that goes once it is back.</summary>
public interface IReconnecting
{
    bool IsConnected { get; }
}
