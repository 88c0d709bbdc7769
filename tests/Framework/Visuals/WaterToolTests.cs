using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class WaterToolTests
{
    public WaterToolTests() => World.Start();

    static void UpdateStream(WaterStream jet, float seconds)
    {
        for (float time = 0; time < seconds - Time.FrameSeconds / 2; time += Time.FrameSeconds)
        {
            World.Step();
            jet.UpdateStream(jet.Transform);
        }
    }

    /// <summary>Records the objects that a water stream hits from now on. Returns the list to which they are added.</summary>
    static List<Transform> RecordHits(WaterStream jet)
    {
        var hits = new List<Transform>();
        jet.OnStreamHit += hits.Add;
        return hits;
    }

    [Fact]
    public void Stream_does_not_connect_distant_positions_of_a_nozzle_that_moves_quickly()
    {
        var (jet, line) = AddStream();
        UpdateStream(jet, seconds: .5f);
        for (int side = 1; side < 6; side++)
        {
            jet.Transform.Position = new(side % 2 * 8, 0, 0);
            UpdateStream(jet, seconds: .1f);
            for (int i = 1; i < line.Count; i++) Assert.InRange(Vector3.Distance(line[i - 1], line[i]), 0, 2);
        }
    }

    [Fact]
    public void Stream_is_curved_by_gravity()
    {
        const float StreamSpeed = 6;
        const float StreamSeconds = .75f;
        var (jet, line) = AddStream();
        var hits = RecordHits(jet);

        UpdateStream(jet, seconds: 1);

        Assert.Empty(hits);
        Assert.Equal(StreamSpeed * StreamSeconds, line[line.Count - 1].Z, .3f);
        Assert.True(line[line.Count - 1].Y < -2);
    }

    [Fact]
    public void Stream_ends_at_the_object_that_it_hits_and_reports_it()
    {
        var (jet, line) = AddStream();
        var spray = new SceneObject(name: "Spray").Add<ParticleSystem>(static system =>
        {
            system.PlaysOnStart = false;
            system.Rate = 0;
        });
        jet.hitParticleSystems = [spray];
        var hits = RecordHits(jet);

        UpdateStream(jet, seconds: 1);

        var wall = AddWall();
        UpdateStream(jet, seconds: .1f);

        Assert.Same(wall.Transform, hits[^1]);
        Assert.Equal(1, line[line.Count - 1].Z, .01f);
        Assert.True(spray.Count >= 5);
        Assert.Equal(-Vector3.UnitZ, spray.Transform.Forward, (a, b) => Vector3.Distance(a, b) < .01f);
    }

    [Fact]
    public void Stream_passes_through_objects_outside_its_collision_mask()
    {
        var (jet, _) = AddStream();
        var wall = AddWall();
        wall.Layer = 8;
        jet.waterCollisionMask = 1 << 9;
        var hits = RecordHits(jet);

        UpdateStream(jet, seconds: .5f);
        Assert.Empty(hits);

        jet.waterCollisionMask |= 1 << 8;
        UpdateStream(jet, seconds: .1f);
        Assert.Same(wall.Transform, hits[^1]);
    }

    [Fact]
    public void Water_flies_on_and_fades_after_the_stream_was_turned_off()
    {
        var (jet, line) = AddStream();
        UpdateStream(jet, seconds: .5f);

        jet.SetActive(false);
        UpdateStream(jet, seconds: .05f);
        Assert.True(line.Count > 1);
        Assert.True(line[0].Z > .1f);
        Assert.Equal(.8f, line.Material.Properties.GetFloat(Surface.Alpha), .07f);

        UpdateStream(jet, seconds: 1);
        Assert.Equal(0, line.Count);
    }

    [Fact]
    public void Stream_can_be_stopped_without_a_fade()
    {
        var (jet, line) = AddStream();
        UpdateStream(jet, seconds: .5f);

        jet.StopImmediately();
        UpdateStream(jet, Time.FrameSeconds);

        Assert.Equal(0, line.Count);
        Assert.False(jet.IsActive);
    }

    /// <summary>Adds a nozzle with an active jet of water, which points along the z axis.</summary>
    static (WaterStream Jet, LineRenderer Line) AddStream()
    {
        var nozzle = new SceneObject(name: "Nozzle");
        var line = nozzle.Add<LineRenderer>();
        var jet = nozzle.Add<WaterStream>();
        jet.SetActive(true);
        return (jet, line);
    }

    static SceneObject AddWall()
    {
        var wall = new SceneObject(name: "Wall") { Transform = { Position = new(0, 0, 1.5f) } };
        wall.Add<BoxCollider>();
        return wall;
    }

    static MeshRenderer[] AddWaves(Action<WaterWave> configure)
    {
        var rings = new SceneObject(name: "Rings");
        rings.Add<MeshRenderer>();
        rings.Add<WaterWave>(wave =>
        {
            wave.endOffsetValue = new(0, 1);
            wave.startTilingValue = Vector2.One;
            wave.endTilingValue = Vector2.One;
            configure(wave);
        });
        World.Step();
        return [.. rings.GetAllInChildren<MeshRenderer>()];
    }

    static float[] GetWavePositions(MeshRenderer[] waves) => [.. waves.Select(wave => wave.Properties.GetVector(Surface.DecalOffset).Y)];

    static void AssertWavePositions(MeshRenderer[] waves, float first, float second) =>
        Assert.Equal([first, second], GetWavePositions(waves), (a, b) => MathF.Abs(a - b) < .05f);

    [Fact]
    public void Waves_follow_each_other_and_run_out()
    {
        var waves = AddWaves(static _ => { });
        World.Simulate(.25f);
        AssertWavePositions(waves, .25f, .75f);

        var waterWave = waves[0].Get<WaterWave>()!;
        waterWave.StopWaves(2);
        World.Simulate(1);
        waterWave.StartWaves();
        World.Simulate(2.25f);
        AssertWavePositions(waves, .25f, .75f);

        waterWave.StopWaves(.1f);
        World.Simulate(2);
        Assert.Equal([1, 1], GetWavePositions(waves));
    }

    [Fact]
    public void Second_wave_appears_later_if_the_waves_are_not_prewarmed()
    {
        var waves = AddWaves(static wave => wave.prewarm = false);
        Assert.Equal([true, false], waves.Select(wave => wave.IsEnabled));
        World.Simulate(.6f);
        Assert.Equal([true, true], waves.Select(wave => wave.IsEnabled));
    }

    [Fact]
    public void Middle_of_a_hose_follows_with_a_delay()
    {
        var carrier = new SceneObject(name: "Carrier") { Transform = { Position = new(4, 0, 0) } };
        var line = carrier.Add<LineRenderer>();
        var tap = new SceneObject(name: "Tap").Transform;
        carrier.Add<BezierHose>(hose => hose.hoseAnchor = tap);

        World.Simulate(3);
        Assert.Equal(31, line.Count);
        Assert.Equal(Vector3.Zero, line[0]);
        Assert.Equal(carrier.Transform.Position, line[30]);
        Assert.Equal(new(2, 1, -.5f), line[15], (a, b) => Vector3.Distance(a, b) < .05f);

        carrier.Transform.Position = new(10, 0, 0);
        World.Simulate(.1f);
        Assert.Equal(10, line[30].X);
        Assert.InRange(line[15].X, 2, 3.5f);

        World.Simulate(3);
        Assert.Equal(5, line[15].X, .05f);

        // There is no delay when both ends of the stream move together.
        carrier.Transform.Position += new Vector3(20, 0, 0);
        tap.Position += new Vector3(20, 0, 0);
        World.Step();
        Assert.Equal(25, line[15].X, .05f);
    }
}
