namespace Toybox;

/// <summary>
/// Implemented by components that react when a particle hits their object. See <see cref="ParticleSettings.CollisionLayers"/>.
/// </summary>
public interface IParticleHit
{
    void OnParticleHit(ParticleSystem from);
}
