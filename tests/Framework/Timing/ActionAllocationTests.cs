using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class ActionAllocationTests : TimedActionTestBase
{
    [Fact]
    public void Running_actions_allocate_nothing()
    {
        float sum = 0;
        for (int i = 0; i < 100; i++)
        {
            actor.RunCoroutine(Utils.DoActionForDuration(60, progress => sum += progress));
            actor.RunCoroutine(Utils.DoActionForDurationWhileTrue(60, progress => sum += progress, () => true));
            actor.RunCoroutine(Utils.DoAfter(60, LogDone));
        }

        Allocations.AssertNone(static () => World.Simulate(1));

        Assert.True(sum > 0);
    }
}
