namespace Mobbi.SeasonalHunt;

/// <summary>Sounds of a hunt.</summary>
public sealed record HuntSounds(SoundSource Source) : IShared
{
    /// <summary>Sound of a tap on a hidden item.</summary>
    public required SoundClip CollectableTap { get; init; }

    /// <summary>Sound of a hidden item, or the content of a box, that appears.</summary>
    public required SoundClip CollectableReveal { get; init; }

    public required SoundClip CollectablePop { get; init; }

    public required SoundClip StarReveal { get; init; }

    /// <summary>Sounds of the stars that fly to their places, in the order in which they are collected.</summary>
    public required SoundClip[] StarCollect { get; init; }

    /// <summary>Sound of the boxes rolling in.</summary>
    public required SoundClip ContainerReveal { get; init; }

    /// <summary>Sounds of the boxes that open, in the order in which they are opened.</summary>
    public required SoundClip[] ContainerOpened { get; init; }

    public required SoundClip KidCheer { get; init; }

    public void Play(SoundClip? clip) => Source.PlayOneShot(clip);

    /// <summary>Plays the clip with the given index, or the last one if there are fewer.</summary>
    public void Play(SoundClip[] clips, int number) => Play(clips[Math.Min(number, clips.Length - 1)]);
}
