namespace Toybox.Engine.Tests;

public sealed class CoroutineTests
{
    sealed class Actor : Component;

    readonly List<string> told = [];
    readonly Actor actor;

    public CoroutineTests()
    {
        World.Start();
        actor = new SceneObject("Actor").Add<Actor>();
    }

    [Fact]
    public void The_first_step_runs_in_the_call_and_the_next_ones_once_a_frame()
    {
        actor.Run(Count(3));
        Assert.Equal(["0"], told);
        World.Step();
        Assert.Equal(["0", "1"], told);
        World.Step();
        World.Step();
        World.Step();
        Assert.Equal(["0", "1", "2", "end"], told);

        IEnumerator<Wait> Count(int to)
        {
            for (int i = 0; i < to; i++)
            {
                told.Add($"{i}");
                yield return Wait.Frame;
            }
            told.Add("end");
        }
    }

    [Fact]
    public void Seconds_are_play_time_and_a_shared_wait_serves_many()
    {
        var second = Wait.Seconds(1);
        actor.Run(Tell(second, "play"));
        actor.Run(Tell(second, "play too"));
        actor.Run(Tell(Wait.UnscaledSeconds(1), "clock"));
        Time.Scale = .5f;
        World.Run(1);
        Assert.Equal(["clock"], told);
        World.Run(1);
        Assert.Equal(["clock", "play", "play too"], told);
    }

    [Fact]
    public void A_condition_is_waited_for_until_it_holds_or_the_time_is_up()
    {
        bool isReady = false;
        actor.Run(Tell(Wait.Until(() => isReady), "ready"));
        actor.Run(Tell(Wait.Until(() => isReady, atMost: .5f), "tired"));
        actor.Run(Tell(Wait.While(() => !isReady, atMost: 2), "in time"));
        World.Run(1);
        Assert.Equal(["tired"], told);
        isReady = true;
        World.Step();
        Assert.Equal(["tired", "ready", "in time"], told);
    }

    [Fact]
    public void A_routine_goes_on_in_the_step_in_which_the_one_it_waits_for_ends()
    {
        var inner = actor.Run(Tell(Wait.Seconds(.1f), "inner"));
        actor.Run(Tell(Wait.For(inner), "outer"));
        World.Run(.1f);
        Assert.Equal(["inner", "outer"], told);

        var stopped = actor.Run(Tell(Wait.Frame, "never"));
        var waiting = actor.Run(Tell(Wait.For(stopped), "never"));
        stopped.Stop();
        Assert.False(waiting.IsRunning);
        World.Run(.1f);
        Assert.Equal(2, told.Count);
    }

    [Fact]
    public void What_a_routine_waits_for_ends_with_it()
    {
        Coroutine? over = null, self = null;
        var tween = actor.Transform.MoveTo(new(9, 0, 0), 1);
        foreach (var (name, wait) in new (string, Func<Wait>)[]
        {
            ("over", () => actor.Over(1, _ => told.Add("over"))),
            ("over again", () => actor.Over(ref over, 1, _ => told.Add("over"))),
            ("steps", () => Wait.For(Steps())),
            ("glide", () => Wait.For(tween)),
        })
        {
            var outer = actor.Run(Tell(wait(), "never"));
            World.Step();
            told.Clear();
            outer.Stop();
            World.Run(.1f);
            Assert.True(told is [] or ["left"], $"{name}: {string.Join(' ', told)}");
        }
        Assert.False(tween.IsAlive);
        Assert.Equal(0, Coroutine.Count);

        // Also when it ends itself in the middle of beginning it.
        self = actor.Run(Begin(() => actor.Over(1, _ => self?.Stop())));
        World.Run(.1f);
        self = actor.Run(Begin(() => Wait.For(StopAtOnce())));
        World.Run(.1f);
        Assert.Equal(0, Coroutine.Count);

        IEnumerator<Wait> Begin(Func<Wait> wait)
        {
            yield return Wait.Frame;
            yield return wait();
            told.Add("never");
        }

        IEnumerator<Wait> StopAtOnce()
        {
            self!.Stop();
            yield return Wait.Seconds(1);
        }

        IEnumerator<Wait> Steps()
        {
            try { yield return Wait.Seconds(1); }
            finally { told.Add("left"); }
        }
    }

    [Fact]
    public void Something_that_lasts_tells_its_share_and_can_be_waited_for_or_left_alone()
    {
        bool holds = true;
        actor.Run(Play());
        Assert.Equal(["0"], told);
        World.Run(3f / 60);
        Assert.Equal(["0", "0.4", "0.8", "1", "steps", "1", "0"], told);
        holds = false;
        World.Step();
        Assert.Equal(["end"], told[7..]);

        // The newest takes the place of the last; what nobody waits for goes on by itself.
        told.Clear();
        Coroutine? fade = null;
        actor.Over(ref fade, 1, _ => told.Add("old"));
        actor.Over(ref fade, 0, Tell, () => told.Add("done"));
        actor.After(ref fade, .1f, () => told.Add("never"));
        actor.After(ref fade, .1f, () => told.Add("later"));
        World.Run(.2f);
        Assert.Equal(["old", "1", "done", "later"], told);

        void Tell(float progress) => told.Add($"{progress:0.##}");

        IEnumerator<Wait> Play()
        {
            yield return actor.Over(2.5f / 60, Tell);
            yield return Wait.For(Inner());
            yield return actor.Over(1, Tell, asLongAs: () => holds);
            told.Add("end");
        }

        IEnumerator<Wait> Inner()
        {
            told.Add("steps");
            yield return actor.Over(0, Tell);
        }
    }

    [Fact]
    public void Routines_end_with_the_sleep_of_their_object_but_delayed_calls_outlast_it()
    {
        actor.Run(Tell(Wait.Seconds(.1f), "routine"));
        actor.CallAfter(.1f, () => told.Add("call"));
        var repeated = actor.CallEvery(.1f, () => told.Add("again"));
        actor.Object.IsActive = false;
        Assert.False(actor.Run(Tell(Wait.Frame, "refused")).IsRunning);
        World.Run(.2f);
        Assert.Equal(["call", "again", "again"], told);
        actor.Object.Destroy();
        World.Run(.5f);
        Assert.Equal(3, told.Count);
        Assert.False(actor.IsAlive());
        Assert.True(repeated.IsWaiting == false);
    }

    [Fact]
    public void One_may_stop_itself_and_one_that_throws_ends_alone()
    {
        var errors = new List<Log.Line>();
        Log.Written += errors.Add;
        Coroutine? self = null;
        self = actor.Run(StopSelf());
        actor.Run(Throw());
        actor.Run(Tell(Wait.Frame, "fine"));
        World.Run(.1f);
        Log.Written -= errors.Add;
        Assert.Equal(["cleaned", "fine"], told);
        Assert.Equal(Log.Level.Exception, Assert.Single(errors).Level);

        IEnumerator<Wait> StopSelf()
        {
            try
            {
                yield return Wait.Frame;
                self!.Stop();
                yield return Wait.Frame;
                told.Add("never");
            }
            finally { told.Add("cleaned"); }
        }

        IEnumerator<Wait> Throw()
        {
            yield return Wait.Frame;
            throw new InvalidOperationException("as planned");
        }
    }

    [Fact]
    public void The_end_of_the_frame_comes_after_all_late_updates()
    {
        actor.Run(Tell(Wait.FrameEnd, "end"));
        var late = new SceneObject("Late").Add<Late>(late => late.told = told);
        World.Step();
        Assert.Equal(["late", "end"], told);
        Assert.True(late.IsActiveAndEnabled);
    }

    [Fact]
    public void Stepping_allocates_nothing()
    {
        float sum = 0;
        for (int i = 0; i < 100; i++)
        {
            actor.Run(Forever());
            actor.Over(60, progress => sum += progress);
        }
        World.Run(1);
        long before = GC.GetAllocatedBytesForCurrentThread();
        World.Run(1);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        static IEnumerator<Wait> Forever()
        {
            while (true) yield return Wait.Seconds(.05f);
        }
    }

    sealed class Late : Component
    {
        public List<string> told = [];

        protected override void OnLateUpdate() => told.Add("late");
    }

    IEnumerator<Wait> Tell(Wait wait, string word)
    {
        yield return wait;
        told.Add(word);
    }
}
