using Velmora.Game.Backend;
using Velmora.Game.Core;
using Velmora.Game.Net.Schema;
using Velmora.Game.Profile;
using Velmora.Realtime;

namespace Velmora.Game.Net;

// The connection and its region.
public sealed partial class PhotonTasks
{
    const int watchTime = 20; // seconds
    const byte usualRegion = 2; // Asia

    bool hasConnectedToPhoton, hasFailedPhotonConnection, isSwitchingRegion, isLoggingOut;

    static bool IsDisconnected => Client.State is ClientState.Disconnected or ClientState.NeverConnected;

    /// <summary>The way to a friend who plays in another region.</summary>
    public bool isSwitchingRegionFromInvite { get; set; }

    /// <summary>To the region that the player has chosen, or to the best one.</summary>
    public void StartConnection()
    {
        isLoggingOut = false;
        Client.Nickname = PlayerInfo.Instance!.DisplayName;
        Connect(PhotonUtils.RetrieveRegionCode());
    }

    /// <summary>Looks again for the best region.</summary>
    public void RunInitialConnection()
    {
        Client.ForgetBestRegion();
        Client.ConnectToBestRegion(GameSystemFlags.GetGameAndPUNVersion());
    }

    /// <summary>For a logout: nothing connects again.</summary>
    public void DisconnectFromPhoton()
    {
        isLoggingOut = true;
        Client.Disconnect();
    }

    /// <summary>For networks that let nothing else through.</summary>
    public void SwitchProtocol()
    {
        Client.UseTcp();
        StartConnection();
    }

    public void ConnectToPhotonServer() => ConnectToPhotonServer(lastKnownCloudRegionCode == Regions.None ? usualRegion : lastKnownCloudRegionCode);

    /// <summary>Changes the region, or connects again.</summary>
    public void ConnectToPhotonServer(byte newRegionCode)
    {
        if (Client.Region == newRegionCode) return;
        if (isSwitchingRegion || hasFailedPhotonConnection) ConnectAnew(newRegionCode);
        else if (!Client.IsReady) Client.ConnectToRegion(newRegionCode, GameSystemFlags.GetGameAndPUNVersion());
        else
        {
            if (newRegionCode != Regions.None) lastKnownCloudRegionCode = newRegionCode;
            LeaveRegion();
        }
    }

    /// <summary>The second half of a change of region, or another try after a failure.</summary>
    void ConnectAnew(byte newRegionCode)
    {
        isSwitchingRegion = hasFailedPhotonConnection = false;
        if (NetworkUtils.IsConnectedToNetwork())
        {
            _photonConnectionListener?.GUIOnConnectionIntiation();
            lastKnownCloudRegionCode = newRegionCode;
            if (!IsDisconnected) { LeaveRegion(); return; }
            bool isFree = PhotonUtils.RetrieveRegionCodeAsString() == "";
            if (isFree) Client.ForgetBestRegion();
            Connect(isFree ? Regions.None : newRegionCode);
        }
        Run(WatchConnectionStatus);
    }

    /// <summary>The report of the disconnection connects to the next region.</summary>
    void LeaveRegion()
    {
        isSwitchingRegion = true;
        Client.Disconnect();
    }

    void Connect(byte region)
    {
        string version = GameSystemFlags.GetGameAndPUNVersion();
        Client.UserId = PlayerInfo.Instance!.PlayerId;
        if (region == Regions.None) Client.ConnectToBestRegion(version);
        else Client.ConnectToRegion(region, version);
        _photonConnectionListener?.GUIOnConnectionStarting();
        _photonConnectionListener?.GUIOnConnectingToCoordinatorStarted();
    }

    /// <summary>Tells the player when a connection neither comes about nor fails.</summary>
    async Routine WatchConnectionStatus()
    {
        for (int i = 0; i < watchTime; i++)
        {
            if (hasFailedPhotonConnection || Client.IsReady || IsInMatch) return;
            if (IsDisconnected && NetworkUtils.IsConnectedToNetwork()) ConnectToPhotonServer(lastKnownCloudRegionCode);
            await Wait.Seconds(1);
        }
        _photonConnectionListener?.GUIOnConnectionFailure(Cause.ConnectFailed);
    }

    void IRealtimeCallbacks.OnConnected()
    {
        hasConnectedToPhoton = true;
        lastKnownCloudRegionCode = Client.Region; // a lost player comes back to the same people
        Client.UserId = PlayerInfo.Instance!.PlayerId;
        if (isSwitchingRegionFromInvite)
        {
            isSwitchingRegionFromInvite = false;
            _photonConnectionListener?.GUIOnInviteAcceptedAfterRegionSwitch();
            return;
        }
        _photonConnectionListener?.GUIOnPullGSFriendsListAfterConnectionToMaster();
        _photonConnectionListener?.GUIOnConnectionSuccess(PhotonConnectionType.PhotonConnection);
        bool isFirst = PhotonUtils.RetrieveRegionCode() == Regions.None;
        PhotonUtils.StoreUserRegionInCache(Client.Region);
        if (isFirst) BackendManager.UpdateRegion(PhotonUtils.RegionCodeToString(Client.Region), (_, _, _, _) => { });
        else _photonConnectionListener?.GUIOnMasterConnectionSwitched();
    }

    void IRealtimeCallbacks.OnConnectionFailed(Cause cause)
    {
        bool isBlocked = cause == Cause.TimedOut && !hasConnectedToPhoton;
        hasFailedPhotonConnection = true;
        if (isBlocked) SwitchProtocol();
        isSwitchingRegion = shouldReconnectFromBackground = isReconnectingFromBackground = false;
        App.Preferences.Set(GSKeys.ReconnectingFromBackgroundKey(), 0);
        _photonConnectionListener?.GUIOnConnectionFailure(cause);
    }

    void IRealtimeCallbacks.OnDisconnected()
    {
        if (isSwitchingRegion)
        {
            isQuickMatchMode = isFindingRandomRoom = isWaitingForOpponent = false;
            ConnectAnew(lastKnownCloudRegionCode);
            return;
        }
        if (isLoggingOut) return;
        _photonConnectionListener?.GUIOnDisconnectedFromPhoton();
        if (!IsInMatch && NetworkUtils.IsConnectedToNetwork()) ConnectToPhotonServer();
    }
}
