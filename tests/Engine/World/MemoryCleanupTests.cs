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
    public void Meshes_that_are_still_held_leave_memory_and_come_back_the_same()
    {
        var held = new List<Mesh>();
        // Those that go leave gaps in the file, which later ones fill.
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
    public void Pictures_give_up_their_pixels_unless_somebody_has_painted_on_them()
    {
        Texture drawn = Texture.FromDrawing(4, 4, canvas => canvas.Clear(SKColors.Red));
        Texture painted = Texture.FromDrawing(4, 4, canvas => canvas.Clear(SKColors.Red));
        var written = Texture.FromPixels(1, 1, [0, 255, 0, 255]);
        painted.Crop(0, 0, 2, 2).DrawOnto(canvas => canvas.Clear(SKColors.Blue));
        var pixels = PixelsOf(drawn);
        CleanUp();
        Assert.False(pixels.IsAlive);
        Assert.Equal([new(1, 0, 0), new(0, 0, 1), new RgbaColour(0, 1, 0)],
            new[] { drawn, painted, written }.Select(texture => texture.GetPixel(0, 0)));
    }

    [Fact]
    public void A_full_cache_keeps_what_was_asked_for_last()
    {
        var cache = new Cache<int, object>(room: 10);
        object dear = Ask(0);
        object forgotten = Ask(1);
        for (int key = 2; key < 50; key++)
        {
            Ask(key);
            Assert.Same(dear, Ask(0));
        }
        Assert.NotSame(forgotten, Ask(1));

        object Ask(int key) => cache.GetOrCreate(key, static _ => new());
    }

    [Fact]
    public void Nothing_holds_on_to_a_scene_in_which_things_fell_and_were_touched()
    {
        var left = PlayAndLeave();
        GC.Collect();
        Assert.False(left.IsAlive);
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
            ball.Add<Toucher>();
        }
    }

    sealed class Toucher : Component, IPointerDown
    {
        public void OnPointerDown(PointerEvent pointer) { }
    }

    sealed class Elsewhere : Scene
    {
        protected override void Build() { }
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference PlayAndLeave()
    {
        var play = PlaySession.Open<Playground>().Tap("Ball").Wait(.5f);
        var left = new WeakReference(Scenes.Active);
        Scenes.Open(new Elsewhere());
        play.Wait(.5f);
        return left;
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference PixelsOf(Texture texture) => new(texture.Bitmap);
}
