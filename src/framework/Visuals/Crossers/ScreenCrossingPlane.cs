namespace Mobbi;

/// <summary>Plane that crosses the screen. When tapped, it emits smoke or flies a loop.</summary>
public class ScreenCrossingPlane : ScreenCrosser
{
    /// <summary>Volume of the plane's sound effects, from 0 to 1.</summary>
    const float Loudness = .5f;

    /// <summary>Time that the plane takes to fly a loop, in seconds.</summary>
    public float loopTime = 1;

    /// <summary>
    /// Y coordinate at which the plane crosses the screen, in the Y component. 0 keeps the current height. The X component is not used.
    /// </summary>
    public Vector2 heightRange;

    public ParticleSystem[] smokePuffs = [];

    public Transform? smokePuffParent;

    /// <summary>Probability that a tap makes the plane emit smoke, from 0 to 1. Otherwise, the plane flies a loop.</summary>
    public float chanceOfSmokePuff = .5f;

    public SoundSource? oneShotAudio;
    public SoundSource? engineLoopAudio;

    public SoundClip? loopTheLoopSound;
    public SoundClip? enginePuttSound;

    Coroutine? fading;
    Coroutine? looping;

    // World rotation of the plane in level flight, as Euler angles in degrees.
    Vector3 originalEuler;
    OffCameraHandler? offCamHandler;

    protected override void OnTapped()
    {
        if (looping is { IsRunning: true }) return;
        if (GameRandom.NextValue < chanceOfSmokePuff) PuffSmoke();
        else LoopTheLoop();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        offCamHandler = this.GetInChildren<OffCameraHandler>(includeInactive: true);
        originalEuler = Transform.EulerAngles;
    }

    protected override void OnEnabled()
    {
        if (offCamHandler is not null) offCamHandler.OnOffCamera += OnOffScreen;
        if (!engineLoopAudio.IsAlive()) return;
        engineLoopAudio.Play();
        FadeVolume(0, 1, seconds: 2);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Transform.EulerAngles = originalEuler;
        if (offCamHandler is not null) offCamHandler.OnOffCamera -= OnOffScreen;
        engineLoopAudio.AliveOrNull()?.Stop();
    }

    protected override bool SetUp()
    {
        if (!heightRange.Y.NearlyEquals(0)) Transform.Position = Transform.Position.With(y: heightRange.Y);
        if (!base.SetUp()) return false;
        FaceDirection();
        if (smokePuffParent.IsAlive())
            smokePuffParent.LocalEulerAngles = smokePuffParent.LocalEulerAngles.With(y: currentDirection == Direction.RIGHT ? 0 : 180);
        originalEuler = Transform.EulerAngles;
        return true;
    }

    void OnOffScreen(SceneObject plane)
    {
        if (Object.IsActiveInHierarchy) FadeVolume(1, 0, seconds: 1.5f);
    }

    void PuffSmoke()
    {
        oneShotAudio.AliveOrNull()?.PlayOneShot(enginePuttSound, Loudness);
        foreach (var puff in smokePuffs) puff.Play();
    }

    void LoopTheLoop()
    {
        oneShotAudio.AliveOrNull()?.PlayOneShot(loopTheLoopSound, Loudness);
        Over(ref looping, loopTime, progress => Transform.EulerAngles = originalEuler.Add(x: -360 * progress));
    }

    void FadeVolume(float from, float to, float seconds) =>
        Over(ref fading, seconds, progress => engineLoopAudio.AliveOrNull()?.Volume = Blend.Lerp(from, to, progress));
}
