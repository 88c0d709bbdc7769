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
    public void Inactive_player_is_prompted_after_each_timeout()
    {
        var play = PlaySession.Open<PondScene>();
        var pond = Pond.Instance!;
        Assert.Equal(SceneChangeState.InComplete, Pond.SceneChangeObservable.CurrentValue);

        play.Wait(4).Tap("Duck").Wait(4);
        Assert.Equal(0, pond.prompts);

        play.Wait(7);
        Assert.Equal(2, pond.prompts);
    }

    [Fact]
    public void Player_is_not_prompted_during_a_drag()
    {
        var play = PlaySession.Open<PondScene>();
        var finger = play.Touch("Duck").MoveTo(new Vector2(300, 300)).Wait(12);
        Assert.Equal(0, Pond.Instance!.prompts);

        finger.Lift().Wait(5.5f);
        Assert.Equal(1, Pond.Instance.prompts);
    }

    [Fact]
    public void Touches_do_not_restart_a_cancelled_timeout()
    {
        var play = PlaySession.Open<PondScene>();
        var pond = Pond.Instance!;
        pond.CancelTimeout();
        play.Wait(4).Tap("Duck").Wait(10);
        Assert.Equal(0, pond.prompts);

        pond.ResetTimeout();
        play.Wait(5.5f);
        Assert.Equal(1, pond.prompts);
    }

    [Fact]
    public void Touches_of_exempt_objects_do_not_delay_the_prompt()
    {
        var play = PlaySession.Open<PondScene>();
        play.Find("Duck").Add<IdleTimerExempt>();
        play.Wait(4).Tap("Duck").Wait(2);

        Assert.Equal(1, Pond.Instance!.prompts);
    }

    [Fact]
    public void Coroutines_and_prompts_end_when_the_player_leaves_the_sub_scene()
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
        // Each controller class has its own state.
        Assert.Equal(SceneChangeState.None, Barn.SceneChangeObservable.CurrentValue);
        Assert.Null(Barn.Instance);
    }

    [Fact]
    public void Sub_scene_is_prepared_when_it_is_loaded_and_again_when_it_is_out_of_sight()
    {
        PlaySession.Open<PondScene>().Wait(1);
        var pond = Pond.Instance!;
        Assert.Equal(1, pond.preparations);

        pond.HandleTransitionAway();
        Assert.Equal(1, pond.preparations);

        pond.HandleOutOfSight();
        pond.HandleTransitionIn();
        Assert.Equal(2, pond.preparations);

        // The player returns before the view has reached the next sub-scene.
        pond.HandleTransitionAway();
        pond.HandleTransitionIn();
        Assert.Equal(3, pond.preparations);
    }

    [Fact]
    public void Unloaded_controller_is_no_longer_the_instance()
    {
        PlaySession.Open<PondScene>();
        var first = Pond.Instance;
        Scenes.Unload(first!.Object.Scene);
        Assert.Null(Pond.Instance);
        Assert.Equal(SceneChangeState.None, Pond.SceneChangeObservable.CurrentValue);

        // Destroying the instance does not affect another controller.
        PlaySession.Open<PondScene>();
        var instance = Pond.Instance!;
        var other = new SceneObject(name: "Other").Add<Pond>();
        instance.Object.DestroyNow();
        Assert.Same(other, Pond.Instance);
    }

    [Fact]
    public void After_each_timeout_one_random_handler_is_called()
    {
        const int Period = 8;
        World.Start();
        var timeouts = new TimeOutManager(Period);
        Prompter first = new();
        Prompter second = new();
        timeouts.Register(first);
        timeouts.Register(first);
        timeouts.Register(second);
        timeouts.ResetTimer();
        for (int i = 0; i < 10; i++)
        {
            World.Simulate(5);
            timeouts.ResetTimer();
        }
        Assert.Equal(0, first.prompts + second.prompts);

        World.Simulate(40 * Period + 1);
        Assert.Equal(40, first.prompts + second.prompts);
        Assert.InRange(first.prompts, 8, 32);

        timeouts.Stop();
    }

    [Fact]
    public void Unregistered_timeout_handlers_are_no_longer_called()
    {
        World.Start();
        var timeouts = new TimeOutManager(timeOutPeriod: 8);
        Prompter first = new();
        Prompter second = new();
        timeouts.Register(first);
        timeouts.Register(second);
        timeouts.ResetTimer();

        timeouts.Unregister(second);
        timeouts.Unregister(second);
        World.Simulate(81);
        Assert.Equal(10, first.prompts);
        Assert.Equal(0, second.prompts);

        timeouts.Clear();
        timeouts.Stop();
        World.Simulate(80);
        timeouts.ResetTimer();
        World.Simulate(9);
        Assert.Equal(10, first.prompts);

        timeouts.Stop();
    }

    sealed class Prompter : ITimeOutHandler
    {
        public int prompts;

        public void HandleTimeOut() => prompts++;
    }
}
