using Mobbi.UI;
using static Mobbi.UI.SwipeGesture;

namespace Toybox.Framework.Tests;

public sealed class SwipeGestureTests : GestureTestBase
{
    // Direction of each reported swipe, or null for a touch that was no swipe.
    readonly List<Direction?> reports = [];

    public SwipeGestureTests()
    {
        var swipe = touchArea.Add<SwipeGesture>(gesture => gesture.minSwipeSpeed = 100);
        swipe.Swiped += direction => reports.Add(direction);
        swipe.CancelledSwipe += () => reports.Add(null);
        play.Wait(.1f);
    }

    [Theory]
    [InlineData(-20, 6, Direction.Left)]
    [InlineData(20, 6, Direction.Right)]
    [InlineData(3, 11, Direction.Right)]
    public void Drag_is_a_swipe_in_its_direction(int step, int frames, Direction direction)
    {
        Drag(step, frames);
        Assert.Equal([direction], reports);
    }

    [Fact]
    public void Short_movement_is_no_swipe()
    {
        Drag(step: 5, frames: 1);
        Assert.Equal([null], reports);
    }

    [Fact]
    public void Drag_that_stops_before_the_release_is_no_swipe()
    {
        Drag(step: 60, frames: 2, restFrames: 10);
        Assert.Equal([null], reports);
    }
}
