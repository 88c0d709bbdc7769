using Mobbi;

namespace Toybox.Toys.Scenery;

/// <summary>
/// Floor that emits particles and plays a soft sound where the player drags a finger across it. The particles match the floor's pattern.
/// </summary>
public sealed class ParticleFloor : Floor
{
    const int ParticlesPerStroke = 2;
    const float Volume = .4f;

    public Pattern pattern = null!;

    ParticleSystem? particles;

    public override void Brush(Vector3 position)
    {
        particles ??= AddParticles();
        particles.Transform.Position = position;
        particles.Emit(ParticlesPerStroke);
        Sound.PlayIfIdle(pattern.GroundParticles.Sound, particles.Transform, Volume);
    }

    ParticleSystem AddParticles()
    {
        var system = Object.AddScaledPrefab(pattern.GroundParticles.CreateEffect(pattern)).Require<ParticleSystem>();
        system.PlaysOnStart = false;
        system.Loops = false;
        system.Rate = 0;
        return system;
    }
}
