using static Toybox.Framework.Tests.TestActivity;

namespace Toybox.Framework.Tests;

public sealed class InterruptedTransitionTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(5)]
    public void Random_touches_during_transitions_leave_the_activity_in_a_consistent_state(int subSceneCount)
    {
        const int Rounds = 60;
        string middleSubScene = $"{(char)('A' + subSceneCount / 2)}";
        var activity = new TestActivity(subSceneCount, system => system.initSceneName = $"Row/{middleSubScene}");
        var play = activity.Open();
        var random = new Random(subSceneCount);

        for (int round = 0; round < Rounds; round++)
        {
            BeginTransition(activity, random);
            TouchRandomly(activity, play, random, maxPause: round % 2 == 0 ? .3f : 1.2f);
            play.WaitUntil(() => activity.IsIdle, timeout: 5);

            AssertIsInOneSubScene(activity);
            AssertOnlyNeighboursAreLoaded(activity);
            AssertVisitsDoNotOverlap(activity);
        }
    }

    static void BeginTransition(TestActivity activity, Random random)
    {
        if (random.Next(2) == 0) activity.System.TransitionLeft();
        else activity.System.TransitionRight();
    }

    /// <summary>
    /// Simulates up to three random touches. Some of them are swipes, and some are interrupted by the start of a transition.
    /// </summary>
    static void TouchRandomly(TestActivity activity, PlaySession play, Random random, float maxPause)
    {
        const int Y = 400;
        int touchCount = random.Next(1, 4);
        for (int i = 0; i < touchCount; i++)
        {
            play.Wait(random.NextSingle() * maxPause);
            var finger = play.Touch(new Vector2(640, Y));
            play.Wait(random.NextSingle() * .2f);
            bool isSwipe = random.Next(3) > 0;
            if (isSwipe) finger.MoveTo(new Vector2(random.Next(100, 1180), Y), random.NextSingle() * .6f);
            bool beginsTransition = random.Next(3) == 0;
            if (beginsTransition) activity.System.TransitionRight();
            finger.Lift();
        }
    }

    static void AssertIsInOneSubScene(TestActivity activity) =>
        Assert.Equal(activity.System.currentTransitionIndex, activity.System.floatTransitionValue, .001f);

    static void AssertOnlyNeighboursAreLoaded(TestActivity activity)
    {
        int count = activity.Names.Length;
        int current = activity.System.currentTransitionIndex;
        int[] expected = [(current + count - 1) % count, current, (current + 1) % count];

        Assert.Equal(string.Concat(expected.Distinct().Order().Select(index => activity.Names[index])), activity.Loaded);
    }

    /// <summary>Asserts that the player leaves each sub-scene before entering the next one, and has arrived in the current one.</summary>
    static void AssertVisitsDoNotOverlap(TestActivity activity)
    {
        var visits = SubSceneVisit.Split(activity.subSceneEvents);

        Assert.All(visits.SkipLast(1), static visit => Assert.True(visit.IsComplete, $"{visit}"));
        Assert.Equal(activity.Names[activity.System.currentTransitionIndex], visits[^1].SubScene);
        Assert.Equal([SubSceneEvent.Entered, SubSceneEvent.Reached], visits[^1].Events);
    }
}
