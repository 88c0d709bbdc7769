namespace Mobbi;

/// <summary>Sound of a sun or cloud when it is touched. Touches that follow too soon are silent.</summary>
struct TouchSound
{
    // Minimum interval between two sounds, in seconds.
    const float audioDelay = .5f;

    Cooldown cooldown;

    /// <summary>Plays the sound, unless the minimum interval since the last one has not elapsed yet.</summary>
    /// <param name="owner">Component whose coroutine measures the interval between two sounds.</param>
    public void Play(Component owner, SoundSource? source, SoundClip? clip)
    {
        if (cooldown.IsActive) return;
        source.AliveOrNull()?.PlayOneShot(clip);
        cooldown.Start(owner, audioDelay);
    }
}
