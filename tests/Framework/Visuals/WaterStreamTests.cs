using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class WaterStreamTests
{
    public WaterStreamTests() => World.Start();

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

    static void UpdateStream(WaterStream jet, float seconds)
    {
        for (float time = 0; time < seconds - Time.FrameSeconds / 2; time += Time.FrameSeconds)
        {
            World.Step();
            jet.UpdateStream(jet.Transform);
        }
    }

    /// <summary>Returns a list to which each object is added when the water stream hits it.</summary>
    static List<Transform> RecordHits(WaterStream jet)
    {
        var hits = new List<Transform>();
        jet.OnStreamHit += hits.Add;
        return hits;
    }

    /// <summary>Adds a nozzle with an active jet of water that points along the z axis.</summary>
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
}
