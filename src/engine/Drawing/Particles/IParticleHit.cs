namespace Toybox;

/// <summary>Hears of particles that meet its object; see <see cref="ParticleSystem.CollisionLayers"/>.</summary>
public interface IParticleHit
{
    void OnParticleHit(ParticleSystem from);
}
