using Velmora.Game.Core.Journal;
using Velmora.Game.Match.Play;
using Velmora.Game.Profile.Missions;
using Velmora.Sim;

namespace Velmora.Game.Match.Controller;

// Emotes: the local player's go through the match, so that everybody sees them at the same moment.
public sealed partial class GameController
{
    public unsafe void OnEmoteButtonClicked(Emote emoteId)
    {
        matchGUI.sendEmoteGUIController.CloseWindow();
        if (match.localQuantumPlayer is not { } local || local.GetQuantumEntity() is var character && character == null) return;
        SendEmoteCommand(character->Fields.PlayerId.Index, local.animalType, emoteId, isBot: false);
        DailyMissionsManager.Instance?.SendEmote();
    }

    static void SendEmoteCommand(int playerId, AnimalType animalType, Emote emoteId, bool isBot)
    {
        MatchRunner.Game?.SendCommand(new SendEmoteCommand { playerId = playerId, emoteId = (int)emoteId, animalType = (int)animalType });
        if (!isBot)
            Logger.FirebaseLog(QRVAnalytics.Event.SendEmote,
                new Dictionary<string, object?> { [QRVAnalytics.ParamKey.AnimalType] = animalType, [QRVAnalytics.ParamKey.Emote] = emoteId });
    }

    /// <summary>Bots take a moment to feel something.</summary>
    unsafe void OnDisplayEmoteEvent(EventDisplayEmote e)
    {
        if (match.localQuantumPlayer is not { } local || local.GetQuantumEntity() == null) return;
        var (sender, animal, emote) = (e.senderId, e.animalType, e.emoteId); // the event is used again
        After(Wait.RealSeconds(e.Delay.ToFloat()), () => DisplayEmote(sender, animal, emote));
    }

    /// <summary>On the side of the screen that belongs to the sender: ours and theirs, or zombies and survivors.</summary>
    void DisplayEmote(int senderId, AnimalType animal, Emote emote)
    {
        if (GetPlayerFromIndex(senderId) is not { } sender) return;
        bool isZombieTag = gameMode == GameMode.ZombieTag, isOwnSide = isZombieTag ? sender.isZombie : sender.team == match.localQuantumPlayer?.team;
        (isOwnSide ? matchGUI.playerEmoteGUIController : matchGUI.opponentEmoteGUIController).DisplayEmote(animal, emote,
            isZombieTag ? GameMode.ZombieTag : GameMode.SoloClassic, isZombieTag && sender.isZombie);
    }
}
