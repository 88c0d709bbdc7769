using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SubSceneSessionTests : FarmTestBase
{
    [Fact]
    public void Exception_in_an_event_handler_does_not_affect_others()
    {
        int calls = 0;
        PlaySet.Register("Farm", static () => new FarmActivity(), ("Pond", () => new ThrowingSubScene(() => calls++), null));
        World.Start();
        Scenes.Load("Farm");
        World.Simulate(1);
        Assert.Equal(2, calls);
    }

    [Fact]
    public void Session_starts_only_one_transition()
    {
        CurrentSession.GoToNeighbour(direction: 1);
        CurrentSession.GoToNeighbour(direction: 1);
        play.Wait(6);

        Assert.Equal(1, Transitions.CurrentTransitionIndex);
    }

    [Fact]
    public void Sub_scene_can_request_a_transition_before_the_view_has_arrived()
    {
        var leftSession = CurrentSession;
        leftSession.GoToNeighbour(direction: 1);
        play.Wait(.2f);

        CurrentSession.GoToNeighbour(direction: 1);
        // The session of the previous sub-scene has ended, so this call is ignored.
        leftSession.GoToNeighbour(direction: 1);
        play.Wait(6);

        Assert.Equal(2, Transitions.CurrentTransitionIndex);
    }

    [Fact]
    public void Session_of_a_sub_scene_that_was_left_cannot_change_the_sub_scene()
    {
        var leftSession = CurrentSession;
        leftSession.GoToNeighbour(direction: 1);
        play.Wait(.2f);

        leftSession.GoToNeighbour(direction: 1);
        play.Wait(6);

        Assert.Equal(1, Transitions.CurrentTransitionIndex);
    }

    sealed class ThrowingSubScene(Action onEvent) : Mobbi.AbstractSubScene
    {
        protected override void Build()
        {
            Entering += static () => throw new InvalidOperationException("Not today");
            Entering += onEvent;
            Arrived += static () => throw new InvalidOperationException("Not today either");
            Arrived += onEvent;
        }
    }
}
