namespace Toybox.Engine.Tests;

public sealed class CoroutineTests
{
    sealed class Actor : Component;

    readonly List<string> events = [];
    readonly Actor actor;

    public CoroutineTests()
    {
        World.Start();
        actor = new SceneObject(name: "Actor").Add<Actor>();
    }

    [Fact]
    public void First_step_runs_immediately_and_the_others_once_per_frame()
    {
        actor.RunCoroutine(Count(3));
        Assert.Equal(["0"], events);

        World.Step();
        Assert.Equal(["0", "1"], events);

        World.Step();
        World.Step();
        World.Step();
        Assert.Equal(["0", "1", "2", "end"], events);

        IEnumerator<Wait> Count(int to)
        {
            for (int i = 0; i < to; i++)
            {
                events.Add($"{i}");
                yield return Wait.NextFrame;
            }
            events.Add("end");
        }
    }

    [Fact]
    public void Waiting_uses_scaled_time_unless_requested_otherwise()
    {
        var second = Wait.Seconds(1);
        actor.RunCoroutine(LogAfter(second, "play"));
        actor.RunCoroutine(LogAfter(second, "play too"));
        actor.RunCoroutine(LogAfter(Wait.UnscaledSeconds(1), "clock"));
        Time.Scale = .5f;

        World.Simulate(1);
        Assert.Equal(["clock"], events);

        World.Simulate(1);
        Assert.Equal(["clock", "play", "play too"], events);
    }

    [Fact]
    public void Waiting_for_a_condition_can_have_a_timeout()
    {
        bool isReady = false;
        actor.RunCoroutine(LogAfter(Wait.Until(() => isReady), "ready"));
        actor.RunCoroutine(LogAfter(Wait.Until(() => isReady, timeout: .5f), "timeout"));
        actor.RunCoroutine(LogAfter(Wait.While(() => !isReady, timeout: 2), "in time"));

        World.Simulate(1);
        Assert.Equal(["timeout"], events);

        isReady = true;
        World.Step();
        Assert.Equal(["timeout", "ready", "in time"], events);
    }

    [Fact]
    public void Coroutine_continues_in_the_frame_in_which_the_awaited_one_ends()
    {
        var inner = actor.RunCoroutine(LogAfter(Wait.Seconds(.1f), "inner"));
        actor.RunCoroutine(LogAfter(Wait.For(inner), "outer"));
        World.Simulate(.1f);
        Assert.Equal(["inner", "outer"], events);

        var stopped = actor.RunCoroutine(LogAfter(Wait.NextFrame, "never"));
        var waiting = actor.RunCoroutine(LogAfter(Wait.For(stopped), "never"));
        stopped.Stop();
        Assert.False(waiting.IsRunning);

        World.Simulate(.1f);
        Assert.Equal(2, events.Count);
    }

    [Fact]
    public void Stopping_a_coroutine_also_stops_what_it_waits_for()
    {
        Coroutine? over = null;
        var tween = actor.Transform.MoveTo(new(9, 0, 0), seconds: 1);

        AssertStopsWith(actor.Over(1, _ => events.Add("over")));
        AssertStopsWith(actor.Over(ref over, seconds: 1, _ => events.Add("over")));
        AssertStopsWith(Wait.For(RunSteps()));
        AssertStopsWith(Wait.For(tween));

        Assert.False(tween.IsAlive);
        Assert.Equal(0, Coroutine.Count);

        void AssertStopsWith(Wait wait)
        {
            var outer = actor.RunCoroutine(LogAfter(wait, "never"));
            World.Step();
            events.Clear();
            outer.Stop();
            World.Simulate(.1f);
            Assert.True(events is [] or ["left"], string.Join(' ', events));
        }

        IEnumerator<Wait> RunSteps()
        {
            try { yield return Wait.Seconds(1); }
            finally { events.Add("left"); }
        }
    }

    [Fact]
    public void Coroutine_can_stop_itself_while_it_starts_the_awaited_one()
    {
        Coroutine? self = null;

        self = actor.RunCoroutine(WaitInNextFrame(() => actor.Over(1, _ => self?.Stop())));
        World.Simulate(.1f);
        self = actor.RunCoroutine(WaitInNextFrame(() => Wait.For(StopOuter())));
        World.Simulate(.1f);

        Assert.Empty(events);
        Assert.Equal(0, Coroutine.Count);

        IEnumerator<Wait> WaitInNextFrame(Func<Wait> startWait)
        {
            yield return Wait.NextFrame;
            yield return startWait();
            events.Add("never");
        }

        IEnumerator<Wait> StopOuter()
        {
            self!.Stop();
            yield return Wait.Seconds(1);
        }
    }

    [Fact]
    public void Progress_is_reported_every_frame_and_can_be_awaited()
    {
        bool isHeld = true;
        actor.RunCoroutine(Play());
        Assert.Equal(["0"], events);

        World.Simulate(3f / 60);
        Assert.Equal(["0", "0.4", "0.8", "1", "steps", "1", "0"], events);

        isHeld = false;
        World.Step();
        Assert.Equal(["end"], events[7..]);

        void LogProgress(float progress) => events.Add($"{progress:0.##}");

        IEnumerator<Wait> Play()
        {
            yield return actor.Over(2.5f / 60, LogProgress);
            yield return Wait.For(Inner());
            yield return actor.Over(1, LogProgress, asLongAs: () => isHeld);
            events.Add("end");
        }

        IEnumerator<Wait> Inner()
        {
            events.Add("steps");
            yield return actor.Over(0, LogProgress);
        }
    }

    [Fact]
    public void New_call_with_the_same_reference_replaces_the_previous_one()
    {
        Coroutine? fade = null;

        actor.Over(ref fade, seconds: 1, _ => events.Add("old"));
        actor.Over(ref fade, seconds: 0, progress => events.Add($"{progress}"), () => events.Add("done"));
        actor.After(ref fade, seconds: .1f, () => events.Add("never"));
        actor.After(ref fade, seconds: .1f, () => events.Add("later"));
        World.Simulate(.2f);

        Assert.Equal(["old", "1", "done", "later"], events);
    }

    [Fact]
    public void Disabling_an_object_stops_its_coroutines_but_not_its_delayed_calls()
    {
        actor.RunCoroutine(LogAfter(Wait.Seconds(.1f), "routine"));
        actor.CallAfter(.1f, () => events.Add("call"));
        var repeated = actor.CallEvery(.1f, () => events.Add("again"));
        actor.Object.IsActive = false;
        Assert.False(actor.RunCoroutine(LogAfter(Wait.NextFrame, "refused")).IsRunning);

        World.Simulate(.2f);
        Assert.Equal(["call", "again", "again"], events);

        actor.Object.Destroy();
        World.Simulate(.5f);
        Assert.Equal(3, events.Count);
        Assert.False(actor.IsAlive());
        Assert.False(repeated.IsWaiting);
    }

    [Fact]
    public void Coroutine_can_stop_itself_and_an_exception_does_not_affect_others()
    {
        var errors = new List<Log.Line>();
        Log.LineWritten += errors.Add;
        Coroutine? self = null;
        self = actor.RunCoroutine(StopSelf());
        actor.RunCoroutine(Throw());
        actor.RunCoroutine(LogAfter(Wait.NextFrame, "fine"));
        World.Simulate(.1f);
        Log.LineWritten -= errors.Add;
        Assert.Equal(["cleaned", "fine"], events);
        Assert.Equal(Log.Level.Exception, Assert.Single(errors).Level);

        IEnumerator<Wait> StopSelf()
        {
            try
            {
                yield return Wait.NextFrame;
                self!.Stop();
                yield return Wait.NextFrame;
                events.Add("never");
            }
            finally { events.Add("cleaned"); }
        }

        IEnumerator<Wait> Throw()
        {
            yield return Wait.NextFrame;
            throw new InvalidOperationException("as planned");
        }
    }

    [Fact]
    public void Frame_end_comes_after_all_late_updates()
    {
        actor.RunCoroutine(LogAfter(Wait.EndOfFrame, "end"));
        var late = new SceneObject(name: "Late").Add<LateUpdater>(late => late.events = events);

        World.Step();

        Assert.Equal(["late", "end"], events);
        Assert.True(late.IsActiveAndEnabled);
    }

    [Fact]
    public void Running_coroutines_do_not_allocate()
    {
        float sum = 0;
        for (int i = 0; i < 100; i++)
        {
            actor.RunCoroutine(Forever());
            actor.Over(60, progress => sum += progress);
        }
        World.Simulate(1);
        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        World.Simulate(1);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - allocatedBefore);

        static IEnumerator<Wait> Forever()
        {
            while (true) yield return Wait.Seconds(.05f);
        }
    }

    sealed class LateUpdater : Component
    {
        public List<string> events = [];

        protected override void OnLateUpdate() => events.Add("late");
    }

    IEnumerator<Wait> LogAfter(Wait wait, string word)
    {
        yield return wait;
        events.Add(word);
    }
}
