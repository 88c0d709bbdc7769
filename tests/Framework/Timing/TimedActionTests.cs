using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class TimedActionTests
{
    sealed class Actor : Component;

    readonly List<string> events = [];
    readonly Actor actor;

    public TimedActionTests()
    {
        World.Start();
        actor = new SceneObject(name: "Actor").Add<Actor>();
    }

    void LogProgress(float progress) => events.Add($"{progress:0.##}");

    void LogDone() => events.Add("done");

    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    public void Actions_without_a_delay_or_duration_run_immediately(float time)
    {
        actor.RunCoroutine(Utils.DoAfter(time, LogDone));
        actor.RunCoroutine(Utils.DoAfter(time, action: null));
        actor.RunCoroutine(Utils.DoActionForDuration(time, LogProgress, LogDone));
        actor.RunCoroutine(Utils.DoActionForDurationWhileTrue(time, LogProgress, () => true));
        Assert.Equal(["done", "1", "done"], events);
    }

    [Fact]
    public void Action_is_delayed_by_play_time_or_by_one_frame()
    {
        actor.RunCoroutine(Utils.DoAfter(.5f, () => events.Add($"{Time.FrameCount}")));
        actor.RunCoroutine(Utils.DoNextFrame(() => events.Add($"{Time.FrameCount}")));
        Assert.Empty(events);

        World.Simulate(1);
        Assert.Equal(["1", "30"], events);

        Time.Scale = 0;
        actor.RunCoroutine(Utils.DoAfter(.5f, LogDone));
        World.Simulate(10);
        Assert.Equal(2, events.Count);
    }

    [Fact]
    public void Progress_runs_from_0_to_exactly_1_and_the_end_follows_in_the_same_frame()
    {
        actor.RunCoroutine(Utils.DoActionForDuration(4.5f * Time.FrameSeconds, LogProgress, LogDone));
        Assert.Equal(["0"], events);

        World.Simulate(4 * Time.FrameSeconds);
        Assert.Equal(["0", "0.22", "0.44", "0.67", "0.89"], events);

        World.Step();
        World.Step();
        Assert.Equal(["1", "done"], events[5..]);
    }

    [Fact]
    public void Progress_reaches_1_while_the_condition_holds()
    {
        actor.RunCoroutine(Utils.DoActionForDurationWhileTrue(1.5f * Time.FrameSeconds, LogProgress, () => true));
        World.Simulate(1);
        Assert.Equal(["0", "0.67", "1"], events);
    }

    [Fact]
    public void Progress_does_not_reach_1_if_the_condition_fails()
    {
        bool condition = true;
        actor.RunCoroutine(Utils.DoActionForDurationWhileTrue(1, LogProgress, () => condition));
        condition = false;
        World.Simulate(2);
        Assert.Equal(["0"], events);

        events.Clear();
        actor.RunCoroutine(Utils.DoActionForDurationWhileTrue(1, LogProgress, () => condition));
        World.Simulate(2);
        Assert.Empty(events);
    }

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
