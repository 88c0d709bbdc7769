using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>
/// Tests for the camera in sub-scenes. They run with each type of <see cref="Landscape"/>, because the cameras work differently.
/// </summary>
public abstract class SubSceneCameraTests(Landscape landscape) : FarmTestBase(landscape)
{
    public sealed class InSeparateLandscapes() : SubSceneCameraTests(Landscape.Separate);

    public sealed class InSharedLandscape() : SubSceneCameraTests(Landscape.Shared);

    [Fact]
    public void Camera_follows_an_object_within_limits()
    {
        var defaultPosition = CameraPosition;
        var camera = CurrentSession.Camera;
        var boat = new SceneObject(name: "Boat", CurrentSession.Transform).Transform;
        camera.Follow(boat, within: new(camera.DefaultPose.Position.Add(y: -4), camera.DefaultPose.Position.Add(y: 20)));
        boat.LocalPosition = new(5, -9, 0);
        play.Wait(3);

        AssertNear(defaultPosition.Add(y: -4), CameraPosition);
    }

    [Fact]
    public void Camera_is_reset_when_the_next_sub_scene_is_entered()
    {
        var defaultPosition = CameraPosition;
        LeaveDuringCameraMovement();

        Assert.Equal(1, Transitions.CurrentTransitionIndex);
        Assert.Null(Camera.Main!.Overlay);
        AssertNear(defaultPosition, CameraPosition);
    }

    [Fact]
    public void Camera_movement_is_restored_when_the_player_returns()
    {
        var defaultPosition = CameraPosition;
        var camera = CurrentSession.Camera;
        LeaveDuringCameraMovement();

        CurrentSession.GoToNeighbour(direction: -1);
        WaitForTransition();
        CameraEffects.Instance!.SetCameraOffset(default, duration: 0);
        AssertNear(defaultPosition.Add(x: 6), CameraPosition);

        camera.ReturnToDefault(seconds: 1);
        play.Wait(1.2f);
        AssertNear(defaultPosition, CameraPosition);
    }

    /// <summary>Starts moving the camera 6 units to the right, and goes to the next sub-scene before it arrives.</summary>
    void LeaveDuringCameraMovement()
    {
        var camera = CurrentSession.Camera;
        camera.MoveTo(camera.DefaultPose.Moved(x: 6), seconds: 2, pullBackDistance: 1.4f);
        CameraEffects.Instance!.SetCameraOffset(new(0, 3, 0), duration: 2);
        Camera.Main!.Overlay = new(OverlayShaders.Splats);
        play.Wait(.5f).Tap("Right arrow").Wait(4);
    }
}
