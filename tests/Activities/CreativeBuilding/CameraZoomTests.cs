using Mobbi;
using Mobbi.CreativeBuilding;

namespace Toybox.Activities.Tests;

/// <summary>Tests for the camera of the building scenes, which moves back to show the whole building.</summary>
public sealed class CameraZoomTests
{
    // Duration in which the camera completes a step.
    const float ZoomSeconds = 3.1f;

    readonly PlaySession play = PlaySession.Open<TestScene>();

    [Fact]
    public void The_camera_stays_where_it_is_for_a_brick_inside_the_limit()
    {
        const float BoundsAllowance = .5f, LeftMargin = 1.7f;
        AddBuilding().AnchoredKiroBricks.AddRange([CreateBrick(0, 0), CreateBrick(0, 1)]);
        var zoom = AddZoomController();
        float limit = zoom.ScreenLeftBounds.X - BoundsAllowance + LeftMargin;

        zoom.CheckCameraZoomOut(new(limit + .01f, 0, 0));
        play.Wait(ZoomSeconds);

        Assert.Equal(new(0, .6f, -.8f), zoom.Transform.LocalPosition);
    }

    [Fact]
    public void The_camera_moves_back_for_a_brick_off_the_screen_and_forward_when_there_is_room()
    {
        var building = AddBuilding();
        building.AnchoredKiroBricks.AddRange([CreateBrick(0, 0), CreateBrick(0, 1)]);
        var zoom = AddZoomController();

        // The camera moves back in steps until it reaches its maximum distance.
        Vector3 farLeft = new(-99, 0, 0);
        foreach (var (y, z) in new[] { (1.4f, -5f), (2.2f, -9.2f), (3f, -14f), (3f, -14f) })
        {
            zoom.CheckCameraZoomOut(farLeft);
            play.Wait(ZoomSeconds);
            AssertCameraAt(y, z);
        }

        // After a while, the camera moves forward by one step.
        play.Wait(3);
        AssertCameraAt(y: 3, z: -14);
        play.Wait(4);
        AssertCameraAt(y: 2.2f, z: -9.8f);

        building.AnchoredKiroBricks.Add(CreateBrick(99, 0));
        zoom.CheckAllBlocksPosition();
        play.Wait(ZoomSeconds);
        AssertCameraAt(y: 2.2f, z: -9.8f);

        void AssertCameraAt(float y, float z) =>
            Assert.Equal(0, Vector3.Distance(new(0, y, z), zoom.Transform.LocalPosition), 1e-4f);
    }

    [Fact]
    public void The_camera_moves_back_when_a_narrower_window_cuts_off_the_building()
    {
        Screen.Resize(width: 1680, height: 720);
        var building = AddBuilding();
        var zoom = AddZoomController();
        building.AnchoredKiroBricks.AddRange([CreateBrick(0, 0), CreateBrick(zoom.ScreenLeftBounds.X + 2, 0)]);
        zoom.CheckCameraZoomOut(building.AnchoredKiroBricks[1].Transform.Position);
        play.Wait(ZoomSeconds);
        Assert.Equal(-.8f, zoom.Transform.LocalPosition.Z);

        Screen.Resize(width: 960, height: 720);
        play.Wait(3.2f);
        Assert.True(zoom.Transform.LocalPosition.Z < -4);
    }

    static BrickBuilding AddBuilding() => new SceneObject(name: "Building").Add<BrickBuilding>();

    static KiroBrick CreateBrick(float x, float y)
    {
        var sceneObject = new SceneObject(name: "Brick");
        sceneObject.Transform.Position = new(x, y, 0);
        return sceneObject.Add<KiroBrick>();
    }

    CameraZoomController AddZoomController()
    {
        var zoom = new SceneObject(name: "Rig").Add<CameraZoomController>();
        play.Wait(Time.FrameSeconds);
        return zoom;
    }

    sealed class TestScene : Scene
    {
        protected override void Build() => Add<Camera>(new(0, 3, -20), name: "Camera").IsMain = true;
    }
}
