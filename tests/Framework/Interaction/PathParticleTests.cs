using Mobbi.Paths;

namespace Toybox.Framework.Tests;

public sealed class PathParticleTests : PathTestBase
{
    const int EmissionRate = 10;
    const float Lifetime = 1;
    const float PathWidth = 1;

    [Fact]
    public void Particles_move_along_the_path()
    {
        var system = AddStream(loops: true).Require<ParticleSystem>();

        World.Simulate(3 * Lifetime);

        Assert.InRange(system.Count, EmissionRate * Lifetime - 1, EmissionRate * Lifetime);
        foreach (var particle in system.Particles)
        {
            Assert.Equal(RoadLength * particle.Progress, particle.Position.X, 1e-3f);
            Vector3 pointOnPath = new(particle.Position.X, RoadHeight, 0);
            Assert.InRange(Vector3.Distance(pointOnPath, particle.Position), 0, PathWidth);
        }
    }

    [Fact]
    public void Stream_allocates_nothing()
    {
        AddStream(loops: true);
        World.Simulate(2 * Lifetime);

        Allocations.AssertNone(static () => World.Simulate(1));
    }

    [Fact]
    public void Stopped_stream_loses_its_particles()
    {
        var stream = AddStream(loops: true);
        World.Simulate(3 * Lifetime);

        stream.Stop(clear: true);
        World.Simulate(1);

        Assert.Equal(0, stream.Require<ParticleSystem>().Count);
        Assert.False(stream.IsPlaying);
    }

    [Fact]
    public void Prewarmed_stream_starts_with_all_its_particles()
    {
        var stream = AddStream(loops: true, prewarms: true);

        World.Step();

        Assert.Equal(9, stream.Require<ParticleSystem>().Count);
    }

    [Fact]
    public void Stream_that_does_not_loop_ends_and_can_be_played_again()
    {
        var stream = AddStream(loops: false);
        var system = stream.Require<ParticleSystem>();
        World.Simulate(1.4f);
        Assert.True(system.Count > 8);

        World.Simulate(2);
        Assert.Equal(0, system.Count);

        stream.Play();
        World.Simulate(.5f);
        Assert.True(system.Count > 3);
    }

    static WayPathParticleSystem AddStream(bool loops, bool prewarms = false)
    {
        var road = CreateRoad();
        road.Add<ParticleSystem>(system =>
        {
            system.Loops = loops;
            system.Prewarms = prewarms;
            system.Lifetime = Lifetime;
            system.MaxParticles = 15;
        });
        return road.Add<WayPathParticleSystem>(static stream =>
        {
            stream.emissionRate = EmissionRate;
            stream.pathWidth = PathWidth;
        });
    }
}
