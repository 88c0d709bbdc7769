using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class WrapAroundTransitionTests
{
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Transition_to_the_left_of_the_first_sub_scene_leads_to_the_last_one(int count)
    {
        var activity = new TestActivity(count);
        var play = activity.Open();
        activity.TakeEvents();
        string last = activity.Names[^1];

        activity.System.TransitionLeft();
        float minTransitionValue = RecordTransitionValues(activity, play).Min();

        Assert.InRange(minTransitionValue, -.6f, -.4f);
        Assert.Equal(["SceneChanged", "OnTransitionStart", "A Left", $"{last} Entered", $"OnTransitionTo {last}", $"{last} Reached",
            "SceneChangeCompleted"], activity.TakeEvents());
        Assert.Equal(count - 1, activity.System.currentTransitionIndex);
        Assert.Equal(0, activity.System.previousTransitionIndex);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Transition_to_the_right_of_the_last_sub_scene_leads_to_the_first_one(int count)
    {
        var activity = new TestActivity(count);
        var play = activity.Open();
        activity.System.TransitionLeft();
        play.WaitUntil(() => activity.IsIdle, timeout: 3);

        activity.System.TransitionRight();
        play.WaitUntil(() => activity.IsIdle, timeout: 3);

        Assert.Equal(0, activity.System.currentTransitionIndex);
        Assert.Equal(count - 1, activity.System.previousTransitionIndex);
        Assert.Equal(0, activity.System.floatTransitionValue, .001f);
    }

    [Fact]
    public void Swipe_does_not_move_the_view_of_a_single_sub_scene()
    {
        var activity = new TestActivity(1);
        var play = activity.Open();
        activity.TakeEvents();
        var cameraPosition = Camera.Main!.Transform.Position;

        var finger = play.Touch(new Vector2(640, 400)).MoveTo(new Vector2(400, 400), seconds: .5f);
        Assert.Equal(cameraPosition, Camera.Main.Transform.Position);

        finger.Lift().Wait(1);
        AssertHasNotMoved(activity);
    }

    [Fact]
    public void Single_sub_scene_has_no_neighbours()
    {
        var activity = new TestActivity(1);
        var play = activity.Open();
        activity.TakeEvents();

        activity.System.TransitionRight();
        play.Wait(1);

        AssertHasNotMoved(activity);
    }

    static void AssertHasNotMoved(TestActivity activity)
    {
        Assert.Empty(activity.TakeEvents());
        Assert.Equal(0, activity.System.floatTransitionValue, .0005f);
    }

    /// <summary>Waits until a transition has ended, and returns its transition value in each frame.</summary>
    static List<float> RecordTransitionValues(TestActivity activity, PlaySession play)
    {
        var values = new List<float>();
        play.WaitUntil(() =>
        {
            values.Add(activity.System.floatTransitionValue);
            return activity.IsIdle;
        }, timeout: 3);
        return values;
    }
}
