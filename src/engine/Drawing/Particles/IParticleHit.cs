namespace Toybox;

/// <summary>Hears of particles that meet its object; see <see cref="ParticleSystem.HitLayers"/>.</summary>
public interface IParticleHit
{
    void OnParticleHit(ParticleSystem from);
}
