namespace Toybox.Framework.Tests;

public sealed class InterruptedTransitionTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(5)]
    public void Interrupted_transitions_keep_the_events_consistent(int count)
    {
        var activity = new TestActivity(count, system => system.initSceneName = $"Row/{(char)('A' + count / 2)}");
        var play = activity.Open();
        var random = new Random(count);

        for (int round = 0; round < 60; round++)
        {
            if (random.Next(2) == 0) activity.System.TransitionLeft();
            else activity.System.TransitionRight();
            TouchRandomly(activity, play, random, maxPause: round % 2 == 0 ? .3f : 1.2f);
            play.WaitUntil(() => activity.IsIdle, timeout: 5);
            CheckInvariants(activity);
        }
    }

    static void TouchRandomly(TestActivity activity, PlaySession play, Random random, float maxPause)
    {
        for (int touches = random.Next(1, 4); touches > 0; touches--)
        {
            play.Wait(random.NextSingle() * maxPause);
            var finger = play.Touch(new Vector2(640, 400));
            play.Wait(random.NextSingle() * .2f);
            if (random.Next(3) > 0) finger.MoveTo(new Vector2(random.Next(100, 1180), 400), random.NextSingle() * .6f);
            if (random.Next(3) == 0) activity.System.TransitionRight();
            finger.Lift();
        }
    }

    /// <summary>
    /// Asserts that the player is in exactly one sub-scene, that its neighbours are loaded, and that each sub-scene was left before the
    /// next was entered.
    /// </summary>
    static void CheckInvariants(TestActivity activity)
    {
        int current = activity.System.currentTransitionIndex;
        Assert.Equal(current, activity.System.floatTransitionValue, .001f);
        int count = activity.Names.Length;
        Assert.Equal(string.Concat(activity.Names.Where((_, i) => IsCurrentOrNeighbour(i))), activity.Loaded);
        AssertEventsAlternate(activity);

        bool IsCurrentOrNeighbour(int index) => (index - current + count + 1) % count <= 2;
    }

    static void AssertEventsAlternate(TestActivity activity)
    {
        string? enteredScene = null;
        bool isReached = false;
        foreach (var (scene, subSceneEvent) in activity.subSceneEvents)
        {
            switch (subSceneEvent)
            {
                case TestActivity.SubSceneEvent.Entered:
                    Assert.Null(enteredScene);
                    enteredScene = scene;
                    break;
                case TestActivity.SubSceneEvent.Reached:
                    Assert.Equal(scene, enteredScene);
                    Assert.False(isReached);
                    isReached = true;
                    break;
                case TestActivity.SubSceneEvent.Left:
                    Assert.Equal(scene, enteredScene);
                    enteredScene = null;
                    isReached = false;
                    break;
            }
        }
        Assert.Equal(activity.Names[activity.System.currentTransitionIndex], enteredScene);
        Assert.True(isReached);
    }
}
