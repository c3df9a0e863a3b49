using Velmora.Game.Match.Bridge;
using Velmora.Game.Match.Views.Characters;
using Velmora.Lockstep;
using Velmora.Sim;

namespace Velmora.Game.Match.Controller;

// Which animal is whose, anew for every round.
public sealed partial class GameController
{
    /// <summary>Tries again with every step until the local player and an opponent are found.</summary>
    unsafe void GetLocalReferences()
    {
        match.allPlayers = [.. App.FindAll<QuantumPlayer>()];
        match.localQuantumPlayer = null;
        foreach (var view in match.allPlayers)
        {
            var character = view.GetQuantumEntity();
            if (character == null || QuantumHelpers.GetCurrentFrame() is not { } f) continue;
            ref var fields = ref character->Fields;
            (view.playerRef, view.team, view.characterType, view.botType) = (fields.PlayerId.Index, (int)fields.Team, fields.CharacterType, character->Bot.IsBot ? 1 : 0);
            if (PlayerSystemData(f, view.playerRef) is { } player)
            {
                view.SetPlayerName(player.PlayerName ?? "");
                view.SetSkin((view.characterType == CharacterType.Prey ? player.SelectedPreySkin : player.SelectedPredatorSkin) ?? "");
            }
            bool local = view.botType == 0 && MatchRunner.Game!.IsLocal(view.playerRef) && match.localQuantumPlayer is null;
            view.SetIsLocalPlayerOrTeammate(local, false, false, true);
            if (local) (match.localQuantumPlayer, match.isLocalPlayerPrey) = (view, view.characterType == CharacterType.Prey);
            view.Node.MoveTo(playersParentObject);
        }
        if (match.localQuantumPlayer is not { } mine) return;
        match.opponentQuantumPlayers = [.. match.allPlayers.Where(p => p.team != mine.team)];
        match.hasInitializedPlayers = match.opponentQuantumPlayers.Count > 0;
        playerCameraFollowController.SetTarget(mine.Node);
        matchGUI.floatingJoystick.SetJoystickRole(match.isLocalPlayerPrey);
    }

    static RuntimePlayer? PlayerSystemData(Frame f, int player) => f.GetPlayerData(player);

    public unsafe QuantumPlayer? GetPlayerFromIndex(int player) => Array.Find(match.allPlayers, p => p.GetQuantumEntity() is var c && c != null && c->Fields.PlayerId.Index == player);
    public Node? GetPlayerTransformByIndex(int player) => GetPlayerFromIndex(player)?.Node;
    public QuantumPlayer? GetPlayerFromEntityRef(EntityRef entity) => Array.Find(match.allPlayers, p => p.GetPlayerEntityRef() == entity);
}
