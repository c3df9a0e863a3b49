namespace Velmora.Sim;

public static unsafe partial class Utils
{
    public static Fix GetZombieDefaultMaxSpeed(Frame f, PlayerCharacter* character) =>
        IsZombie(character) ? 6 + Fix.Ratio(1, 4) + Fix.Ratio(1, 4) * f.SpecOf(character).SpeedPoints : 7;
}
