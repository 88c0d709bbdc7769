namespace Mobbi;

/// <summary>
/// The vacuum cleaner of a <see cref="BrickBuilding"/>. It sucks bricks out of the upper right corner, one after the other.
/// </summary>
sealed class BrickVacuum : Component
{
    /// <summary>Says how it sounds, and how bricks shake.</summary>
    public BrickBuilding building = null!;

    Coroutine? fade;
    Coroutine? fadeDelay;
    SoundSource vacuumCleanerAudioSource = null!;
    SoundSource suckInsEffectAudioSource = null!;
    double lastSuckIn = double.NegativeInfinity;

    public void SuckUp(List<KiroBrick> bricks) => Run(SuckUpOneByOne(bricks));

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

    // From the beginning they are no bricks any more, so that no finger can catch them on their way.
    IEnumerator<Wait> SuckUpOneByOne(List<KiroBrick> bricks)
    {
        var corner = Camera.Main?.FromScreen(new(Screen.Width, Screen.Height, 20)) ?? default;
        var things = bricks.OrderBy(brick => Vector3.DistanceSquared(brick.Transform.Position, corner)).Select(brick => brick.Transform)
            .ToList();
        foreach (var brick in bricks)
        {
            brick.Transform.Parent = null;
            // It lasts until the end of the frame, and a finger that is lifted meanwhile would put it back, as would its own landing.
            brick.Interactable = false;
            brick.StopCoroutines();
            brick.Get<PhysicsBody>()?.Remove();
            brick.Remove();
        }
        fadeDelay?.Stop();
        Fade(1, building.vacuumLoopPitch, .3f);
        float interval = MathF.Min(1f / things.Count, .25f);
        foreach (var target in things)
        {
            Run(FlyAway(target));
            yield return interval < Time.PhysicsStep ? Wait.Frame : Wait.Seconds(interval);
        }
        // Unless the building is cleared again before.
        After(ref fadeDelay, 1, () => Fade(0, 0, 1.5f));
    }

    IEnumerator<Wait> FlyAway(Transform target)
    {
        yield return Wait.For(new SuckUpEffect { Shake = building.shakeCurve, RiseSpeed = 2 * building.pegHeight }.Take(target));
        PlaySuckIn();
    }

    // Two bricks that go at once make one sound.
    void PlaySuckIn()
    {
        if (building.suckInClips.Length == 0 || suckInsEffectAudioSource.IsPlaying && Time.Now - lastSuckIn <= .01) return;
        lastSuckIn = Time.Now;
        suckInsEffectAudioSource.Pitch = Chance.Range(.8f, 1.2f);
        suckInsEffectAudioSource.PlayOneShot(Chance.Pick(building.suckInClips));
    }

    // Its motor starts up, or runs down to a stop.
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
