using Mobbi;
using Mobbi.VyxWater;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class WaterSoundsTests
{
    static readonly AnimatorController dropsController = new("Drops", new AnimatorLayer("All",
        AnimatorState.WhenTriggered("Splash", Clip.Once("Splash", seconds: .5f, static (_, _) => { })),
        AnimatorState.Else(Clip.Loop("Still", seconds: 1, static (_, _) => { }))))
    {
        Triggers = ["Splash"],
    };

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    static SceneObject CreateDrops()
    {
        var drops = new SceneObject(name: "Drops", isActive: false);
        drops.Add<Animator>(static animator => animator.Controller = dropsController);
        return drops;
    }

    ProceduralWater AddPool(Action<ProceduralWater>? configure = null)
    {
        var water = new SceneObject(name: "Water").Add(configure);
        play.Wait(2 * Time.FrameSeconds);
        return water;
    }

    /// <summary>Returns the height of the water surface at a horizontal position, in the coordinates of the water.</summary>
    static float GetHeightAt(ProceduralWater water, float x) =>
        water.Surface.Take(water.WidthSegments + 1).MinBy(vertex => MathF.Abs(vertex.X - x)).Y;

    static SplashController AddSplashController()
    {
        var splash = CreateDrops();
        splash.Add<Splash>();
        return new SceneObject(name: "Splashes").Add<SplashController>(controller => controller.splashPrefab = splash);
    }

    [Theory]
    [InlineData(100.5f, 1, 10, 101, 20, 10)]
    [InlineData(100, .8f, 10, 125, 25, 10)]
    [InlineData(100, 1, 1.25f, 100, 2, 1)]
    [InlineData(100, 1, .1f, 100, 1, .5f)]
    public void Width_and_wave_length_are_rounded_to_whole_segments(float width, float spacing, float waveLength, int segments,
        int waveSegments, float expectedWaveLength)
    {
        var water = AddPool(water =>
        {
            water.waterSize.X = width;
            water.widthSegSpacing = spacing;
            water.idleWaveLength = waveLength;
        });

        Assert.Equal(segments, water.WidthSegments);
        Assert.Equal(waveSegments, water.WaveSegments);
        Assert.Equal(expectedWaveLength, water.idleWaveLength);
        Assert.Equal(segments * spacing, water.waterSize.X, 1e-3f);

        play.Wait(1);
    }

    /// <summary>Adds a pool with a calm surface. Splashes in it throw up droplets.</summary>
    ProceduralWater AddStillPool() => AddPool(static water =>
    {
        water.idleWaveHeight = 0;
        water.damping = .1f;
        water.splashPrefab = CreateDrops();
        water.splashPoolSize = 2;
    });

    [Fact]
    public void Splash_spreads_to_both_sides()
    {
        var water = AddStillPool();
        float restHeight = GetHeightAt(water, x: 0);

        water.Splash(default, new(0, -4));
        play.Wait(.1f);
        Assert.True(GetHeightAt(water, x: 0) < restHeight - .05f);

        float maxDeviationLeft = 0;
        float maxDeviationRight = 0;
        for (int i = 0; i < 120; i++)
        {
            maxDeviationLeft = MathF.Max(maxDeviationLeft, MathF.Abs(GetHeightAt(water, x: -4) - restHeight));
            maxDeviationRight = MathF.Max(maxDeviationRight, MathF.Abs(GetHeightAt(water, x: 4) - restHeight));
            play.Wait(Time.FrameSeconds);
        }
        // The splash pushes down its own point of the surface and the next one on the right.
        Assert.True(maxDeviationLeft > .01f);
        Assert.True(maxDeviationRight > .02f);
    }

    [Fact]
    public void Water_calms_down_after_a_splash()
    {
        var water = AddStillPool();
        float edgeX = -water.waterSize.X / 2;
        float edgeHeight = GetHeightAt(water, edgeX);
        float restHeight = GetHeightAt(water, x: 0);

        water.Splash(default, new(0, -4));
        play.Wait(12);

        Assert.Equal(restHeight, GetHeightAt(water, x: 0), .02f);
        Assert.Equal(edgeHeight, GetHeightAt(water, edgeX));
    }

    [Fact]
    public void Fast_splash_makes_larger_drops()
    {
        var water = AddStillPool();

        water.Splash(default, new(0, -4));
        Assert.All(Scenes.FindAll<Animator>(), drops => Assert.Equal(Vector3.One, drops.Transform.LocalScale));

        water.Splash(new(3, 0, 0), new(0, 40));
        Assert.Contains(Scenes.FindAll<Animator>(), drops => drops.Transform is { LocalScale.X: 3, Position.X: 3 });
    }

    [Fact]
    public void Splash_outside_the_water_is_ignored()
    {
        var water = AddStillPool();
        var oldSurface = water.Surface.ToArray();
        water.Splash(new(-400, 0, 0), new(0, 4));
        play.Wait(.1f);
        Assert.Equal(oldSurface, water.Surface.ToArray());
    }

    [Fact]
    public void Water_outside_the_view_does_not_move()
    {
        var water = AddPool(water => water.waterSize = new(10, 4));
        float oldHeight = GetHeightAt(water, x: 0);

        play.Wait(.5f);
        Assert.NotEqual(oldHeight, GetHeightAt(water, x: 0));

        water.Transform.Position = new(0, 100, 0);
        play.Wait(2 * Time.FrameSeconds);
        oldHeight = GetHeightAt(water, x: 0);
        play.Wait(.5f);
        Assert.Equal(oldHeight, GetHeightAt(water, x: 0));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Touch_on_the_front_of_the_water_pushes_the_surface_down_there(float level)
    {
        var water = AddPool(water => water.idleWaveHeight = 0);
        water.Transform.Position = new(0, level, 0);
        var splashes = AddSplashController();
        var taps = water.Add<TapWaterSplasher>(taps => taps.proceduralWater = water);
        play.Wait(Time.FrameSeconds);
        taps.OnFacePointerDown(new() { Position = PixelAt(2, level - .1f) });
        Vector3 splashPosition = splashes.Splashes[0].Transform.Position;
        Assert.Equal(2, splashPosition.X, .009f);
        Assert.Equal(level, splashPosition.Y);

        float restHeight = GetHeightAt(water, x: 2);
        play.Wait(.1f);
        Assert.True(GetHeightAt(water, x: 2) < restHeight - .1f);

        // An orthographic camera that looks straight ahead never sees the surface from above.
        taps.OnSurfPointerDown(new() { Position = PixelAt(2) });
        Assert.False(splashes.Splashes[1].Object.IsActive);
    }

    [Fact]
    public void Splashes_are_reused_in_turn_and_hide_themselves()
    {
        var splashes = AddSplashController();

        for (int i = 0; i < 6; i++) splashes.SplashAt(new(i, 0, 0), .5f);
        Assert.Equal([5, 1, 2, 3, 4], splashes.Splashes.Select(splash => splash.Transform.Position.X));

        play.Wait(.3f);
        Assert.All(splashes.Splashes, splash => Assert.True(splash.Object.IsActive));

        play.Wait(.4f);
        Assert.All(splashes.Splashes, splash => Assert.False(splash.Object.IsActive));

        splashes.DoSplash(default, 1);
        play.Wait(.3f);
        Assert.Single(splashes.Splashes, splash => splash.Object.IsActive);
    }

    [Theory]
    [InlineData(3.9f, 0, 0)]
    [InlineData(10, .5f, .25f)]
    [InlineData(90, 1, 1)]
    public void Object_that_passes_through_the_surface_fast_enough_makes_a_splash(float speed, float downScale, float upScale)
    {
        var splashes = AddSplashController();
        var stone = new SceneObject(name: "Stone") { Transform = { Position = new(1, .02f, 0) } };
        stone.Add<Splasher>();

        play.Wait(Time.FrameSeconds);
        Assert.Equal(downScale, MoveThroughSurface(-speed, splashIndex: 0), .01f);
        Assert.Equal(upScale, MoveThroughSurface(speed, splashIndex: 1), .01f);
        if (downScale > 0)
            Assert.Equal(new(1, 0, 0), splashes.Splashes[0].Transform.Position, (a, b) => Vector3.Distance(a, b) < 1e-3f);

        // Moves an object through the water surface. Returns the size of the splash, or 0 if there is none.
        float MoveThroughSurface(float verticalSpeed, int splashIndex)
        {
            stone.Transform.Position += new Vector3(0, verticalSpeed * Time.FrameSeconds, 0);
            play.Wait(Time.FrameSeconds);
            var newSplash = splashes.Splashes[splashIndex];
            return newSplash.Object.IsActive ? newSplash.Transform.LocalScale.X : 0;
        }
    }

    static SceneObject CreatePuff()
    {
        var puff = new SceneObject(name: "Puff", isActive: false);
        var cotton = puff.AddChild("Cotton");
        var renderer = cotton.Add<ModelRenderer>();
        puff.Add<SteamParticle>(particle =>
        {
            particle.particleTransform = cotton.Transform;
            particle.particleRenderer = renderer;
        });
        return puff;
    }

    static Steam AddSteam(SceneObject sceneObject, Model surface) => sceneObject.Add<Steam>(steam =>
    {
        steam.spawnMesh = surface;
        steam.steamParticlePrefab = CreatePuff();
    });

    [Fact]
    public void Steam_rises_from_surfaces_that_face_up_until_it_is_stopped()
    {
        var pot = new SceneObject(name: "Pot") { Transform = { Position = new(2, 0, 0) } };
        var steam = AddSteam(pot, Model.Create(static mesh => mesh.AddBox(new(1, 1, 1), edgeRadius: .1f)));

        play.Wait(Time.FrameSeconds);
        for (int i = 0; i < 50; i++) Assert.True(steam.GetRandomPointOnMeshWithNormalPointingUpIsh().Y > 0);

        steam.StartSteam();
        play.Wait(1.5f);
        Assert.InRange(CountPuffs(), 7, 9);

        steam.StopSteam();
        play.Wait(1);
        Assert.InRange(CountPuffs(), 1, 5);

        play.Wait(1);
        Assert.Equal(0, CountPuffs());

        steam.Burst();
        play.Wait(.3f);
        Assert.InRange(CountPuffs(), 6, 8);

        static int CountPuffs() => Scenes.FindAll<SteamParticle>().Count(puff => puff.particleRenderer.IsEnabled);
    }

    [Fact]
    public void Steam_also_rises_from_an_object_whose_surfaces_all_face_down()
    {
        var lid = new SceneObject(name: "Lid");
        Vertex[] vertices = [.. Enumerable.Range(0, 3).Select(i => new Vertex(new(i, 0, i * i), new(0, -1, .1f * i), Paint.Tinted))];
        var steam = AddSteam(lid, Model.Create(_ => new Mesh(vertices, [0, 1, 2])));
        play.Wait(Time.FrameSeconds);
        Assert.Contains(vertices, vertex => vertex.Position == steam.GetRandomPointOnMeshWithNormalPointingUpIsh());
    }

    MobbiSuds AddSuds()
    {
        var bubble = new SceneObject(name: "Bubble", isActive: false);
        bubble.Add<SpriteRenderer>();
        var bath = new SceneObject(name: "Bath");
        MobbiSudsEmitter[] emitters = [.. Enumerable.Range(0, 2)
            .Select(_ => bath.AddChild("Column").Add<MobbiSudsEmitter>(emitter => emitter.sudParticlePrefab = bubble))];
        var suds = bath.Add<MobbiSuds>(suds => suds.sudsEmitters = emitters);
        suds.Init();
        return suds;
    }

    [Fact]
    public void Suds_rise_at_once_with_the_speeds_of_the_latest_start()
    {
        var suds = AddSuds();
        var emitters = suds.sudsEmitters;

        suds.StartSuds(raiseSpeed: 5, wobbleSpeed: 1);
        suds.StartSuds(raiseSpeed: 10, wobbleSpeed: 1);
        play.Wait(2 * Time.FrameSeconds);
        Assert.Equal(1, emitters[1].RaiseSpeed);
        Assert.Equal(.67f, emitters[1].BobSpeed);

        play.Wait(.4f);
        Assert.InRange(emitters[0].GetAllInChildren<SpriteRenderer>().Count(renderer => renderer.IsEnabled), 2, 5);
    }

    [Fact]
    public void Suds_change_their_speed_gradually()
    {
        var suds = AddSuds();
        var emitters = suds.sudsEmitters;
        suds.StartSuds(raiseSpeed: 10, wobbleSpeed: 1);
        play.Wait(.4f);

        suds.SetSudsRaisingSpeed(2);
        play.Wait(.1f);
        Assert.InRange(emitters[0].RaiseSpeed, .5f, .99f);

        play.Wait(2);
        Assert.Equal(.2f, emitters[0].RaiseSpeed, .01f);
    }

    [Fact]
    public void Suds_that_were_disposed_cannot_rise_again()
    {
        var suds = AddSuds();
        suds.StartSuds(raiseSpeed: 10, wobbleSpeed: 1);
        play.Wait(.5f);

        suds.StopSuds(disposeSuds: true);
        play.Wait(Time.FrameSeconds);
        Assert.Empty(suds.GetAllInChildren<SpriteRenderer>());

        using var log = new LogRecorder();
        suds.StartSuds(raiseSpeed: 5, wobbleSpeed: 1);
        play.Wait(2 * Time.FrameSeconds);
        Assert.Contains("No particles in MobbiSudsEmitter! Did you Init()?", log.Text);
    }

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
