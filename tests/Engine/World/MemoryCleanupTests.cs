using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Toybox.Engine.Tests;

public sealed class MemoryCleanupTests
{
    static Mesh CreateMesh(int vertexCount, bool hasTextureCoordinates)
    {
        var vertices = Enumerable.Range(0, vertexCount).Select(i => new Vertex(new(i, vertexCount, 0), Vector3.UnitY, Paint.Tinted));
        var indices = Enumerable.Range(0, vertexCount * 3).Select(i => (uint)(i % vertexCount));
        var textureCoordinates = Enumerable.Repeat(new Vector2(vertexCount), vertexCount);
        return new([.. vertices], [.. indices], textureCoordinates: hasTextureCoordinates ? [.. textureCoordinates] : null);
    }

    static void CleanUp()
    {
        MemoryCleanup.CleanUp();
        MemoryCleanup.CompletionTask.Wait();
    }

    [Fact]
    public void Meshes_are_swapped_out_and_restored_without_changes()
    {
        var meshes = new List<Mesh>();
        for (int round = 0; round < 4; round++)
        {
            for (int i = 0; i < 20; i++) meshes.Add(CreateMesh(1 + (i * 37 + round * 11) % 90, hasTextureCoordinates: i % 3 == 0));

            CleanUp();
            Assert.All(meshes, static mesh => Assert.Null(mesh.LoadedData));
            Assert.All(meshes, AssertIsUnchanged);

            // Meshes that are garbage-collected leave gaps in the swap file, which the meshes of the next round fill.
            meshes.RemoveAll(mesh => mesh.TriangleCount % 2 == round % 2);
        }

        static void AssertIsUnchanged(Mesh mesh)
        {
            var expected = CreateMesh(mesh.TriangleCount, mesh.TextureCoordinates is not null);
            Assert.Equal(expected.Vertices, mesh.Vertices);
            Assert.Equal(expected.Indices, mesh.Indices);
            Assert.Equal(expected.TextureCoordinates, mesh.TextureCoordinates);
        }
    }

    [Fact]
    public void Textures_release_their_pixels_unless_they_were_changed()
    {
        Texture unchanged = Texture.FromDrawing(width: 4, height: 4, static canvas => canvas.Clear(SKColors.Red));
        Texture changed = Texture.FromDrawing(width: 4, height: 4, static canvas => canvas.Clear(SKColors.Red));
        var fromPixels = Texture.FromPixels(width: 1, height: 1, [0, 255, 0, 255]);
        changed.Crop(0, 0, width: 2, height: 2).DrawOnto(static canvas => canvas.Clear(SKColors.Blue));
        var pixels = PixelsOf(unchanged);
        CleanUp();

        Assert.False(pixels.IsAlive);
        Assert.Equal(new RgbaColour(1, 0, 0), unchanged.GetPixel(0, 0));
        Assert.Equal(new RgbaColour(0, 0, 1), changed.GetPixel(0, 0));
        Assert.Equal(new RgbaColour(0, 1, 0), fromPixels.GetPixel(0, 0));
    }

    [Fact]
    public void Full_cache_discards_the_least_recently_used_item()
    {
        var cache = new Cache<int, object>(capacity: 10);
        object recentlyUsed = Get(0);
        object discarded = Get(1);
        for (int key = 2; key < 50; key++)
        {
            Get(key);
            Assert.Same(recentlyUsed, Get(0));
        }
        Assert.NotSame(discarded, Get(1));

        object Get(int key) => cache.GetOrCreate(key, static _ => new());
    }

    [Fact]
    public void Unloaded_scene_is_garbage_collected()
    {
        var scene = PlayAndLeaveScene();
        GC.Collect();
        Assert.False(scene.IsAlive);
    }

    sealed class Playground : Scene
    {
        protected override void Build()
        {
            Add("Camera", new(0, 0, -10)).Add<Camera>();
            Add<UiRoot>();
            var ball = Add("Ball");
            ball.Add<SphereCollider>();
            ball.Add<PhysicsBody>();
            ball.Add<TouchListener>();
        }
    }

    sealed class TouchListener : Component, IPointerDown
    {
        public void OnPointerDown(PointerEvent pointer) { }
    }

    sealed class EmptyScene : Scene
    {
        protected override void Build() { }
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference PlayAndLeaveScene()
    {
        var play = PlaySession.Open<Playground>().Tap("Ball").Wait(.5f);
        var scene = new WeakReference(Scenes.Active);
        Scenes.Open(new EmptyScene());
        play.Wait(.5f);
        return scene;
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference PixelsOf(Texture texture) => new(texture.Bitmap);
}
