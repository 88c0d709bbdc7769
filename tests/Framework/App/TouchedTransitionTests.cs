using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class TouchedTransitionTests
{
    static readonly Vector2 sky = new(640, 400);

    [Fact]
    public void Touch_stops_the_transition_and_releasing_it_early_leads_back()
    {
        var activity = new TestActivity(3);
        var play = StartTransition(activity, untilValue: .2f);

        var finger = play.Touch(sky);
        play.Wait(1);
        Assert.InRange(activity.System.floatTransitionValue, .2f, .49f);
        Assert.Empty(activity.TakeEvents());
        Assert.Equal(0, activity.System.currentTransitionIndex);

        finger.Lift().WaitUntil(() => activity.IsIdle);
        Assert.Equal(["SceneChanged", "OnTransitionStart", "B Left", "A Entered", "OnTransitionTo A", "A Reached", "SceneChangeCompleted"],
            activity.TakeEvents());
    }

    [Fact]
    public void Transition_continues_after_a_tap_in_its_second_half()
    {
        var activity = new TestActivity(3);
        var play = StartTransition(activity, untilValue: .6f);

        play.Tap(sky).WaitUntil(() => activity.IsIdle);

        Assert.Equal(["B Reached", "SceneChangeCompleted"], activity.TakeEvents());
    }

    [Theory]
    [InlineData(Landscape.Shared)]
    [InlineData(Landscape.Separate)]
    public void Transitions_work_after_random_touches(Landscape landscape)
    {
        const int SubSceneCount = 5;
        var activity = new TestActivity(SubSceneCount) { landscape = landscape };
        var play = activity.Open();
        var fuzzer = new TouchFuzzer(seed: 7);
        var visited = new HashSet<int>();

        for (int i = 0; i < 15; i++)
        {
            play.TouchRandomly(fuzzer, seconds: 10).Wait(3);
            int index = activity.System.currentTransitionIndex;
            visited.Add(index);
            Assert.Equal(index, activity.System.floatTransitionValue, .001f);

            activity.System.TransitionRight();
            play.Wait(3);
            Assert.Equal((index + 1) % SubSceneCount, activity.System.currentTransitionIndex);
        }

        Assert.True(visited.Count > 2);
    }

    // Opens an activity, starts the transition to its second sub-scene, and waits until the transition has reached the given value.
    static PlaySession StartTransition(TestActivity activity, float untilValue)
    {
        var play = activity.Open();
        activity.System.TransitionRight();
        play.WaitUntil(() => activity.System.floatTransitionValue > untilValue);
        activity.TakeEvents();
        return play;
    }
}
