using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class TouchedTransitionTests
{
    [Fact]
    public void Touch_stops_the_transition_and_releasing_it_leads_to_the_nearest_sub_scene()
    {
        var activity = new TestActivity(3);
        var play = activity.Open();

        activity.System.TransitionRight();
        play.WaitUntil(() => activity.System.floatTransitionValue > .2f);
        activity.TakeEvents();
        var finger = play.Touch(new Vector2(640, 400));
        play.Wait(1);
        Assert.InRange(activity.System.floatTransitionValue, .2f, .49f);
        Assert.Empty(activity.TakeEvents());
        Assert.Equal(0, activity.System.currentTransitionIndex);

        finger.Lift().WaitUntil(() => activity.IsIdle);
        Assert.Equal(["SceneChanged", "OnTransitionStart", "B left", "A entered", "OnTransitionTo A", "A reached", "SceneChangeCompleted"],
            activity.TakeEvents());

        activity.System.TransitionRight();
        play.WaitUntil(() => activity.System.floatTransitionValue > .6f);
        activity.TakeEvents();
        play.Tap(new Vector2(640, 400)).WaitUntil(() => activity.IsIdle);
        Assert.Equal(["B reached", "SceneChangeCompleted"], activity.TakeEvents());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Transitions_work_after_random_touches(bool sharesLandscape)
    {
        var activity = new TestActivity(5) { sharesLandscape = sharesLandscape };
        var play = activity.Open();
        var fuzzer = new TouchFuzzer(seed: 7);
        var visited = new HashSet<int>();

        for (int i = 0; i < 15; i++)
        {
            Pointers.Simulator = fuzzer;
            play.Wait(10);
            Pointers.Simulator = null;
            // The fuzzer may have removed the focus from the app during a swipe.
            Pointers.CancelAll();
            World.SetFocus(true);
            play.Wait(3);
            int index = activity.System.currentTransitionIndex;
            visited.Add(index);
            Assert.Equal(index, activity.System.floatTransitionValue, .001f);
            activity.System.TransitionRight();
            play.Wait(3);
            Assert.Equal((index + 1) % 5, activity.System.currentTransitionIndex);
        }

        Assert.True(visited.Count > 2);
    }
}
