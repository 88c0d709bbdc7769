namespace Toybox.Engine.Tests;

/// <summary>Tests for a user interface that is attached to a camera, 20 units in front of it.</summary>
public sealed class UiCameraTests
{
    readonly UiRect screen = UiScreen.Open();
    readonly Camera camera;

    public UiCameraTests()
    {
        camera = new SceneObject(name: "Camera").Add<Camera>();
        camera.Transform.SetPose(new(3, 4, -20), Angle.Euler(10, 30, 0));
        var root = screen.Root!;
        root.ReferenceSize = new(1600, 900);
        root.Camera = camera;
        root.PlaneDistance = 20;
        World.Step();
    }

    [Fact]
    public void Ui_in_front_of_a_camera_fills_its_view()
    {
        var corners = new Vector3[4];
        screen.GetCorners(corners);

        var upperRight = camera.ToScreen(corners[2]);

        VectorAssert.Near(new(1600, 900), screen.Size);
        VectorAssert.Near(new(1280, 720), new(upperRight.X, upperRight.Y));
        Assert.Equal(20, upperRight.Z, .001f);
    }

    [Fact]
    public void Ui_in_front_of_a_camera_converts_pixels_to_local_positions()
    {
        var rect = screen.AddChild("Rect", new(160, 90), default, Vector2.Zero);
        Assert.True(rect.Contains(new(127, 71)));
        Assert.False(rect.Contains(new(129, 71)));
        VectorAssert.Near(new(80, 45), rect.PixelToLocal(new(64, 36))!.Value);

        camera.Transform.Rotate(y: 5);
        World.Step();
        Assert.True(rect.Contains(new(127, 71)));
    }
}
