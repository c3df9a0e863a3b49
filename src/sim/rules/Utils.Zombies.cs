namespace Velmora.Sim;

public static unsafe partial class Utils
{
    public static Fix GetZombieDefaultMaxSpeed(Frame f, PlayerCharacter* character) =>
        IsZombie(character) ? 6 + Fix.Ratio(1, 4) + Fix.Ratio(1, 4) * f.SpecOf(character).SpeedPoints : 7;

    public static void TurnToZombie(Frame f, PlayerCharacter* character, Team zombieTeam)
    {
        var head = f.GetHeadCollider(character->Fields.HeadCollider);
        StopHeadColliderEating(f, character, head, resetGrassReference: true, resetFoodEaten: false);
        AnimatorSystem.Set(ref character->Animator, AnimatorParameters.IsEating, false);
        var grass = head == null ? null : f.GetGrass(head->Fields.CollidedGrass);
        if (grass != null) f.Events.GrassCollidedWithHead(grass->EntityRef, character->EntityRef, IsPrey(character), IsPreyIdle: false, IsCollided: false);
        character->Fields.Team = zombieTeam;
        character->Fields.CharacterType = CharacterType.Predator;
        character->Zombie.IsZombie = true;
        character->Zombie.TurnedOrder = (byte)GetZombieCount(f);
        f.Events.PlayerTurnToZombie(character->EntityRef, zombieTeam, character->Zombie.TurnedOrder);
        f.Signals.AdjustZombiesMaxSpeed();
    }
}
