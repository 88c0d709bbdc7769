using static Mobbi.TrainSetGo.Tests.RailwayTestScene;
using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the camera that follows the train: its distance, its shake and its jump when the world wraps around.</summary>
public class RideCameraTests
{
    [Theory]
    [InlineData(-1, 100)]
    [InlineData(0, 0)]
    [InlineData(100, 0)]
    [InlineData(101, -100)]
    public void An_object_that_wraps_to_the_other_side_of_the_world_takes_the_camera_along(float x, float shift)
    {
        var play = OpenAt(OpenSection);
        var loop = WarpingLoopController.Instance;
        var camera = Camera.Main!.Transform;
        float previousX = camera.Position.X;
        loop.boundingRect = new(50, 0, 100, 10);
        loop.triggerTransform = new SceneObject(name: "Balloon").AddChild("Basket", new(50 + x, 0, 0)).Transform;
        World.Step();

        Assert.Equal(previousX + shift, camera.Position.X, .01f);
    }

    [Theory]
    [InlineData(1024, 768, 36)]
    [InlineData(1440, 720, 28)]
    public void The_camera_keeps_more_distance_in_narrow_windows(int width, int height, float distance)
    {
        var play = OpenAt(Railway.StationStopSection);
        Screen.Resize(width, height);
        play.Wait(4);

        Assert.Equal(distance, Vector3.Distance(CameraPosition, MainScene.cameraFocusPoint!.Transform.Position), .05f);
    }

    [Fact]
    public void The_camera_comes_to_rest_after_a_shake()
    {
        var play = OpenAt(Railway.StationStopSection).Wait(4);
        var restPosition = CameraPosition;
        DynamicCamera.Instance!.Shake(magnitude: 1, settleDuration: 5);
        play.Wait(.2f);
        Assert.True(Vector3.Distance(restPosition, CameraPosition) > .01f);

        DynamicCamera.Instance.Shake(magnitude: 1, settleDuration: .5f);
        play.Wait(.6f);
        Assert.True(Vector3.Distance(restPosition, CameraPosition) < .01f);
    }

    static Vector3 CameraPosition => DynamicCamera.Instance!.Transform.Position;
}
