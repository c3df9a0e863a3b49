using Velmora.Lockstep.Tests;

namespace Velmora.Sim.Tests;

public class GuardTests
{
    [Fact]
    public void Nothing_in_a_match_depends_on_the_machine() => Assert.Empty(Guard.Check(typeof(Frame).Assembly));
}
