namespace Mobbi.SeasonalHunt;

/// <summary>Sounds of the seasonal hidden-object game.</summary>
public sealed record HuntSounds(SoundSource Source) : ISharedOnCopy
{
    /// <summary>Sound that is played when the player taps a hidden item.</summary>
    public required SoundClip ItemTap { get; init; }

    /// <summary>Sound that is played when a hidden item or the content of a box appears.</summary>
    public required SoundClip ItemReveal { get; init; }

    public required SoundClip ItemPop { get; init; }

    public required SoundClip StarReveal { get; init; }

    /// <summary>
    /// Sounds that are played when a collected star reaches its place in the row, in the order in which stars are collected.
    /// </summary>
    public required SoundClip[] StarCollect { get; init; }

    /// <summary>Sound that is played when the boxes with the surprises roll in.</summary>
    public required SoundClip ContainerReveal { get; init; }

    /// <summary>Sounds that are played when a box with a surprise opens, in the order in which boxes are opened.</summary>
    public required SoundClip[] ContainerOpened { get; init; }

    public required SoundClip KidCheer { get; init; }

    public void Play(SoundClip? clip) => Source.PlayOneShot(clip);

    /// <summary>Plays the clip with the given zero-based index, or the last clip if there are fewer.</summary>
    public void Play(SoundClip[] clips, int number) => Play(clips[Math.Min(number, clips.Length - 1)]);
}
