using Mobbi;
using R3;

namespace Toybox.Framework.Tests;

public sealed class SceneControllerTests
{
    [Fact]
    public void Coroutines_and_prompts_end_when_the_player_leaves_the_sub_scene()
    {
        var play = PlaySession.Open<PondScene>().Wait(1);
        var pond = Pond.Instance!;
        int steps = pond.steps;

        pond.HandleTransitionAway();
        play.Wait(20);

        Assert.Equal(0, pond.prompts);
        Assert.Equal(steps, pond.steps);
    }

    [Fact]
    public void Prompts_continue_when_the_player_returns()
    {
        var play = PlaySession.Open<PondScene>().Wait(1);
        var pond = Pond.Instance!;
        pond.HandleTransitionAway();
        play.Wait(20);

        pond.HandleTransitionIn();
        pond.HandleTransitionInComplete();
        play.Wait(6);

        Assert.Equal(1, pond.prompts);
    }

    [Fact]
    public void Changes_of_the_scene_are_reported()
    {
        var states = new List<SceneChangeState>();
        PlaySession.Open<PondScene>();
        var pond = Pond.Instance!;
        Pond.SceneChangeObservable.Subscribe(states.Add);
        World.Simulate(1);

        pond.HandleTransitionAway();
        pond.HandleTransitionIn();
        pond.HandleTransitionInComplete();

        Assert.Equal([SceneChangeState.InComplete, SceneChangeState.Out, SceneChangeState.In, SceneChangeState.InComplete], states);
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
    }

    [Fact]
    public void Sub_scene_is_prepared_if_the_player_returns_before_it_is_out_of_sight()
    {
        PlaySession.Open<PondScene>().Wait(1);
        var pond = Pond.Instance!;

        pond.HandleTransitionAway();
        pond.HandleTransitionIn();

        Assert.Equal(2, pond.preparations);
    }

    [Fact]
    public void Each_controller_class_has_its_own_state()
    {
        PlaySession.Open<PondScene>().Wait(1);

        Assert.Equal(SceneChangeState.InComplete, Pond.SceneChangeObservable.CurrentValue);
        Assert.Equal(SceneChangeState.None, Barn.SceneChangeObservable.CurrentValue);
        Assert.Null(Barn.Instance);
    }

    [Fact]
    public void Unloaded_controller_is_no_longer_the_instance()
    {
        PlaySession.Open<PondScene>();
        var first = Pond.Instance;
        Scenes.Unload(first!.Object.Scene);
        Assert.Null(Pond.Instance);
        Assert.Equal(SceneChangeState.None, Pond.SceneChangeObservable.CurrentValue);
    }

    [Fact]
    public void Destroying_the_previous_instance_does_not_affect_the_current_one()
    {
        PlaySession.Open<PondScene>();
        var instance = Pond.Instance!;
        var other = new SceneObject(name: "Other").Add<Pond>();
        instance.Object.DestroyNow();
        Assert.Same(other, Pond.Instance);
    }

    sealed class Barn : AbstractSceneController<Barn>
    {
        public override void HandleTimeOut() { }
    }
}
