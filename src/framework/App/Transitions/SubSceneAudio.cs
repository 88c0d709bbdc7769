namespace Mobbi;

/// <summary>
/// Plays the music and ambient loops of the current sub-scene. A loop that the next sub-scene also uses continues without a break; a
/// different one is cross-faded.
/// </summary>
sealed class SubSceneAudio
{
    readonly TransitionSystem system;

    // Each pair consists of the source that is playing and the one for the next clip.
    SoundSource? currentTransitionMusicSource;
    SoundSource? nextTransitionMusicSource;
    SoundSource currentTransitionAmbientSource;
    SoundSource nextTransitionAmbientSource;
    Coroutine? musicCrossfade;
    Coroutine? ambientCrossfade;

    /// <summary>Adds the sound sources. The sources for music are only added if the parents allow background music.</summary>
    public SubSceneAudio(TransitionSystem system)
    {
        this.system = system;
        if (BackgroundMusic.IsAllowed)
        {
            currentTransitionMusicSource = AddSource();
            nextTransitionMusicSource = AddSource();
        }
        currentTransitionAmbientSource = AddSource();
        nextTransitionAmbientSource = AddSource();
    }

    /// <summary>Switches to the loops of a sub-scene.</summary>
    public void UpdateBGMusicAndAmbient(TransitionData data)
    {
        if (currentTransitionMusicSource is { } music && music.Clip?.Name != data.musicLoop?.Name && BackgroundMusic.IsAllowed)
            ChangeClip(ref currentTransitionMusicSource, ref nextTransitionMusicSource!, data.musicLoop, ref musicCrossfade);
        if (currentTransitionAmbientSource.Clip?.Name != data.ambientLoop?.Name)
            ChangeClip(ref currentTransitionAmbientSource, ref nextTransitionAmbientSource, data.ambientLoop, ref ambientCrossfade);
    }

    void ChangeClip(ref SoundSource current, ref SoundSource next, SoundClip? clip, ref Coroutine? crossfade)
    {
        next.Clip = clip;
        (current, next) = (next, current);
        system.Restart(ref crossfade, CrossFadeAudioSourcesRoutine(next, current));
    }

    static IEnumerator<Wait> CrossFadeAudioSourcesRoutine(SoundSource fadeOutSource, SoundSource fadeInSource)
    {
        float startVolume = fadeOutSource.Volume;
        if (fadeInSource.Clip is not null && !fadeInSource.IsPlaying) fadeInSource.Play();
        yield return Wait.Over(1, progress =>
        {
            fadeOutSource.Volume = startVolume * (1 - Math.Clamp(2 * progress, 0, 1));
            fadeInSource.Volume = Math.Clamp(2 * progress - 1, 0, 1);
        }, fadeOutSource.Stop);
    }

    SoundSource AddSource() => system.Object.Add<SoundSource>(static source => source.Loops = true);
}
