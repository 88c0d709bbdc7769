namespace Toybox.Engine.Tests;

static class TestParticles
{
    public static ParticleSystem Create(Action<ParticleSystem> configure) => new SceneObject(name: "Spray").Add(configure);

    /// <summary>Creates a particle system that emits all particles in a single burst. Each particle lives for one second.</summary>
    public static ParticleSystem CreateBurst(int count) => Create(system =>
    {
        system.Rate = 0;
        system.Loops = false;
        system.Duration = .5f;
        system.Lifetime = 1;
        system.Bursts.Add(new(0, count));
    });
}
