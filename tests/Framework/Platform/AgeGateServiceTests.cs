namespace Toybox.Framework.Tests;

public sealed class AgeGateServiceTests : AgeGateTestBase
{
    [Fact]
    public void Back_button_does_nothing_before_the_gate_is_opened()
    {
        gate.BackButton();
        Assert.True(Open());
        Assert.Empty(answers);
    }

    [Fact]
    public void Only_one_gate_can_be_open_at_a_time()
    {
        Assert.True(Open());
        Assert.False(gate.ShowAgeGate(_ => Assert.Fail("The rejected gate has answered.")));
        gate.BackButton();
        Assert.Equal(["error"], answers);
    }
}
