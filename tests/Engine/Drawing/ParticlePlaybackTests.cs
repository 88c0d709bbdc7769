namespace Toybox.Engine.Tests;

public sealed class ParticlePlaybackTests
{
    public ParticlePlaybackTests() => World.Start();

    [Fact]
    public void Play_and_stop_include_child_systems_by_default()
    {
        var parent = TestParticles.Create(static system => system.PlaysOnStart = false);
        var child = parent.Object.AddChild("Below").Add<ParticleSystem>(static system => system.PlaysOnStart = false);
        parent.Play(withChildren: false);
        Assert.False(child.IsPlaying);

        parent.Play();
        Assert.True(child.IsEmitting);

        parent.Stop();
        Assert.False(child.IsEmitting);
    }

    [Fact]
    public void Prewarmed_system_starts_with_all_its_particles()
    {
        var system = TestParticles.Create(system =>
        {
            system.Rate = 30;
            system.Lifetime = 1;
            system.Prewarms = true;
        });

        World.Step();

        Assert.InRange(system.Count, 28, 32);
    }

    [Fact]
    public void Same_seed_gives_the_same_particles()
    {
        Assert.Equal(Simulate(), Simulate());

        static List<Vector3> Simulate()
        {
            World.Start();
            var system = TestParticles.Create(system =>
            {
                system.Speed = (1, 5);
                system.Wander = 1;
                system.Gravity = 4;
            });
            World.Simulate(1.5f);
            return [.. system.Particles.ToArray().Select(particle => particle.Position)];
        }
    }
}
