namespace Mobbi;

/// <summary>Plane that crosses the screen. When tapped, it puffs smoke or flies a loop.</summary>
public class ScreenCrossingPlane : ScreenCrosser
{
    /// <summary>Volume of the plane's sound effects, from 0 to 1.</summary>
    const float EffectVolume = .5f;

    const float EngineFadeInSeconds = 2;
    const float EngineFadeOutSeconds = 1.5f;

    /// <summary>Time that the plane takes to fly a loop, in seconds.</summary>
    public float loopTime = 1;

    /// <summary>
    /// Height at which the plane crosses the screen. Only Y is used, as the y coordinate in world space; 0 keeps the current height.
    /// </summary>
    public Vector2 heightRange;

    public ParticleSystem[] smokePuffs = [];

    public Transform? smokePuffParent;

    /// <summary>Probability that the plane puffs smoke when tapped, from 0 to 1. Otherwise, it flies a loop.</summary>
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

    protected override void OnCreated()
    {
        base.OnCreated();
        offCamHandler = this.GetInChildren<OffCameraHandler>(includeInactive: true);
        originalEuler = Transform.EulerAngles;
    }

    protected override bool SetUp()
    {
        bool hasFixedHeight = !heightRange.Y.NearlyEquals(0);
        if (hasFixedHeight) Transform.Position = Transform.Position.With(y: heightRange.Y);
        if (!base.SetUp()) return false;
        FaceDirection();
        TurnSmoke();
        originalEuler = Transform.EulerAngles;
        return true;
    }

    void TurnSmoke()
    {
        if (!smokePuffParent.IsAlive()) return;
        float y = currentDirection == Direction.RIGHT ? 0 : 180;
        smokePuffParent.LocalEulerAngles = smokePuffParent.LocalEulerAngles.With(y: y);
    }

    protected override void OnEnabled()
    {
        if (offCamHandler is not null) offCamHandler.OnOffCamera += OnOffScreen;
        if (!engineLoopAudio.IsAlive()) return;
        engineLoopAudio.Play();
        FadeEngine(from: 0, to: 1, EngineFadeInSeconds);
    }

    protected override void OnTapped()
    {
        if (looping is { IsRunning: true }) return;
        if (GameRandom.NextValue < chanceOfSmokePuff) PuffSmoke();
        else LoopTheLoop();
    }

    void PuffSmoke()
    {
        oneShotAudio.AliveOrNull()?.PlayOneShot(enginePuttSound, EffectVolume);
        foreach (var puff in smokePuffs) puff.Play();
    }

    void LoopTheLoop()
    {
        oneShotAudio.AliveOrNull()?.PlayOneShot(loopTheLoopSound, EffectVolume);
        Over(ref looping, loopTime, progress => Transform.EulerAngles = originalEuler.Add(x: -360 * progress));
    }

    void OnOffScreen(SceneObject plane)
    {
        if (Object.IsActiveInHierarchy) FadeEngine(from: 1, to: 0, EngineFadeOutSeconds);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Transform.EulerAngles = originalEuler;
        if (offCamHandler is not null) offCamHandler.OnOffCamera -= OnOffScreen;
        engineLoopAudio.AliveOrNull()?.Stop();
    }

    void FadeEngine(float from, float to, float seconds) =>
        Over(ref fading, seconds, progress => engineLoopAudio.AliveOrNull()?.Volume = Blend.Lerp(from, to, progress));
}
