namespace Toybox.Framework.Tests;

public sealed class ArrowButtonTests
{
    [Fact]
    public void Arrow_reacts_to_taps_but_not_to_long_presses_and_drags()
    {
        var activity = new TestActivity(3);
        var play = activity.Open();

        play.Tap("Right arrow").WaitUntil(() => activity.IsIdle);
        Assert.Equal(1, activity.System.currentTransitionIndex);

        play.Hold("Left arrow", seconds: 1.2f).WaitUntil(() => activity.IsIdle);
        Assert.Equal(1, activity.System.currentTransitionIndex);

        play.Touch("Left arrow").MoveTo(new Vector2(640, 300)).Lift().WaitUntil(() => activity.IsIdle);
        Assert.Equal(1, activity.System.currentTransitionIndex);

        play.Tap("Left arrow").WaitUntil(() => activity.IsIdle);
        Assert.Equal(0, activity.System.currentTransitionIndex);
    }
}
