using Velmora.Lockstep;

namespace Velmora.Sim.Tests;

public unsafe class FrameTests
{
    [Fact]
    public void A_reference_outlives_its_entity_harmlessly()
    {
        var match = new TestMatch();
        var f = match.Frame;
        for (int i = 0; i < PlayerCharacter.MAX_COUNT; i++) Assert.True(f.CreatePlayerCharacter() != null);
        Assert.True(f.CreatePlayerCharacter() == null);
        var first = f.GetAllPlayerCharacters();
        Assert.True(first.MoveNext());
        EntityRefPlayerCharacter newest = first.Current->EntityRef;
        Assert.Equal(9, newest.Index);
    }
}
