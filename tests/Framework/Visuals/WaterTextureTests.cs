using Mobbi.PobblesBoat;

namespace Toybox.Framework.Tests;

public sealed class WaterTextureTests
{
    const float TextureWidth = 4;

    // Width of the area along each edge of the texture in which a blob is repeated at the opposite edge.
    const float EdgeWidth = 1;

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly Camera camera;

    public WaterTextureTests()
    {
        camera = new SceneObject(name: "Eye").Add<Camera>(camera =>
        {
            camera.OrthographicSize = TextureWidth / 2;
            camera.RenderTarget = new(width: 64, height: 64);
        });
        var blob = new SceneObject(name: "Blob", isActive: false);
        new SceneObject(name: "Shimmer").Add<WaterSurfaceEffect>(effect =>
        {
            effect.renderTextureCamera = camera;
            effect.metaBallPrefab = blob;
        });
        play.Wait(Time.FrameSeconds);
    }

    // Horizontal positions of the visible blobs. The middle of the texture is at 0.
    List<float> BlobPositions => [.. camera.Transform.Children.Where(blob => blob.Object.IsActive).Select(blob => blob.LocalPosition.X)];

    [Fact]
    public void Water_texture_is_filled_from_the_start()
    {
        Assert.InRange(BlobPositions.Count, 25, 50);

        play.Wait(10);
        Assert.InRange(BlobPositions.Count, 50, 100);
    }

    [Fact]
    public void Each_blob_at_an_edge_has_a_copy_at_the_opposite_edge()
    {
        var blobsAtLeftEdge = BlobPositions.Where(static x => x is > -TextureWidth / 2 and < -TextureWidth / 2 + EdgeWidth).ToList();
        var blobsAtRightEdge = BlobPositions.Where(static x => x is > TextureWidth / 2 - EdgeWidth and < TextureWidth / 2).ToList();

        Assert.NotEmpty(blobsAtLeftEdge);
        Assert.NotEmpty(blobsAtRightEdge);
        Assert.All(blobsAtLeftEdge, x => AssertHasBlobAt(x + TextureWidth));
        Assert.All(blobsAtRightEdge, x => AssertHasBlobAt(x - TextureWidth));
    }

    void AssertHasBlobAt(float expected) => Assert.Contains(BlobPositions, x => MathF.Abs(x - expected) < 1e-4f);
}
