namespace Velmora.Game.Profile.Progress;

/// <summary>The deeds that missions ask for.</summary>
public enum DailyMissionType
{
    WinSolo, Win2v2, Win3v3, WinPerfect, Rescue, VsFriend, TeamupFriend, PickupSpeed, PickupStamina, CoverGround, StayHidden, SendEmote, WatchAd,
    EatGrass, StayClose, CatchPrey, ZombieTagTop3Finish, ZombieTagTop1Finish, ZombieCatch, ZombieAssist, LastSurvivor,
}
