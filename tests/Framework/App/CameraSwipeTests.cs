using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class CameraSwipeTests : FarmTestBase
{
    [Theory]
    [InlineData(Landscape.Separate)]
    [InlineData(Landscape.Shared)]
    public void Resting_finger_does_not_swipe_while_the_camera_moves(Landscape landscape)
    {
        Open(landscape);
        var defaultPosition = CameraPosition;
        Pointers.Press(0, new(Screen.Width / 2, 500));
        CurrentSession.Camera.MoveTo(CurrentSession.Camera.DefaultPose.Moved(x: 12), seconds: 1);
        play.Wait(.6f);
        Pointers.Release(0);
        play.Wait(1);
        WaitForTransition();

        Assert.Equal(0, Transitions.CurrentTransitionIndex);
        AssertNear(defaultPosition.Add(x: 12), CameraPosition);
    }
}
