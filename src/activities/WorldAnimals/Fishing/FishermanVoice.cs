using static Mobbi.WorldAnimals.BoatAndFisherman;

namespace Mobbi.WorldAnimals;

/// <summary>Sounds of the fisherman and his boat: humming, whistling, cheers and the splashes of a struggling catch.</summary>
sealed class FishermanVoice(BoatAndFisherman boat)
{
    /// <summary>Fraction of each struggle sound that plays before the next one replaces it.</summary>
    const float PlayedStruggleFraction = .9f;

    /// <summary>Idle time before the fisherman hums, in seconds.</summary>
    const float IdleSeconds = 1.5f;

    /// <summary>Pause after each hum, in seconds.</summary>
    const float HumPause = 10;

    int collectClipCount;

    bool IsIdle => boat.IsInAnyState(FishermanIdleHash);

    /// <summary>Plays a sound clip on top of the current one.</summary>
    public void PlayOneShot(SoundClip clip) => boat.oneShotAudioSource.PlayOneShot(clip);

    /// <summary>Stops the current sound clip and plays another one.</summary>
    public void Play(SoundClip clip)
    {
        var source = boat.mainAudioSource;
        source.Stop();
        source.Clip = clip;
        source.Play();
    }

    /// <summary>Plays the fisherman's next cheer when a catch flies into the bin.</summary>
    public void PlayCollectClip()
    {
        var clip = boat.collectClips[collectClipCount % boat.collectClips.Length];
        collectClipCount++;
        Play(clip);
    }

    /// <summary>Makes the fisherman whistle a tune if he is still waiting for a bite.</summary>
    public void Whistle()
    {
        if (!boat.IsInAnyState(FishermanFishingHash)) return;
        Play(boat.whistlingClip);
        boat.animator.SetTrigger("Whistle");
    }

    /// <summary>Coroutine that plays splashes until the fisherman pulls the catch out of the water.</summary>
    public IEnumerator<Wait> PlayStruggleSounds()
    {
        while (!boat.IsInAnyState(FishermanHasBiteHash)) yield return Wait.NextFrame;
        for (int i = 0; boat.IsInAnyState(FishermanHasBiteHash); i++)
        {
            var clip = boat.struggleClips[i % boat.struggleClips.Length];
            Play(clip);
            yield return Wait.Seconds(PlayedStruggleFraction * (float)clip.Seconds);
        }
    }

    /// <summary>Coroutine that makes the fisherman hum whenever he is idle.</summary>
    public IEnumerator<Wait> HumPeriodically()
    {
        yield return Wait.Seconds(2);
        while (true)
        {
            if (!IsIdle) yield return Wait.NextFrame;
            yield return Wait.Seconds(IdleSeconds);
            if (IsIdle)
            {
                Play(boat.idleHummingClip);
                yield return Wait.Seconds(HumPause);
            }
            yield return Wait.NextFrame;
        }
    }
}
