namespace Velmora.Game.Social.Party;

/// <summary>Hears what the player wants of the places beside him.</summary>
public interface PartyMemberPanelListener
{
    void OnFreePlaceClicked();
    void CancelInvite(string displayName);
    void KickPartyMember(int actorID);
}
