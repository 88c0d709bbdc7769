namespace Toybox;

/// <summary>Listener that is called when a particle hits the object. See <see cref="ParticleSettings.CollisionLayers"/>.</summary>
public interface IParticleHit
{
    void OnParticleHit(ParticleSystem from);
}
