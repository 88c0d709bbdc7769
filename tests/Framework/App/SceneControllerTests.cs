using Mobbi;
using R3;

namespace Toybox.Framework.Tests;

public sealed class SceneControllerTests
{
    sealed class Pond : AbstractSceneController<Pond>
    {
        public int prompts;
        public int steps;
        public int preparations;

        public override void HandleTimeOut() => prompts++;

        public override void HandleTransitionInComplete()
        {
            base.HandleTransitionInComplete();
            Routines.Add(RunCoroutine(Work()));
            Sequences.Add(Tweening.Sequence(this).Wait(100).Append(() => steps = -1));
        }

        protected override void Prepare() => preparations++;

        IEnumerator<Wait> Work()
        {
            while (true)
            {
                steps++;
                yield return Wait.NextFrame;
            }
        }
    }

    sealed class Barn : AbstractSceneController<Barn>
    {
        public override void HandleTimeOut() { }
    }

    sealed class Duck : AbstractTouchable;

    sealed class PondScene : AbstractSubScene
    {
        protected override void Build()
        {
            AddController<Pond>().timeOutPeriod = 5;
            var duck = Add("Duck", new(0, 2, 0));
            duck.Add<BoxCollider>().Size = new(3);
            duck.Add<Duck>();
        }
    }

    [Fact]
    public void An_idle_child_is_invited_but_not_one_that_plays()
    {
        var play = PlaySession.Open<PondScene>();
        var pond = Pond.Instance!;
        Assert.Equal(SceneChangeState.InComplete, Pond.SceneChangeObservable.CurrentValue);
        play.Wait(4).Tap("Duck").Wait(4);
        Assert.Equal(0, pond.prompts);
        play.Wait(7);
        Assert.Equal(2, pond.prompts);

        int pointerId = play.Press("Duck");
        play.Move(pointerId, new Vector2(300, 300)).Wait(12);
        Assert.Equal(2, pond.prompts);
        play.Release(pointerId).Wait(5.5f);
        Assert.Equal(3, pond.prompts);
        pond.CancelTimeout();
        play.Wait(4).Tap("Duck").Wait(10);
        Assert.Equal(3, pond.prompts);

        pond.ResetTimeout();
        play.Find("Duck").Add<IdleTimerExempt>();
        play.Wait(4).Tap("Duck").Wait(2);
        Assert.Equal(4, pond.prompts);
    }

    [Fact]
    public void All_that_went_on_ends_when_the_sub_scene_is_left()
    {
        var states = new List<SceneChangeState>();
        var play = PlaySession.Open<PondScene>();
        var pond = Pond.Instance!;
        Pond.SceneChangeObservable.Subscribe(states.Add);
        play.Wait(1);
        int steps = pond.steps;
        pond.HandleTransitionAway();
        play.Wait(20);
        Assert.Equal(0, pond.prompts);
        Assert.Equal(steps, pond.steps);
        pond.HandleTransitionIn();
        pond.HandleTransitionInComplete();
        play.Wait(6);
        Assert.Equal(1, pond.prompts);
        Assert.Equal([SceneChangeState.InComplete, SceneChangeState.Out, SceneChangeState.In, SceneChangeState.InComplete], states);
        // Somebody else's sub-scene has a state of its own.
        Assert.Equal(SceneChangeState.None, Barn.SceneChangeObservable.CurrentValue);
        Assert.Null(Barn.Instance);
    }

    [Fact]
    public void A_place_is_prepared_before_anybody_sees_it_and_again_as_soon_as_nobody_does()
    {
        PlaySession.Open<PondScene>().Wait(1);
        var pond = Pond.Instance!;
        Assert.Equal(1, pond.preparations);
        pond.HandleTransitionAway();
        Assert.Equal(1, pond.preparations);
        pond.HandleOutOfSight();
        pond.HandleTransitionIn();
        Assert.Equal(2, pond.preparations);

        // A finger has brought the view back before it was elsewhere.
        pond.HandleTransitionAway();
        pond.HandleTransitionIn();
        Assert.Equal(3, pond.preparations);
    }

    [Fact]
    public void On_the_next_visit_nobody_takes_the_child_for_present()
    {
        PlaySession.Open<PondScene>();
        var first = Pond.Instance;
        Scenes.Unload(first!.Object.Scene);
        Assert.Null(Pond.Instance);
        Assert.Equal(SceneChangeState.None, Pond.SceneChangeObservable.CurrentValue);

        // One that goes does not take another one along.
        PlaySession.Open<PondScene>();
        var live = Pond.Instance!;
        var stray = new SceneObject("Stray").Add<Pond>();
        live.Object.DestroyNow();
        Assert.Same(stray, Pond.Instance);
    }

    [Fact]
    public void Each_quiet_period_one_of_all_invites()
    {
        World.Start();
        var times = new TimeOutManager(8);
        Prompter prompter = new();
        Prompter other = new();
        times.Register(prompter);
        times.Register(prompter);
        times.Register(other);
        times.ResetTimer();
        for (int i = 0; i < 10; i++)
        {
            World.Simulate(5);
            times.ResetTimer();
        }
        Assert.Equal(0, prompter.prompts + other.prompts);
        World.Simulate(8 * 40 + 1);
        Assert.Equal(40, prompter.prompts + other.prompts);
        Assert.InRange(prompter.prompts, 8, 32);

        times.Unregister(other);
        times.Unregister(other);
        int before = other.prompts;
        World.Simulate(80);
        Assert.Equal(before, other.prompts);
        times.Clear();
        times.Stop();
        World.Simulate(80);
        times.ResetTimer();
        World.Simulate(9);
        Assert.Equal(50, prompter.prompts + other.prompts);
        times.Stop();
    }

    sealed class Prompter : ITimeOutHandler
    {
        public int prompts;

        public void HandleTimeOut() => prompts++;
    }
}
