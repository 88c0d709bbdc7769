using Mobbi.Paths;

namespace Toybox.Framework.Tests;

public sealed class PathParticleTests : PathTestBase
{
    static WayPathParticleSystem AddStream(bool loops, bool prewarms = false)
    {
        var road = CreateRoad();
        road.Add<ParticleSystem>(system =>
        {
            system.Loops = loops;
            system.Prewarms = prewarms;
            system.Lifetime = 1;
            system.MaxParticles = 15;
        });
        return road.Add<WayPathParticleSystem>(stream =>
        {
            stream.emissionRate = 10;
            stream.pathWidth = 1;
        });
    }

    [Fact]
    public void Particles_move_along_the_path()
    {
        var stream = AddStream(loops: true);
        var system = stream.Get<ParticleSystem>()!;

        World.Simulate(3);
        Assert.InRange(system.Count, 9, 10);
        foreach (var particle in system.Particles)
        {
            Assert.Equal(12 * particle.Progress, particle.Position.X, 1e-3f);
            Assert.InRange(Vector3.Distance(new(particle.Position.X, 1, 0), particle.Position), 0, 1);
        }

        long allocatedBytes = GC.GetAllocatedBytesForCurrentThread();
        World.Simulate(1);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - allocatedBytes);

        stream.Stop(clear: true);
        World.Simulate(1);
        Assert.Equal(0, system.Count);
        Assert.False(stream.IsPlaying);
    }

    [Fact]
    public void Prewarmed_stream_starts_with_all_its_particles()
    {
        var stream = AddStream(loops: true, prewarms: true);

        World.Step();

        Assert.Equal(9, stream.Get<ParticleSystem>()!.Count);
    }

    [Fact]
    public void Stream_that_does_not_loop_ends_and_can_be_played_again()
    {
        var stream = AddStream(loops: false);
        var system = stream.Get<ParticleSystem>()!;
        World.Simulate(1.4f);
        Assert.True(system.Count > 8);

        World.Simulate(2);
        Assert.Equal(0, system.Count);

        stream.Play();
        World.Simulate(.5f);
        Assert.True(system.Count > 3);
    }
}
