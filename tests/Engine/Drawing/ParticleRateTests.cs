namespace Toybox.Engine.Tests;

public sealed class ParticleRateTests
{
    public ParticleRateTests() => World.Start();

    [Fact]
    public void Rate_and_lifetime_determine_the_number_of_particles()
    {
        var system = CreateStream();

        World.Simulate(3);

        Assert.InRange(system.Count, 19, 21);
    }

    [Fact]
    public void Stopped_system_plays_until_its_last_particle_disappears()
    {
        var system = CreateStream();
        World.Simulate(3);

        system.Stop();
        Assert.True(system.IsPlaying);
        Assert.False(system.IsEmitting);

        World.Simulate(1.1f);
        Assert.Equal(0, system.Count);
        Assert.False(system.IsPlaying);
    }

    [Fact]
    public void Cleared_system_stops_immediately()
    {
        var system = CreateStream();
        World.Simulate(.5f);

        system.Stop(clear: true);

        Assert.Equal(0, system.Count);
        Assert.False(system.IsPlaying);
    }

    [Fact]
    public void Short_stream_emits_at_least_one_particle()
    {
        var system = TestParticles.Create(system =>
        {
            system.Rate = 3;
            system.Loops = false;
            system.Duration = .1f;
        });
        World.Simulate(.2f);

        Assert.Equal(1, system.Count);
        Assert.False(system.IsEmitting);
    }

    // Creates a system that emits 20 particles per second, which disappear after one second.
    static ParticleSystem CreateStream() => TestParticles.Create(system =>
    {
        system.Rate = 20;
        system.Lifetime = 1;
    });
}
