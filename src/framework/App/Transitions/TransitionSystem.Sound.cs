namespace Mobbi;

// What follows the view besides the skies: the colour behind everything, and each sub-scene's music and ambience.
public partial class TransitionSystem
{
    readonly RunToken musicCrossfade = new(), ambientCrossfade = new();
    SoundSource? currentTransitionMusicSource, nextTransitionMusicSource, currentTransitionAmbientSource, nextTransitionAmbientSource;

    /// <summary>Paints the colours of the skies to both sides of the view. A camera that shows the sky of its stage needs none.</summary>
    void UpdateCameraBGColor()
    {
        if (SceneCount <= 1 || mainCamera.OrNone() is not { Background: not null } camera) return;
        int left = (int)MathF.Floor(floatTransitionValue);
        if (left < 0 || left >= SceneCount) left = 0;
        int right = Math.Min(left + 1, SceneCount - 1);
        if (transitions[left].OrNone() is { } from && transitions[right].OrNone() is { } to)
            camera.Background = Tint.Lerp(from.SkyAvgColor, to.SkyAvgColor, floatTransitionValue - left);
    }

    void UpdateBGMusicAndAmbient()
    {
        if (SceneCount <= 1 || ring.Current < 0 || transitions[ring.Current].OrNone() is not { } data) return;
        if (currentTransitionMusicSource is { } music && music.Clip?.Name != data.MusicLoopClip?.Name && BackgroundMusic.IsAllowed)
            Change(ref currentTransitionMusicSource, ref nextTransitionMusicSource!, data.MusicLoopClip, musicCrossfade);
        if (currentTransitionAmbientSource!.Clip?.Name != data.AmbientLoopClip?.Name)
            Change(ref currentTransitionAmbientSource!, ref nextTransitionAmbientSource!, data.AmbientLoopClip, ambientCrossfade);
    }

    void Change(ref SoundSource current, ref SoundSource next, SoundClip? clip, RunToken crossfade)
    {
        next.Clip = clip;
        (current, next) = (next, current);
        Run(CrossFadeAudioSourcesRoutine(next, current, crossfade.Next()));
    }

    static IEnumerator<Wait> CrossFadeAudioSourcesRoutine(SoundSource fadeOutSource, SoundSource fadeInSource, RunToken.RunOf run)
    {
        float startVolume = fadeOutSource.Volume;
        if (fadeInSource.Clip is not null && !fadeInSource.IsPlaying) fadeInSource.Play();
        for (float time = 0; time < 1; time += Time.Delta)
        {
            if (!run.IsNewest) yield break;
            fadeOutSource.Volume = startVolume * (1 - Math.Clamp(2 * time, 0, 1));
            fadeInSource.Volume = Math.Clamp(2 * time - 1, 0, 1);
            yield return Wait.Frame;
        }
        if (!run.IsNewest) yield break;
        (fadeInSource.Volume, fadeOutSource.Volume) = (1, 0);
        fadeOutSource.Stop();
    }

    void AddSoundSources()
    {
        if (BackgroundMusic.IsAllowed) (currentTransitionMusicSource, nextTransitionMusicSource) = (AddSource(), AddSource());
        (currentTransitionAmbientSource, nextTransitionAmbientSource) = (AddSource(), AddSource());
    }

    SoundSource AddSource() => Object.With<SoundSource>(static source => source.Loops = true);
}
