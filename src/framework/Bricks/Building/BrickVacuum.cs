namespace Mobbi;

/// <summary>
/// Vacuum cleaner of a <see cref="BrickBuilding"/>, which sucks bricks into the upper right corner of the screen, one after the other.
/// </summary>
sealed class BrickVacuum : Component
{
    /// <summary>Building that the vacuum cleaner clears. Provides the sounds and the shaking animation of the bricks.</summary>
    public BrickBuilding building = null!;

    Coroutine? fade;
    Coroutine? fadeDelay;
    SoundSource vacuumCleanerAudioSource = null!;
    SoundSource suckInsEffectAudioSource = null!;
    double lastSuckIn = double.NegativeInfinity;

    public void SuckUp(List<KiroBrick> bricks) => RunCoroutine(SuckUpOneByOne(bricks));

    protected override void OnStarted()
    {
        vacuumCleanerAudioSource = AddSource();
        vacuumCleanerAudioSource.Loops = true;
        vacuumCleanerAudioSource.Clip = building.vacuumLoop;
        vacuumCleanerAudioSource.Volume = 0;
        vacuumCleanerAudioSource.Pitch = 0;
        suckInsEffectAudioSource = AddSource();

        SoundSource AddSource() => this.Add<SoundSource>(static source => source.SpatialBlend = 1);
    }

    // Coroutine that sucks in the bricks. Removes their brick components first, so that the player cannot catch the bricks.
    IEnumerator<Wait> SuckUpOneByOne(List<KiroBrick> bricks)
    {
        const float CornerDepth = 20;
        var corner = Camera.Main?.FromScreen(new(Screen.Width, Screen.Height, CornerDepth)) ?? default;
        var targets = bricks.OrderBy(brick => Vector3.DistanceSquared(brick.Transform.Position, corner))
            .Select(brick => brick.Transform).ToList();
        foreach (var brick in bricks) TurnIntoPlainObject(brick);
        fadeDelay?.Stop();
        Fade(volume: 1, building.vacuumLoopPitch, duration: .3f);
        float interval = MathF.Min(1f / targets.Count, .25f);
        foreach (var target in targets)
        {
            RunCoroutine(FlyAway(target));
            yield return interval < Time.PhysicsStep ? Wait.NextFrame : Wait.Seconds(interval);
        }
        // The fade-out is cancelled if the building is cleared again.
        After(ref fadeDelay, seconds: 1, () => Fade(volume: 0, 0, duration: 1.5f));
    }

    static void TurnIntoPlainObject(KiroBrick brick)
    {
        brick.Transform.Parent = null;
        // The component still exists until the end of the frame. Without this, the release of a pointer or a landing would put the brick
        // back.
        brick.Interactable = false;
        brick.StopCoroutines();
        brick.Get<PhysicsBody>()?.Remove();
        brick.Remove();
    }

    IEnumerator<Wait> FlyAway(Transform target)
    {
        var effect = new SuckUpEffect { Shake = building.shakeCurve, RiseSpeed = 2 * building.pegHeight };
        yield return Wait.For(effect.Play(target));
        PlaySuckIn();
    }

    // Plays the sound of a brick that is sucked in. Bricks that arrive at the same time share one sound.
    void PlaySuckIn()
    {
        const double SameTimeTolerance = .01;
        if (building.suckInClips.Length == 0) return;
        if (suckInsEffectAudioSource.IsPlaying && Time.Now - lastSuckIn <= SameTimeTolerance) return;
        lastSuckIn = Time.Now;
        suckInsEffectAudioSource.Pitch = GameRandom.Range(.8f, 1.2f);
        suckInsEffectAudioSource.PlayOneShot(GameRandom.Pick(building.suckInClips));
    }

    // Fades the volume and the pitch of the vacuum cleaner's motor.
    void Fade(float volume, float pitch, float duration)
    {
        float fromVolume = vacuumCleanerAudioSource.Volume;
        float fromPitch = vacuumCleanerAudioSource.Pitch;
        if (volume > 0) vacuumCleanerAudioSource.Play();
        Over(ref fade, duration, progress =>
        {
            vacuumCleanerAudioSource.Volume = Blend.Lerp(fromVolume, volume, progress);
            vacuumCleanerAudioSource.Pitch = Blend.Lerp(fromPitch, pitch, progress);
        }, onComplete: () =>
        {
            if (volume <= 0) vacuumCleanerAudioSource.Stop();
        });
    }
}
