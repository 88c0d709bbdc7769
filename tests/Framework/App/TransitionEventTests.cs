using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class TransitionEventTests
{
    [Fact]
    public void Activity_begins_with_its_initial_sub_scene_and_loads_the_neighbours()
    {
        var activity = new TestActivity(5, system => system.initSceneName = "Row/C");
        activity.Open();
        Assert.Equal(["C Entered", "OnTransitionTo C", "C Reached"], activity.TakeEvents());
        Assert.Equal("BCD", activity.Loaded);
        Assert.Equal(2, activity.System.currentTransitionIndex);
        Assert.Equal(2f, MathF.Round(activity.System.floatTransitionValue, 3));
    }

    [Fact]
    public void Transition_raises_its_events_in_order()
    {
        var activity = new TestActivity(5, static system => system.initSceneName = "Row/C");
        var play = activity.Open();
        activity.TakeEvents();

        activity.System.TransitionRight();
        Assert.Equal(["SceneChanged", "OnTransitionStart", "C Left", "D Entered", "OnTransitionTo D"], activity.TakeEvents());
        Assert.True(activity.System.transitionInProgress);

        play.WaitUntil(() => activity.IsIdle, timeout: 3);
        Assert.Equal(["D Reached", "SceneChangeCompleted"], activity.TakeEvents());
    }

    [Fact]
    public void Second_request_during_a_transition_is_ignored()
    {
        var activity = new TestActivity(5, static system => system.initSceneName = "Row/C");
        var play = activity.Open();

        activity.System.TransitionRight();
        activity.TakeEvents();
        activity.System.TransitionRight();
        Assert.Empty(activity.TakeEvents());
        Assert.Equal(3, activity.System.currentTransitionIndex);
        Assert.Equal(2, activity.System.previousTransitionIndex);

        play.WaitUntil(() => activity.IsIdle, timeout: 3);
        Assert.Equal(3, activity.System.floatTransitionValue, .001f);
    }

    [Fact]
    public void Transition_loads_the_next_neighbour_and_unloads_a_distant_sub_scene()
    {
        var activity = new TestActivity(5, static system => system.initSceneName = "Row/C");
        var play = activity.Open();
        Assert.Equal("BCD", activity.Loaded);

        activity.System.TransitionRight();
        play.WaitUntil(() => activity.IsIdle, timeout: 3);

        Assert.Equal("CDE", activity.Loaded);
    }

    [Fact]
    public void Delayed_transition_announces_its_start_immediately()
    {
        var activity = new TestActivity(3, system => system.transitionDelay = .5f);
        var play = activity.Open();

        activity.TakeEvents();
        activity.System.TransitionRight();
        activity.System.TransitionLeft();
        Assert.Equal(["OnTransitionStart"], activity.TakeEvents());

        play.Wait(.4f);
        Assert.Empty(activity.TakeEvents());

        play.Wait(.2f);
        Assert.Equal(["SceneChanged", "A Left", "B Entered", "OnTransitionTo B"], activity.TakeEvents());

        play.WaitUntil(() => activity.IsIdle);
        Assert.Equal(1, activity.System.currentTransitionIndex);
    }

    [Fact]
    public void Exception_in_an_event_handler_does_not_stop_the_transition()
    {
        World.Start();
        var activity = new TestActivity(3).With("B", data => data.OnTransitionIn += () => throw new InvalidOperationException("Not today"));
        Scenes.Load("Row");
        World.Simulate(1);
        activity.System.TransitionRight();
        World.Simulate(2);

        Assert.True(activity.IsIdle);
        Assert.Equal(["B Reached", "SceneChangeCompleted"], activity.TakeEvents()[^2..]);
    }
}
