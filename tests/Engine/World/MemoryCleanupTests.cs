using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Toybox.Engine.Tests;

public sealed class MemoryCleanupTests
{
    static Mesh CreateMesh(int count, bool hasSpots) => new(
        [.. Enumerable.Range(0, count).Select(i => new Vertex(new(i, count, 0), Vector3.UnitY, Paint.Tinted))],
        [.. Enumerable.Range(0, count * 3).Select(i => (uint)(i % count))],
        spots: hasSpots ? [.. Enumerable.Repeat(new Vector2(count), count)] : null);

    static void CleanUp()
    {
        MemoryCleanup.CleanUp();
        MemoryCleanup.CompletionTask.Wait();
    }

    [Fact]
    public void Meshes_are_swapped_out_and_restored_without_changes()
    {
        var held = new List<Mesh>();
        // Meshes that are collected leave gaps in the swap file, which later ones fill.
        for (int round = 0; round < 4; round++)
        {
            for (int i = 0; i < 20; i++) held.Add(CreateMesh(1 + (i * 37 + round * 11) % 90, hasSpots: i % 3 == 0));
            CleanUp();
            Assert.All(held, mesh => Assert.Null(mesh.LoadedData));
            Assert.All(held, mesh =>
            {
                var fresh = CreateMesh(mesh.TriangleCount, mesh.TextureCoordinates is not null);
                Assert.Equal(fresh.Vertices, mesh.Vertices);
                Assert.Equal(fresh.Indices, mesh.Indices);
                Assert.Equal(fresh.TextureCoordinates, mesh.TextureCoordinates);
            });
            held.RemoveAll(mesh => mesh.TriangleCount % 2 == round % 2);
        }
    }

    [Fact]
    public void Textures_release_their_pixels_unless_they_were_changed()
    {
        Texture unchanged = Texture.FromDrawing(4, 4, static canvas => canvas.Clear(SKColors.Red));
        Texture changed = Texture.FromDrawing(4, 4, static canvas => canvas.Clear(SKColors.Red));
        var fromPixels = Texture.FromPixels(1, 1, [0, 255, 0, 255]);
        changed.Crop(0, 0, 2, 2).DrawOnto(static canvas => canvas.Clear(SKColors.Blue));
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
        var cache = new Cache<int, object>(room: 10);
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
        var scene = PlayAndLeave();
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
    static WeakReference PlayAndLeave()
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
