namespace Mobbi.SeasonalHunt;

/// <summary>What is heard of a hunt. Of several, each star and each box has the next, and the last one stays.</summary>
public sealed record HuntSounds(SoundSource Source) : IShared
{
    public required SoundClip CollectableTap { get; init; }

    /// <summary>Something comes to light: a find, or what is in a box.</summary>
    public required SoundClip CollectableReveal { get; init; }

    public required SoundClip CollectablePop { get; init; }

    public required SoundClip StarReveal { get; init; }

    public required SoundClip[] StarCollect { get; init; }

    public required SoundClip ContainerReveal { get; init; }

    public required SoundClip[] ContainerOpened { get; init; }

    public required SoundClip KidCheer { get; init; }

    public void Play(SoundClip? clip) => Source.PlayOneShot(clip);

    public void Play(SoundClip[] clips, int number) => Play(clips[Math.Min(number, clips.Length - 1)]);
}
