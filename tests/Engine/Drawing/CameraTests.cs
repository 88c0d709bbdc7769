namespace Toybox.Engine.Tests;

public sealed class CameraTests
{
    readonly Camera camera = new VisibilityScene().Camera;

    // At the origin, the view extends 10.2 units to each side, and 5.7 units up and down.
    [Fact]
    public void Point_near_the_edge_is_in_view() => Assert.True(camera.IsInView(new(10, 5, 0), margin: 0));

    [Fact]
    public void Point_in_the_margin_is_not_in_view() => Assert.False(camera.IsInView(new(-10, 0, 0), margin: .5f));

    [Theory]
    [InlineData(0, 6, 0)]
    [InlineData(0, 0, -30)]
    public void Point_above_or_behind_the_camera_is_not_in_view(float x, float y, float z) =>
        Assert.False(camera.IsInView(new(x, y, z), margin: 0));

    [Fact]
    public void Screen_and_world_positions_are_converted_for_a_partial_viewport()
    {
        camera.Viewport = new(.5f, 0, .5f, .5f);
        var position = new Vector3(1.5f, -.7f, 3);
        var pixel = camera.ToScreen(position);
        Assert.InRange(pixel.X, Screen.Width / 2f, Screen.Width);
        AssertNear(position, camera.FromScreen(pixel));

        float distance = Vector3.Distance(position, camera.Transform.Position);
        AssertNear(position, camera.RayThrough(new(pixel.X, pixel.Y)).PointAt(distance));

        static void AssertNear(Vector3 expected, Vector3 actual) => Assert.Equal(0, Vector3.Distance(expected, actual), 1e-3f);
    }
}
