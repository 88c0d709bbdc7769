using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class StoppedActionTests : TimedActionTestBase
{
    [Fact]
    public void Stopped_actions_make_no_further_calls()
    {
        Coroutine? none = null;
        none.Stop(actor);
        var running = actor.RunCoroutine(Utils.DoActionForDuration(.1f, LogProgress, LogDone));
        var waiting = actor.RunCoroutine(Utils.DoAfter(.1f, LogDone));
        running.Stop(actor);
        waiting.Stop(actor);
        World.Simulate(1);

        Assert.Equal(["0"], events);
    }

    [Fact]
    public void Trigger_is_reset_after_its_delay()
    {
        var animator =
            new SceneObject(name: "Figure").Add<Animator>(animator => animator.Controller = new("Test") { Triggers = ["Jump", "Wave"] });
        Assert.True(Utils.HasParameter("Jump", animator));
        Assert.True(Utils.HasParameter(Animator.Hash("Wave"), animator));
        Assert.False(Utils.HasParameter("jump", animator));

        animator.SetTrigger("Jump");
        animator.SetTrigger("Wave");
        actor.RunCoroutine(Utils.ResetTrigger(animator, Animator.Hash("Wave"), delay: 0));
        actor.RunCoroutine(Utils.ResetTrigger(animator, "Jump", delay: .5f));
        World.Simulate(.4f);
        Assert.True(animator.GetBool("Jump"));
        Assert.False(animator.GetBool("Wave"));

        World.Simulate(.1f);
        Assert.False(animator.GetBool("Jump"));
    }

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
        World.Simulate(1);
        long allocatedBytes = GC.GetAllocatedBytesForCurrentThread();
        World.Simulate(1);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - allocatedBytes);
        Assert.True(sum > 0);
    }
}
