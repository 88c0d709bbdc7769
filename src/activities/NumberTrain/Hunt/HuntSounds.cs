namespace Mobbi.SeasonalHunt;

/// <summary>Sounds for the seasonal hidden-object game.</summary>
public sealed record HuntSounds(SoundSource Source) : ISharedOnCopy
{
    /// <summary>Sound of the player tapping a hidden item.</summary>
    public required SoundClip ItemTap { get; init; }

    /// <summary>Sound of a found item or the surprise in a box being revealed.</summary>
    public required SoundClip ItemReveal { get; init; }

    public required SoundClip ItemPop { get; init; }

    public required SoundClip StarReveal { get; init; }

    /// <summary>Sounds of a star flying to its slot in the row, one for each star in order of collection.</summary>
    public required SoundClip[] StarCollect { get; init; }

    /// <summary>Sound of the surprise boxes rolling in.</summary>
    public required SoundClip ContainerReveal { get; init; }

    /// <summary>Sounds of a surprise box opening, one for each box in order of opening.</summary>
    public required SoundClip[] ContainerOpened { get; init; }

    public required SoundClip KidCheer { get; init; }

    public void Play(SoundClip? clip) => Source.PlayOneShot(clip);

    /// <summary>Plays a clip from an array, or the last one if the index is too high.</summary>
    /// <param name="number">Zero-based index of the clip.</param>
    public void Play(SoundClip[] clips, int number) => Play(clips[Math.Min(number, clips.Length - 1)]);
}
