using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class WrapAroundTransitionTests
{
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Transitions_wrap_around_at_both_ends(int count)
    {
        var activity = new TestActivity(count);
        var play = activity.Open();
        activity.TakeEvents();
        string last = activity.Names[^1];
        activity.System.TransitionLeft();
        Assert.InRange(WaitAndGetLowestTransitionValue(activity, play), -.6f, -.4f);
        Assert.Equal(["SceneChanged", "OnTransitionStart", "A Left", $"{last} Entered", $"OnTransitionTo {last}", $"{last} Reached",
            "SceneChangeCompleted"], activity.TakeEvents());
        Assert.Equal(count - 1, activity.System.currentTransitionIndex);
        Assert.Equal(0, activity.System.previousTransitionIndex);

        activity.System.TransitionRight();
        play.WaitUntil(() => activity.IsIdle, timeout: 3);
        Assert.Equal(0, activity.System.currentTransitionIndex);
        Assert.Equal(count - 1, activity.System.previousTransitionIndex);
        Assert.Equal(0, activity.System.floatTransitionValue, .001f);
    }

    /// <summary>Waits until the transition has ended. Returns its lowest transition value, or 0 if the value was never negative.</summary>
    static float WaitAndGetLowestTransitionValue(TestActivity activity, PlaySession play)
    {
        float lowestTransitionValue = 0;
        for (int i = 0; i < 180 && !activity.IsIdle; i++)
        {
            lowestTransitionValue = MathF.Min(lowestTransitionValue, activity.System.floatTransitionValue);
            play.Wait(Time.FrameSeconds);
        }
        return lowestTransitionValue;
    }

    [Fact]
    public void Single_sub_scene_cannot_be_left()
    {
        var activity = new TestActivity(1);
        var play = activity.Open();
        activity.TakeEvents();
        var camera = Camera.Main!.Transform;
        var position = camera.Position;
        var finger = play.Touch(new Vector2(640, 400)).MoveTo(new Vector2(400, 400), seconds: .5f);
        Assert.Equal(position, camera.Position);

        finger.Lift();
        activity.System.TransitionRight();
        play.Wait(1);
        Assert.Empty(activity.TakeEvents());
        Assert.Equal(0f, MathF.Round(activity.System.floatTransitionValue, 3));
    }
}
