using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SubSceneSessionTests : FarmTestBase
{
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
    public void Session_of_a_sub_scene_that_was_left_cannot_change_the_sub_scene()
    {
        Open();
        var leftSession = CurrentSession;
        leftSession.GoToNeighbour(direction: 1);
        leftSession.GoToNeighbour(direction: 1);
        play.Wait(.2f);
        // The second sub-scene requests a transition before the view has arrived.
        CurrentSession.GoToNeighbour(direction: 1);
        leftSession.GoToNeighbour(direction: 1);
        play.Wait(6);
        Assert.Equal(2, Transitions.CurrentTransitionIndex);
    }

    [Fact]
    public void Play_time_is_reported_with_the_learning_goal_of_the_sub_scene()
    {
        Open();
        Lessons.Register("Farm", loft);
        play.Wait(70);
        SwipeLeft();
        play.Wait(10);
        CurrentSession.SetReportedLesson(loft);
        play.Wait(130);
        SwipeLeft();
        play.Wait(70);
        var report = Lessons.CreateReport([MobbiIAPProductID.Farm, MobbiIAPProductID.Cars]);
        report.CalculateData();

        Assert.Equal([(pond.NameKey, pond.GoalKey, 2), (barn.NameKey, barn.GoalKey, 1), (loft.NameKey, loft.GoalKey, 3)],
            report.activities.Single().sectionData.Select(static section => (section.title, section.learningGoal, (int)section.time)));
    }
}
