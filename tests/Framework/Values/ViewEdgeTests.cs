using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class ViewEdgeTests
{
    public ViewEdgeTests() => World.Start();

    [Fact]
    public void Positions_are_moved_to_the_edges_of_the_view_at_their_own_depth()
    {
        var camera = AddWideCamera();
        var target = new SceneObject(name: "Target").Transform;
        target.Position = new(3, 4, 5);

        Assert.Equal(new(-29, 4, 5), Utils.ScreenLeftPosition(camera, target), IsNear);
        Assert.Equal(new(31, 4, 5), Utils.ScreenRightPosition(camera, target), IsNear);
        Assert.Equal(new(3, 17, 5), Utils.ScreenTopPosition(camera, target), IsNear);
        Assert.Equal(new(3, -13, 5), Utils.ScreenBottomPosition(camera, target), IsNear);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void Edges_of_the_view_are_also_correct_for_a_rotated_camera(float margin)
    {
        Vector3 position = new(3, 4, 5);
        var camera = AddWideCamera();
        camera.Transform.EulerAngles = new(20, 10, 0);

        var left = camera.GetLeftEdge(position, margin);
        var top = camera.GetTopEdge(position, margin);

        Assert.Equal(position.Y, left.Y);
        Assert.Equal(position.Z, left.Z);
        Assert.Equal(position.X, top.X);
        Assert.Equal(0, camera.ToViewport(left + new Vector3(margin, 0, 0)).X, .0001f);
        Assert.Equal(1, camera.ToViewport(top - new Vector3(0, margin, 0)).Y, .0001f);
    }

    static Camera AddWideCamera()
    {
        var camera = new SceneObject(name: "Camera").Add<Camera>(camera =>
        {
            camera.FieldOfView = 90;
            camera.Aspect = 2;
        });
        camera.Transform.Position = new(1, 2, -10);
        return camera;
    }

    static bool IsNear(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 1e-4f;
}
