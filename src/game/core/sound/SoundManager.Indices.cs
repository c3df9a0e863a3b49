namespace Velmora.Game.Core.Sound;

// What can be heard. Each sound is a cue of the same name.
public sealed partial class SoundManager
{
    public enum BGMusicIndex { Menu, Game, MenuMidsummer, MenuHalloween, ZombieTag, HalloweenEventDialog, MenuWinter }

    public enum UISoundsIndex
    {
        Button1, Button2, InviteReceived, Success, Failed, AssignedRandomRole, AssignRole,
        Pop1, Pop2, ClockTick1, ClockTick2, HalloweenEventOpen, CameraShutter,
    }

    public enum SoundFXIndex
    {
        Ping, Eating, VictoryDrums, VictoryCheer, Defeat, RoundStart, Roar, Powerup, Collect, Swish1, Swish2,
        ZombieAttack1, ZombieAttack2, ZombieAttack3, ZombieAttack4, ZombieAttack5, ZombieMoan, SelectZombieTag, ZombieTagReduceTimer,
        SurvivorLoseRound, SurvivorWinRound, ZombieLoseRound, ZombieWinRound, LastSurvivor, InitialZombie,
    }
}
