namespace Mobbi;

/// <summary>Sound of a cloud or sun that is touched. The sound is not repeated too soon after quick touches.</summary>
struct SkyTouchSound
{
    // Minimum interval between two sounds, in seconds.
    const float MinInterval = .5f;

    Cooldown cooldown;

    /// <summary>Plays the sound, unless it has just been played.</summary>
    /// <param name="owner">Cloud or sun that is touched.</param>
    public void Play(Component owner, SoundSource? source, SoundClip? clip)
    {
        if (cooldown.IsActive) return;
        source.AliveOrNull()?.PlayOneShot(clip);
        cooldown.Start(owner, MinInterval);
    }
}
