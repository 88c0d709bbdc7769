namespace Toybox.Framework.Tests;

public sealed class WaterTextureTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void Water_texture_is_filled_from_the_start_and_repeats_without_seams()
    {
        var camera = new SceneObject(name: "Eye").Add<Camera>(camera =>
        {
            camera.OrthographicSize = 2;
            camera.RenderTarget = new(width: 64, height: 64);
        });
        var blob = new SceneObject(name: "Blob", isActive: false);
        new SceneObject(name: "Shimmer").Add<Mobbi.PobblesBoat.WaterSurfaceEffect>(effect =>
        {
            effect.renderTextureCamera = camera;
            effect.metaBallPrefab = blob;
        });
        play.Wait(Time.FrameSeconds);
        var blobs = camera.Transform.Children.Where(blob => blob.Object.IsActive).ToList();
        Assert.InRange(blobs.Count, 25, 50);
        // Each blob close to an edge has a copy at the opposite edge, which is four units away.
        Assert.All(blobs.Where(blob => MathF.Abs(blob.LocalPosition.X) is > 1 and < 2), blob =>
            Assert.Contains(blobs, other => MathF.Abs(MathF.Abs(other.LocalPosition.X - blob.LocalPosition.X) - 4) < 1e-4f));

        play.Wait(10);
        Assert.InRange(camera.Transform.Children.Count(blob => blob.Object.IsActive), 50, 100);
    }
}
