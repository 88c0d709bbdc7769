using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>
/// Tests for swipes while the camera is moving. They run with each type of <see cref="Landscape"/>, because the cameras work differently.
/// </summary>
public abstract class CameraSwipeTests(Landscape landscape) : FarmTestBase(landscape)
{
    public sealed class InSeparateLandscapes() : CameraSwipeTests(Landscape.Separate);

    public sealed class InSharedLandscape() : CameraSwipeTests(Landscape.Shared);

    [Fact]
    public void Resting_finger_does_not_swipe_while_the_camera_moves()
    {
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
