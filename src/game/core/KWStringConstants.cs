namespace Velmora.Game.Core;

/// <summary>Messages that several screens show, and short names of emotes.</summary>
public static class KWStringConstants
{
    public const string
        NOT_AUTH_MESSAGE = "You are not authorized to perform this action. Please log-in again.",
        MATCH_DECLINED_MESSAGE = "Your match invite was declined. It could have been declined or your friend was unresponsive.",
        NOT_CONNECTED_TO_SERVER = "\"Not connected to server. Please check your connection.\"",
        FAILED_MATCH_INVITE_CANCELLATION = "Something went wrong, unable to cancel match invite.",
        FAILED_MATCH_INVITE_DECLINATION = "Something went wrong, unable to decline match invite.";

    public const string EMOTE_CRY = "cry", EMOTE_LAUGH = "laugh", EMOTE_TAUNT = "taunt";
}
