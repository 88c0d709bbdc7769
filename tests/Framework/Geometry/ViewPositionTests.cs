using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>
/// Tests for positions on the canvas and at the edges of the camera's view. At a distance of 10 units, the view of the test camera extends
/// 20 units to either side.
/// </summary>
public sealed class ViewPositionTests
{
    static readonly Vector3 position = new(1, 3, 10);

    readonly Camera camera;

    public ViewPositionTests()
    {
        World.Start();
        camera = new SceneObject(name: "Camera").Add<Camera>(static camera =>
        {
            camera.FieldOfView = 90;
            camera.Aspect = 2;
        });
    }

    [Fact]
    public void World_position_is_converted_to_the_canvas()
    {
        var canvas = new SceneObject(name: "Canvas").Add<UiRoot>(static root => root.ReferenceSize = new(1024, 768));

        var canvasPosition = GeometryClasses.WorldToCanvasPosition(new(0, 5, 10), canvas, camera);

        Assert.True(Vector2.Distance(new(768, 576), canvasPosition) < .01f, $"{canvasPosition}");
    }

    [Fact]
    public void World_position_is_moved_to_the_edges_of_the_view()
    {
        AssertNear(position with { X = 20 }, GeometryClasses.ScreenRightPosition(position, camera));
        AssertNear(position with { X = -20 }, GeometryClasses.ScreenLeftPosition(position, camera));
    }

    [Fact]
    public void Slide_offset_of_the_scene_does_not_move_the_edges()
    {
        camera.Object.Scene.SlideOffset = .5f;

        AssertNear(position with { X = 20 }, GeometryClasses.ScreenRightPosition(position, camera));
        AssertNear(position with { X = -20 }, GeometryClasses.ScreenLeftPosition(position, camera));
    }

    [Fact]
    public void Edge_moves_with_the_rotation_of_the_camera()
    {
        float halfFieldOfView = float.RadiansToDegrees(MathF.Atan(2));
        const float LeftEdgeAngle = 45;

        camera.Transform.EulerAngles = new(0, halfFieldOfView - LeftEdgeAngle, 0);

        // At this angle, the edge is as far to the left as the position is in front of the camera.
        AssertNear(position with { X = -position.Z }, GeometryClasses.ScreenLeftPosition(position, camera));
    }

    static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < .001f, $"{actual} is not {expected}");
}
