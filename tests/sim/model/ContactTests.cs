using Velmora.Lockstep;

namespace Velmora.Sim.Tests;

public unsafe class ContactTests
{
    sealed class Listener : MatchSystem,
        ISignalOnTriggerDynamic, ISignalOnTriggerDynamicPickupPlayerCharacter, ISignalOnCollisionDynamicPlayerCharacterPlayerCharacter
    {
        public List<string> Heard { get; } = [];
        public bool Ignore { get; set; }

        public void OnTriggerDynamic(Frame f, ref DynamicCollisionInfo info) => Heard.Add($"{(EntityTypes)info.EntityA.Type}+{(EntityTypes)info.EntityB.Type}");
        public void OnTriggerDynamicPickupPlayerCharacter(Frame f, Pickup* pickup, PlayerCharacter* character, ref DynamicCollisionInfo info) =>
            Heard.Add(info.EntityA == pickup->EntityRef && info.EntityB == character->EntityRef ? "pickup first" : "wrong order");
        public void OnCollisionDynamicPlayerCharacterPlayerCharacter(
            Frame f, PlayerCharacter* character1, PlayerCharacter* character2, ref DynamicCollisionInfo info)
        {
            Heard.Add("bump");
            info.IgnoreCollision = Ignore;
        }
    }

    [Fact]
    public void A_listener_gets_the_pair_in_the_order_of_its_name()
    {
        var listener = new Listener();
        var match = new TestMatch(new PhysicsSystem(), listener);
        match.Frame.CreatePlayerCharacter()->Body = Circle();
        match.Frame.CreatePickup()->Body = Circle() with { IsTrigger = true };
        match.Run(1);
        Assert.Equal(2, listener.Heard.Count);
        Assert.Equal("pickup first", listener.Heard[1]);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Two_characters_are_parted_unless_a_rule_lets_them_through(bool ignore)
    {
        var listener = new Listener { Ignore = ignore };
        var match = new TestMatch(new PhysicsSystem(), listener);
        PlayerCharacter* a = match.Frame.CreatePlayerCharacter(), b = match.Frame.CreatePlayerCharacter();
        a->Body = b->Body = Circle();
        match.Run(1);
        Assert.Equal(["bump"], listener.Heard);
        Assert.Equal(ignore, a->Transform.Position == b->Transform.Position);
    }

    static Body2D Circle() => new() { Enabled = true, Mass = 1, Layer = Layers.Player, Shape = Shape2D.Circle(Fix.Half) };
}
