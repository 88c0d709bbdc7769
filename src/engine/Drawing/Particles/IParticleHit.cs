namespace Toybox;

/// <summary>Component that is called when a particle hits its object; see <see cref="ParticleSystem.CollisionLayers"/>.</summary>
public interface IParticleHit
{
    void OnParticleHit(ParticleSystem from);
}
