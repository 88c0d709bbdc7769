namespace Mobbi;

/// <summary>Plays a sound when particles hit its object.</summary>
public class ParticleCollisionAudioHandler : Component, IParticleHit
{
    public SoundSource? aSource;

    public SoundClip? collisionAudio;

    public void OnParticleHit(ParticleSystem from) => aSource.AliveOrNull()?.PlayOneShot(collisionAudio);
}
