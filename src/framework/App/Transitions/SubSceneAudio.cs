namespace Mobbi;

/// <summary>
/// Loops the background music and ambient sound of the current sub-scene. If the next sub-scene has the same loop, it continues without
/// interruption. Otherwise, the two loops are cross-faded.
/// </summary>
sealed class SubSceneAudio
{
    readonly Crossfader? music;
    readonly Crossfader ambient;

    /// <summary>Adds the sound sources. Those for music are only added if background music is enabled in the settings.</summary>
    public SubSceneAudio(TransitionSystem transitionSystem)
    {
        if (BackgroundMusic.IsAllowed) music = new(transitionSystem);
        ambient = new(transitionSystem);
    }

    /// <summary>Cross-fades to the music and ambient sound of a sub-scene, unless they are already playing.</summary>
    public void UpdateBGMusicAndAmbient(TransitionData data)
    {
        if (music is not null && !music.IsCurrent(data.musicLoop) && BackgroundMusic.IsAllowed) music.FadeTo(data.musicLoop);
        if (!ambient.IsCurrent(data.ambientLoop)) ambient.FadeTo(data.ambientLoop);
    }

    // Plays a loop, and cross-fades to the next one with a second sound source.
    sealed class Crossfader(TransitionSystem transitionSystem)
    {
        const float CrossfadeDuration = 1;

        // Duration of each of the two fades, as a fraction of the whole cross-fade.
        const float FadeFraction = .5f;

        SoundSource audible = AddSource(transitionSystem);
        SoundSource spare = AddSource(transitionSystem);
        Coroutine? crossfade;

        public bool IsCurrent(SoundClip? clip) => audible.Clip?.Name == clip?.Name;

        public void FadeTo(SoundClip? clip)
        {
            spare.Clip = clip;
            transitionSystem.Restart(ref crossfade, Crossfade(fadeOutSource: audible, fadeInSource: spare));
            (audible, spare) = (spare, audible);
        }

        static IEnumerator<Wait> Crossfade(SoundSource fadeOutSource, SoundSource fadeInSource)
        {
            float startVolume = fadeOutSource.Volume;
            if (fadeInSource.Clip is not null && !fadeInSource.IsPlaying) fadeInSource.Play();
            yield return Wait.Over(CrossfadeDuration, progress =>
            {
                // The old loop fades out in the first half, and the new one fades in in the second half.
                fadeOutSource.Volume = Blend.Lerp(startVolume, 0, progress / FadeFraction);
                fadeInSource.Volume = Blend.Lerp(0, 1, (progress - FadeFraction) / FadeFraction);
            }, fadeOutSource.Stop);
        }

        static SoundSource AddSource(TransitionSystem transitionSystem) =>
            transitionSystem.Object.Add<SoundSource>(static source => source.Loops = true);
    }
}
