using static Toybox.Engine.Tests.TestColours;

namespace Toybox.Engine.Tests;

public sealed class UiDepthTests
{
    [Fact]
    public void Ui_images_in_one_plane_are_sorted_even_far_from_the_origin()
    {
        using var graphics = new OffscreenGraphics();
        var camera = new SceneObject(name: "Eye").Add<Camera>();
        camera.RenderTarget = new(width: 320, height: 180);
        var root = new SceneObject(name: "Shelf").Add<UiRoot>(root =>
        {
            root.Camera = camera;
            root.PlaneDistance = 17;
        });
        root.Rect.AddChild("Board", new(301, 173)).Add<UiImage>().Colour = Red;
        root.Rect.AddChild("Slot", new(205, 87), new(7, 3)).Add<UiImage>().Colour = Blue;

        // Far from the origin, rounding errors give each image a slightly different depth.
        for (int i = 1; i <= 6; i++)
        {
            camera.Transform.SetPose(new(324.3f * i, 8.1f, -16.6f), Angle.Euler(10, 7 * i, 0));
            World.Step();
            graphics.Renderer.Render();

            var texture = camera.RenderTarget.CopyToTexture();
            AssertNear(Red, texture.GetPixel(160, 20));
            Assert.All(Enumerable.Range(0, 60), step => AssertNear(Blue, texture.GetPixel(70 + 3 * step, 60 + step)));
        }
    }
}
