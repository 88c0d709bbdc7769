using static Mobbi.AudioSourceAsset;

namespace Mobbi;

/// <summary>Base class for a sound in a sound bank, with its ID, clips and playback settings.</summary>
public abstract class SoundBankEntry
{
    /// <summary>ID of the sound in the sound bank. Case-insensitive.</summary>
    public string AudioID = "";

    /// <summary>How a clip is chosen for playback, and whether it loops.</summary>
    public AudioAssetType AudioType = AudioAssetType.OneShot;

    /// <summary>Alternative clips for the sound. Only one is played at a time.</summary>
    public SoundClip[] AudioClips = [];

    /// <summary>Volume of the sound, from 0 to 1.</summary>
    public float Volume = 1;

    internal SoundSource? AudioSource;
    internal int AudioIndex;
    Coroutine? fade;

    bool IsLoop => AudioType == AudioAssetType.Loop;

    // Clip that a sequential sound plays next.
    SoundClip NextClip => AudioClips[AudioIndex % AudioClips.Length];

    /// <summary>Plays the next clip on the sound's own source, and returns the duration of the clip in seconds.</summary>
    /// <param name="owner">Component that runs the fade-in of a loop.</param>
    /// <param name="fadeDuration">Fade-in duration of a loop, in seconds.</param>
    internal float Play(Component owner, float fadeDuration)
    {
        if (AudioSource is not { } source) return 0;
        var clip = TakeClip();
        source.Loops = IsLoop;
        // An unfinished fade would stop or mute the new sound.
        fade?.Stop();
        if (IsLoop) PlayLoop(owner, source, clip, fadeDuration);
        else PlayOnce(source, clip);
        return GetDuration(clip);
    }

    void PlayOnce(SoundSource source, SoundClip clip)
    {
        source.Volume = Volume;
        source.PlayExactClip(clip);
        Preload();
    }

    void PlayLoop(Component owner, SoundSource source, SoundClip clip, float fadeDuration)
    {
        source.Clip = clip;
        if (source.IsPaused) source.Resume();
        else if (!source.IsPlaying) source.Play();
        Fade(owner, startVolume: 0, endVolume: Volume, fadeDuration);
    }

    /// <summary>Returns the clip to play now, and advances a sequential sound to its next clip.</summary>
    SoundClip TakeClip()
    {
        switch (AudioType)
        {
            case AudioAssetType.RandomOneShot:
                return GameRandom.Pick(AudioClips);

            case AudioAssetType.SeqentialOneShot:
                var clip = NextClip;
                AudioIndex = (AudioIndex + 1) % AudioClips.Length;
                return clip;

            default:
                return AudioClips[0];
        }
    }

    /// <summary>Synthesises in advance the clips that may be played next, so that they start without delay.</summary>
    internal void Preload()
    {
        if (!World.IsRealTime || AudioClips.Length == 0) return;
        NextClip.QueuePreload();
        if (AudioType != AudioAssetType.RandomOneShot) return;
        foreach (var clip in AudioClips) clip.QueuePreload();
    }

    /// <summary>
    /// Returns the duration of a clip, in seconds. If possible, uses the expected length or the length of another clip with the same name,
    /// because synthesising the clip to measure it would delay the frame.
    /// </summary>
    float GetDuration(SoundClip clip)
    {
        if (clip.ExpectedSeconds is { } expected) return expected;
        bool wouldDelayFrame = World.IsRealTime && !clip.IsLengthKnown;
        if (!wouldDelayFrame) return (float)clip.Seconds;
        if (clip.Loops) return 0;
        var measuredClip = FindClipWithKnownLength(clip.Name) ?? clip;
        return (float)measuredClip.Seconds;
    }

    /// <summary>Fades the volume of the sound. Replaces any running fade.</summary>
    /// <param name="owner">Component that runs the fade.</param>
    internal void Fade(Component owner, float startVolume, float endVolume, float duration, Action? onComplete = null)
    {
        if (AudioSource is not { } source) return;
        owner.Over(ref fade, duration, progress => source.Volume = Blend.Lerp(startVolume, endVolume, progress), onComplete);
    }

    SoundClip? FindClipWithKnownLength(string name)
    {
        foreach (var clip in AudioClips)
            if (clip.IsLengthKnown && clip.Name == name) return clip;
        return null;
    }
}
