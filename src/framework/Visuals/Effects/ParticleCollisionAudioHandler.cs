namespace Mobbi;

/// <summary>Sounds when drops or crumbs hit its object.</summary>
public class ParticleCollisionAudioHandler : Component, IParticleHit
{
    public SoundSource? aSource;

    public SoundClip? collisionAudio;

    public void OnParticleHit(ParticleSystem from) => aSource.OrNull()?.PlayOneShot(collisionAudio);
}
