namespace Mobbi;

/// <summary>Sounds of a <see cref="BrickVacuum"/>: a loop while it is running and a one-shot for each brick it sucks in.</summary>
sealed class VacuumSounds
{
    const float FadeInTime = .3f;
    const float FadeOutTime = 1.5f;

    /// <summary>Delay between sucking in the last brick and fading out the vacuum loop, in seconds.</summary>
    const float FadeOutDelay = 1;

    static readonly FloatRange suckInPitches = (.8f, 1.2f);

    readonly BrickVacuum vacuum;
    readonly SoundSource vacuumCleanerAudioSource;
    readonly SoundSource suckInsEffectAudioSource;
    Coroutine? fadeCoroutine;
    Coroutine? fadeDelay;
    double lastSuckIn = double.NegativeInfinity;

    public VacuumSounds(BrickVacuum vacuum)
    {
        this.vacuum = vacuum;
        vacuumCleanerAudioSource = AddSource(vacuum);
        vacuumCleanerAudioSource.Loops = true;
        vacuumCleanerAudioSource.Clip = vacuum.building.vacuumLoop;
        vacuumCleanerAudioSource.Volume = 0;
        vacuumCleanerAudioSource.Pitch = 0;
        suckInsEffectAudioSource = AddSource(vacuum);
    }

    /// <summary>Starts and fades in the vacuum loop. Cancels a pending fade-out.</summary>
    public void StartLoop()
    {
        fadeDelay?.Stop();
        vacuumCleanerAudioSource.Play();
        FadeLoop(volume: 1, vacuum.building.vacuumLoopPitch, FadeInTime);
    }

    /// <summary>Fades out the vacuum loop after a short delay, unless <see cref="StartLoop"/> is called in the meantime.</summary>
    public void FadeOutLoopAfterDelay() => vacuum.After(ref fadeDelay, FadeOutDelay, () =>
        FadeLoop(volume: 0, pitch: 0, FadeOutTime, onComplete: vacuumCleanerAudioSource.Stop));

    /// <summary>Plays the suck-in sound for a brick. Bricks that arrive at the same time share one sound.</summary>
    public void PlaySuckIn()
    {
        const double SameTimeTolerance = .01;
        var clips = vacuum.building.suckInClips;
        if (clips.Length == 0) return;
        if (suckInsEffectAudioSource.IsPlaying && Time.Now - lastSuckIn <= SameTimeTolerance) return;
        lastSuckIn = Time.Now;
        suckInsEffectAudioSource.Pitch = suckInPitches.PickRandom();
        suckInsEffectAudioSource.PlayOneShot(GameRandom.Pick(clips));
    }

    void FadeLoop(float volume, float pitch, float duration, Action? onComplete = null)
    {
        float startVolume = vacuumCleanerAudioSource.Volume;
        float startPitch = vacuumCleanerAudioSource.Pitch;
        vacuum.Over(ref fadeCoroutine, duration, progress =>
        {
            vacuumCleanerAudioSource.Volume = Blend.Lerp(startVolume, volume, progress);
            vacuumCleanerAudioSource.Pitch = Blend.Lerp(startPitch, pitch, progress);
        }, onComplete);
    }

    static SoundSource AddSource(BrickVacuum vacuum) => vacuum.Add<SoundSource>(static source => source.SpatialBlend = 1);
}
