using Mobbi;
using Mobbi.VyxWater;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class WaterSoundsTests
{
    static readonly AnimatorController drops = new("Drops", new AnimatorLayer("All",
        AnimatorState.WhenTriggered("Splash", Clip.Once("Splash", .5f, static (_, _) => { })),
            AnimatorState.Else(Clip.Loop("Still", 1, static (_, _) => { }))))
    {
        Triggers = ["Splash"],
    };

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    static SceneObject CreateDrops()
    {
        var drops = new SceneObject("Drops", isActive: false);
        drops.Add<Animator>(static moves => moves.Controller = WaterSoundsTests.drops);
        return drops;
    }

    ProceduralWater AddPool(Action<ProceduralWater>? configure = null)
    {
        var water = new SceneObject("Water").Add(configure);
        play.Wait(2 * Time.FrameSeconds);
        return water;
    }

    static float HeightAt(ProceduralWater water, int k) => water.Surface[k].Y;

    [Theory]
    [InlineData(100.5f, 1, 10, 101, 20, 10)]
    [InlineData(100, .8f, 10, 125, 25, 10)]
    [InlineData(100, 1, 1.25f, 100, 2, 1)]
    [InlineData(100, 1, .1f, 100, 1, .5f)]
    public void Its_width_and_its_wave_fit_whole_segments(float width, float spacing, float wave, int segments, int waveSegments,
        float length)
    {
        var water = AddPool(water => (water.waterSize.X, water.widthSegSpacing, water.idleWaveLength) = (width, spacing, wave));
        Assert.Equal(segments, water.WidthSegments);
        Assert.Equal(waveSegments, water.WaveSegments);
        Assert.Equal(length, water.idleWaveLength);
        Assert.Equal(segments * spacing, water.waterSize.X, 1e-3f);
        play.Wait(1);
    }

    [Fact]
    public void A_splash_runs_to_both_sides_and_the_water_calms_down()
    {
        var water = AddPool(water =>
            (water.idleWaveHeight, water.damping, water.splashPrefab, water.splashPoolSize) = (0, .1f, CreateDrops(), 2));
        int middle = water.WidthSegments / 2;
        float edge = HeightAt(water, 0);
        float still = HeightAt(water, middle);
        water.Splash(default, new(0, -4));
        Assert.All(Scenes.FindAll<Animator>(), drops => Assert.Equal(Vector3.One, drops.Transform.LocalScale));
        play.Wait(.1f);
        Assert.True(HeightAt(water, middle) < still - .05f);
        float far = 0;
        for (int i = 0; i < 120; i++, play.Wait(Time.FrameSeconds)) far = MathF.Max(far, MathF.Abs(HeightAt(water, middle + 4) - still));
        Assert.True(far > .02f);
        play.Wait(10);
        Assert.Equal(still, HeightAt(water, middle), .02f);
        Assert.Equal(edge, HeightAt(water, 0));

        water.Splash(new(3, 0, 0), new(0, 40));
        Assert.Contains(Scenes.FindAll<Animator>(), drops => drops.Transform is { LocalScale.X: 3, Position.X: 3 });
        water.Splash(new(-400, 0, 0), new(0, 4));
    }

    [Fact]
    public void Unseen_it_stands_still()
    {
        var water = AddPool(water => water.waterSize = new(10, 4));
        float before = HeightAt(water, 5);
        play.Wait(.5f);
        Assert.NotEqual(before, HeightAt(water, 5));
        water.Transform.Position = new(0, 100, 0);
        play.Wait(2 * Time.FrameSeconds);
        before = HeightAt(water, 5);
        play.Wait(.5f);
        Assert.Equal(before, HeightAt(water, 5));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_touch_on_its_front_pushes_the_surface_down_there(float level)
    {
        var water = AddPool(water => water.idleWaveHeight = 0);
        water.Transform.Position = new(0, level, 0);
        var splash = CreateDrops();
        splash.Add<Splash>();
        var splashes = new SceneObject("Splashes").Add<SplashController>(it => it.splashPrefab = splash);
        var taps = water.Add<TapWaterSplasher>(taps => taps.proceduralWater = water);
        play.Wait(Time.FrameSeconds);
        taps.OnFacePointerDown(new() { Position = PixelAt(2, level - .1f) });
        Assert.Equal((2, level), (splashes.Splashes[0].Transform.Position.X, splashes.Splashes[0].Transform.Position.Y), (a, b) =>
            MathF.Abs(a.Item1 - b.Item1) < .01f && a.Item2 == b.Item2);
        float still = HeightAt(water, 52);
        play.Wait(.1f);
        Assert.True(HeightAt(water, 52) < still - .1f);
        // A flat camera never looks down on the surface.
        taps.OnSurfPointerDown(new() { Position = PixelAt(2) });
        Assert.False(splashes.Splashes[1].Object.IsActive);
    }

    [Fact]
    public void Splashes_are_used_in_turn_and_hide_themselves()
    {
        var splash = CreateDrops();
        splash.Add<Splash>();
        var splashes = new SceneObject("Splashes").Add<SplashController>(it => it.splashPrefab = splash);
        for (int i = 0; i < 6; i++) splashes.SplashAt(new(i, 0, 0), .5f);
        Assert.Equal([5, 1, 2, 3, 4], splashes.Splashes.Select(it => it.Transform.Position.X));
        play.Wait(.3f);
        Assert.All(splashes.Splashes, it => Assert.True(it.Object.IsActive));
        play.Wait(.4f);
        Assert.All(splashes.Splashes, it => Assert.False(it.Object.IsActive));
        splashes.DoSplash(default, 1);
        play.Wait(.3f);
        Assert.Single(splashes.Splashes, it => it.Object.IsActive);
    }

    [Theory]
    [InlineData(3.9f, 0, 0)]
    [InlineData(10, .5f, .25f)]
    [InlineData(90, 1, 1)]
    public void What_goes_through_the_surface_fast_enough_splashes(float speed, float down, float up)
    {
        var splash = CreateDrops();
        splash.Add<Splash>();
        var splashes = new SceneObject("Splashes").Add<SplashController>(it => it.splashPrefab = splash);
        var stone = new SceneObject("Stone") { Transform = { Position = new(1, .02f, 0) } };
        stone.Add<Splasher>();
        play.Wait(Time.FrameSeconds);
        for (int i = 0; i < 2; i++)
        {
            stone.Transform.Position += new Vector3(0, (i == 0 ? -speed : speed) * Time.FrameSeconds, 0);
            play.Wait(Time.FrameSeconds);
            Assert.Equal(i == 0 ? down : up, splashes.Splashes[i].Object.IsActive ? splashes.Splashes[i].Transform.LocalScale.X : 0, .01f);
        }
        if (down > 0) Assert.Equal(new(1, 0, 0), splashes.Splashes[0].Transform.Position, (a, b) => Vector3.Distance(a, b) < 1e-3f);
    }

    static SceneObject CreatePuff()
    {
        var puff = new SceneObject("Puff", isActive: false);
        var cotton = puff.AddChild("Cotton");
        var renderer = cotton.Add<ModelRenderer>();
        puff.Add<SteamParticle>(it => (it.particleTransform, it.particleRenderer) = (cotton.Transform, renderer));
        return puff;
    }

    [Fact]
    public void Steam_rises_from_what_faces_up_until_it_is_told_to_stop()
    {
        var pot = new SceneObject("Pot") { Transform = { Position = new(2, 0, 0) } };
        var steam = pot.Add<Steam>(steam => (steam.spawnMesh, steam.steamParticlePrefab) =
            (Model.Create(static mesh => mesh.AddBox(new(1, 1, 1), .1f)), CreatePuff()));
        play.Wait(Time.FrameSeconds);
        for (int i = 0; i < 50; i++) Assert.True(steam.GetRandomPointOnMeshWithNormalPointingUpIsh().Y > 0);
        steam.StartSteam();
        play.Wait(1.5f);
        Assert.InRange(Flying(), 7, 9);
        steam.StopSteam();
        play.Wait(1);
        Assert.InRange(Flying(), 1, 5);
        play.Wait(1);
        Assert.Equal(0, Flying());
        steam.Burst();
        play.Wait(.3f);
        Assert.InRange(Flying(), 6, 8);

        static int Flying() => Scenes.FindAll<SteamParticle>().Count(puff => puff.particleRenderer.IsEnabled);
    }

    [Fact]
    public void Steam_also_leaves_things_that_face_down_everywhere()
    {
        var lid = new SceneObject("Lid");
        Vertex[] down = [.. Enumerable.Range(0, 3).Select(i => new Vertex(new(i, 0, i * i), new(0, -1, .1f * i), Paint.Tinted))];
        var steam = lid.Add<Steam>(steam => (steam.spawnMesh, steam.steamParticlePrefab) =
            (Model.Create(_ => new Mesh(down, [0, 1, 2])), CreatePuff()));
        play.Wait(Time.FrameSeconds);
        Assert.Contains(down, vertex => vertex.Position == steam.GetRandomPointOnMeshWithNormalPointingUpIsh());
    }

    [Fact]
    public void Suds_rise_at_once_and_slow_down_softly()
    {
        var bubble = new SceneObject("Bubble", isActive: false);
        bubble.Add<SpriteRenderer>();
        var bath = new SceneObject("Bath");
        MobbiSudsEmitter[] columns =
            [.. Enumerable.Range(0, 2).Select(_ => bath.AddChild("Column").Add<MobbiSudsEmitter>(it => it.sudParticlePrefab = bubble))];
        var suds = bath.Add<MobbiSuds>(it => it.sudsEmitters = columns);
        suds.Init();
        suds.StartSuds(5, 1);
        suds.StartSuds(10, 1);
        play.Wait(2 * Time.FrameSeconds);
        Assert.Equal(1, columns[1].RaiseSpeed);
        Assert.Equal(.67f, columns[1].BobSpeed);
        play.Wait(.4f);
        Assert.InRange(columns[0].GetAllInChildren<SpriteRenderer>().Count(it => it.IsEnabled), 2, 5);
        suds.SetSudsRaisingSpeed(2);
        play.Wait(.1f);
        Assert.InRange(columns[0].RaiseSpeed, .5f, .99f);
        play.Wait(2);
        Assert.Equal(.2f, columns[0].RaiseSpeed, .01f);

        suds.StopSuds(disposeSuds: true);
        play.Wait(Time.FrameSeconds);
        Assert.Empty(bath.GetAllInChildren<SpriteRenderer>());
        using var log = new LogLines();
        suds.StartSuds(5, 1);
        play.Wait(2 * Time.FrameSeconds);
        Assert.Contains("No particles in MobbiSudsEmitter! Did you Init()?", log.Text);
    }

    [Fact]
    public void Blobs_fill_their_picture_from_the_start_and_join_at_its_edges()
    {
        var camera = new SceneObject("Eye").Add<Camera>(camera => (camera.OrthographicSize, camera.RenderTarget) = (2, new(64, 64)));
        new SceneObject("Shimmer").Add<Mobbi.PobblesBoat.WaterSurfaceEffect>(it => (it.renderTextureCamera, it.metaBallPrefab) =
            (camera, new("Blob", isActive: false)));
        play.Wait(Time.FrameSeconds);
        var blobs = camera.Transform.Children.Where(blob => blob.Object.IsActive).ToList();
        Assert.InRange(blobs.Count, 25, 50);
        Assert.All(blobs.Where(blob => MathF.Abs(blob.LocalPosition.X) is > 1 and < 2), blob =>
            Assert.Contains(blobs, other => MathF.Abs(MathF.Abs(other.LocalPosition.X - blob.LocalPosition.X) - 4) < 1e-4f));
        play.Wait(10);
        Assert.InRange(camera.Transform.Children.Count(blob => blob.Object.IsActive), 50, 100);
    }
}
