namespace Mobbi;

/// <summary>Touch sound of a sun or cloud, with a cooldown: touches in quick succession are silent.</summary>
struct TouchSound
{
    // Minimum interval between two sounds, in seconds.
    const float audioDelay = .5f;

    Cooldown cooldown;

    /// <summary>Plays the sound. Has no effect during the cooldown after the last one.</summary>
    /// <param name="owner">Component whose coroutine measures the cooldown.</param>
    public void Play(Component owner, SoundSource? source, SoundClip? clip)
    {
        if (cooldown.IsActive) return;
        source.AliveOrNull()?.PlayOneShot(clip);
        cooldown.Start(owner, audioDelay);
    }
}
