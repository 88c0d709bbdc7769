namespace Mobbi;

/// <summary>
/// Plays the background music and the ambient sound of the current sub-scene, both in a loop. If the next sub-scene has the same loop, it
/// continues without interruption. Otherwise, the two loops are cross-faded.
/// </summary>
sealed class SubSceneAudio
{
    readonly TransitionSystem system;

    // There are two sound sources each for music and ambient sound: one for the current clip, and one for the next.
    SoundSource? currentTransitionMusicSource;
    SoundSource? nextTransitionMusicSource;
    SoundSource currentTransitionAmbientSource;
    SoundSource nextTransitionAmbientSource;
    Coroutine? musicCrossfade;
    Coroutine? ambientCrossfade;

    /// <summary>Adds the sound sources. Sources for music are only added if background music is enabled in the settings.</summary>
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

    /// <summary>Switches to the music and ambient sound of another sub-scene, with a cross-fade.</summary>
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
