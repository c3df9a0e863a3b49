using Velmora.Game.Backend.Cloud;
using Velmora.Game.Core;

namespace Velmora.Game.Backend;

/// <summary>The one door to the player's account, whichever service keeps it. Answers come in a later frame.</summary>
public sealed class BackendManager : SingletonComponent<BackendManager>
{
    /// <param name="jsonResponse">The service's answer, or what went wrong.</param>
    /// <param name="logResponse">Only the older service gives one.</param>
    public delegate void BackendResponseHandler(RequestCode requestCode, ResponseCode responseCode, string jsonResponse, object? logResponse);

    public BackendProvider backendProvider { get; set; } = BackendProvider.BrainCloud;

    public bool IsBrainCloud() => backendProvider == BackendProvider.BrainCloud;

    public static void SetMusicSettings(bool isMusicOn, BackendResponseHandler responseHandler) => BrainCloudManager.SetMusicSettings(isMusicOn, responseHandler);
}
