namespace Toybox.Engine.Tests;

public sealed class CoroutineTests
{
    sealed class Actor : Component;

    readonly List<string> events = [];
    readonly Actor actor;

    public CoroutineTests()
    {
        World.Start();
        actor = new SceneObject("Actor").Add<Actor>();
    }

    [Fact]
    public void The_first_step_runs_in_the_call_and_the_next_ones_once_a_frame()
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
    public void Seconds_are_play_time_and_a_shared_wait_serves_many()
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
    public void A_condition_is_waited_for_until_it_holds_or_the_time_is_up()
    {
        bool isReady = false;
        actor.RunCoroutine(LogAfter(Wait.Until(() => isReady), "ready"));
        actor.RunCoroutine(LogAfter(Wait.Until(() => isReady, atMost: .5f), "tired"));
        actor.RunCoroutine(LogAfter(Wait.While(() => !isReady, atMost: 2), "in time"));
        World.Simulate(1);
        Assert.Equal(["tired"], events);
        isReady = true;
        World.Step();
        Assert.Equal(["tired", "ready", "in time"], events);
    }

    [Fact]
    public void A_routine_goes_on_in_the_step_in_which_the_one_it_waits_for_ends()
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
    public void What_a_routine_waits_for_ends_with_it()
    {
        Coroutine? over = null, self = null;
        var tween = actor.Transform.MoveTo(new(9, 0, 0), 1);
        foreach (var (name, wait) in new (string, Func<Wait>)[]
        {
            ("over", () => actor.Over(1, _ => events.Add("over"))),
            ("over again", () => actor.Over(ref over, 1, _ => events.Add("over"))),
            ("steps", () => Wait.For(Steps())),
            ("glide", () => Wait.For(tween)),
        })
        {
            var outer = actor.RunCoroutine(LogAfter(wait(), "never"));
            World.Step();
            events.Clear();
            outer.Stop();
            World.Simulate(.1f);
            Assert.True(events is [] or ["left"], $"{name}: {string.Join(' ', events)}");
        }
        Assert.False(tween.IsAlive);
        Assert.Equal(0, Coroutine.Count);

        // Also when it ends itself in the middle of beginning it.
        self = actor.RunCoroutine(Begin(() => actor.Over(1, _ => self?.Stop())));
        World.Simulate(.1f);
        self = actor.RunCoroutine(Begin(() => Wait.For(StopAtOnce())));
        World.Simulate(.1f);
        Assert.Equal(0, Coroutine.Count);

        IEnumerator<Wait> Begin(Func<Wait> wait)
        {
            yield return Wait.NextFrame;
            yield return wait();
            events.Add("never");
        }

        IEnumerator<Wait> StopAtOnce()
        {
            self!.Stop();
            yield return Wait.Seconds(1);
        }

        IEnumerator<Wait> Steps()
        {
            try { yield return Wait.Seconds(1); }
            finally { events.Add("left"); }
        }
    }

    [Fact]
    public void Something_that_lasts_tells_its_share_and_can_be_waited_for_or_left_alone()
    {
        bool holds = true;
        actor.RunCoroutine(Play());
        Assert.Equal(["0"], events);
        World.Simulate(3f / 60);
        Assert.Equal(["0", "0.4", "0.8", "1", "steps", "1", "0"], events);
        holds = false;
        World.Step();
        Assert.Equal(["end"], events[7..]);

        // The newest takes the place of the last; what nobody waits for goes on by itself.
        events.Clear();
        Coroutine? fade = null;
        actor.Over(ref fade, 1, _ => events.Add("old"));
        actor.Over(ref fade, 0, LogAfter, () => events.Add("done"));
        actor.After(ref fade, .1f, () => events.Add("never"));
        actor.After(ref fade, .1f, () => events.Add("later"));
        World.Simulate(.2f);
        Assert.Equal(["old", "1", "done", "later"], events);

        void LogAfter(float progress) => events.Add($"{progress:0.##}");

        IEnumerator<Wait> Play()
        {
            yield return actor.Over(2.5f / 60, LogAfter);
            yield return Wait.For(Inner());
            yield return actor.Over(1, LogAfter, asLongAs: () => holds);
            events.Add("end");
        }

        IEnumerator<Wait> Inner()
        {
            events.Add("steps");
            yield return actor.Over(0, LogAfter);
        }
    }

    [Fact]
    public void Routines_end_with_the_sleep_of_their_object_but_delayed_calls_outlast_it()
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
        Assert.True(repeated.IsWaiting == false);
    }

    [Fact]
    public void One_may_stop_itself_and_one_that_throws_ends_alone()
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
    public void The_end_of_the_frame_comes_after_all_late_updates()
    {
        actor.RunCoroutine(LogAfter(Wait.EndOfFrame, "end"));
        var late = new SceneObject("Late").Add<Late>(late => late.events = events);
        World.Step();
        Assert.Equal(["late", "end"], events);
        Assert.True(late.IsActiveAndEnabled);
    }

    [Fact]
    public void Stepping_allocates_nothing()
    {
        float sum = 0;
        for (int i = 0; i < 100; i++)
        {
            actor.RunCoroutine(Forever());
            actor.Over(60, progress => sum += progress);
        }
        World.Simulate(1);
        long before = GC.GetAllocatedBytesForCurrentThread();
        World.Simulate(1);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        static IEnumerator<Wait> Forever()
        {
            while (true) yield return Wait.Seconds(.05f);
        }
    }

    sealed class Late : Component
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
