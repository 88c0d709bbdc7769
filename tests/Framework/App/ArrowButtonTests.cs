namespace Toybox.Framework.Tests;

/// <summary>
/// Tests for the arrow buttons, which switch to the previous or next sub-scene. Each test starts in the second of three sub-scenes.
/// </summary>
public sealed class ArrowButtonTests
{
    const int Middle = 1;

    readonly TestActivity activity = new(3, static system => system.initSceneName = "Row/B");
    readonly PlaySession play;

    public ArrowButtonTests() => play = activity.Open();

    [Fact]
    public void Tap_on_the_right_arrow_leads_to_the_next_sub_scene()
    {
        play.Tap("Right arrow");

        AssertArrivesAt(Middle + 1);
    }

    [Fact]
    public void Tap_on_the_left_arrow_leads_to_the_previous_sub_scene()
    {
        play.Tap("Left arrow");

        AssertArrivesAt(Middle - 1);
    }

    [Fact]
    public void Arrow_does_not_react_to_a_long_press()
    {
        play.Hold("Left arrow", seconds: 1.2f);

        AssertArrivesAt(Middle);
    }

    [Fact]
    public void Arrow_does_not_react_to_a_drag()
    {
        play.Touch("Left arrow").MoveTo(new Vector2(640, 300)).Lift();

        AssertArrivesAt(Middle);
    }

    void AssertArrivesAt(int index)
    {
        play.WaitUntil(() => activity.IsIdle);
        Assert.Equal(index, activity.System.currentTransitionIndex);
    }
}
