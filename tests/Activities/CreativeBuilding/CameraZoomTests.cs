namespace Mobbi.CreativeBuilding.Tests;

/// <summary>Tests for the camera in building scenes, which zooms out to keep the whole building in view.</summary>
public sealed class CameraZoomTests
{
    // Duration of one zoom step of the camera, in seconds.
    const float ZoomSeconds = 3.1f;

    static readonly Vector3 farthestPosition = new(0, 3, -14);
    static readonly Vector3 oneStepCloser = new(0, 2.2f, -9.8f);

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
    public void The_camera_moves_back_in_steps_up_to_its_maximum_distance_for_bricks_off_the_screen()
    {
        AddBuilding().AnchoredKiroBricks.AddRange([CreateBrick(0, 0), CreateBrick(0, 1)]);
        var zoom = AddZoomController();

        foreach (var position in (Vector3[])[new(0, 1.4f, -5), new(0, 2.2f, -9.2f), farthestPosition, farthestPosition])
        {
            MoveBack(zoom);
            AssertIsAt(position, zoom);
        }
    }

    [Fact]
    public void The_camera_moves_forward_by_one_step_after_a_while_if_there_is_room()
    {
        AddBuilding().AnchoredKiroBricks.AddRange([CreateBrick(0, 0), CreateBrick(0, 1)]);
        var zoom = AddZoomController();
        for (int step = 0; step < 4; step++) MoveBack(zoom);

        play.Wait(3);
        AssertIsAt(farthestPosition, zoom);

        play.Wait(4);
        AssertIsAt(oneStepCloser, zoom);
    }

    [Fact]
    public void The_camera_does_not_move_forward_if_the_building_is_too_wide()
    {
        var building = AddBuilding();
        building.AnchoredKiroBricks.AddRange([CreateBrick(0, 0), CreateBrick(0, 1)]);
        var zoom = AddZoomController();
        for (int step = 0; step < 4; step++) MoveBack(zoom);
        play.Wait(7);

        building.AnchoredKiroBricks.Add(CreateBrick(99, 0));
        zoom.CheckAllBlocksPosition();
        play.Wait(ZoomSeconds);

        AssertIsAt(oneStepCloser, zoom);
    }

    // Zooms out by one step, as the camera does for a brick far to the left.
    void MoveBack(CameraZoomController zoom)
    {
        zoom.CheckCameraZoomOut(new(-99, 0, 0));
        play.Wait(ZoomSeconds);
    }

    static void AssertIsAt(Vector3 position, CameraZoomController zoom) =>
        Assert.Equal(0, Vector3.Distance(position, zoom.Transform.LocalPosition), 1e-4f);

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
