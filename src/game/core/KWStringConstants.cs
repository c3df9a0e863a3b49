namespace Velmora.Game.Core;

/// <summary>Messages that several screens show, and short names that accounts use.</summary>
public static class KWStringConstants
{
    public const string
        NOT_AUTH_MESSAGE = "You are not authorized to perform this action. Please log-in again.",
        MATCH_DECLINED_MESSAGE = "Your match invite was declined. It could have been declined or your friend was unresponsive.",
        NOT_CONNECTED_TO_SERVER = "\"Not connected to server. Please check your connection.\"",
        FAILED_MATCH_INVITE_CANCELLATION = "Something went wrong, unable to cancel match invite.",
        FAILED_MATCH_INVITE_DECLINATION = "Something went wrong, unable to decline match invite.";

    public const string
        ANIMAL_CHEETAH = "cheetah", ANIMAL_LION = "lion", ANIMAL_GAZELLE = "gazelle",
        ANIMAL_ZEBRA = "zebra", ANIMAL_HYENA = "hyena", ANIMAL_WARTHOG = "warthog",
        ANIMAL_WILDEBEEST = "wildebeest", ANIMAL_CROCODILE = "crocodile", ANIMAL_GIRAFFE = "giraffe",
        ANIMAL_HIPPO = "hippo", ANIMAL_TIGER = "tiger", ANIMAL_WOLF = "wolf",
        ANIMAL_ELEPHANT = "elephant", ANIMAL_BEAR = "bear";

    public const string EMOTE_CRY = "cry", EMOTE_LAUGH = "laugh", EMOTE_TAUNT = "taunt";
    public const string SLOT_1 = "slot_1", SLOT_2 = "slot_2", SLOT_3 = "slot_3", SLOT_4 = "slot_4";
}
