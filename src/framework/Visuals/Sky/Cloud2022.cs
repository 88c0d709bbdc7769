namespace Mobbi;

/// <summary>A cloud that drifts across the scene, round and round. A tap lets it rain for a while, another one ends that.</summary>
public class Cloud2022 : Component
{
    // Drops a second, and seconds of a wobble.
    const float BaseRateOverTime = 7.5f, WobbleTime = .65f;

    static readonly Wait toggleOffDelay = Wait.Seconds(8);

    readonly RunToken wobbles = new(), timeouts = new();
    Vector3 baseScale = Vector3.One;
    MobbiTouchInput? touchInput;
    bool isRainActive;

    /// <summary>How much it grows over a wobble from 0 to 1.</summary>
    public KeyCurve wobbleCurve = new((0, 0), (.15f, .16f), (.4f, -.08f), (.65f, .04f), (1, 0));

    public ParticleSystem? rainParticleSystem;

    /// <summary>Units a second along x.</summary>
    public float cloudSpeed = -.3f;

    /// <summary>Where it leaves the scene, and comes in again on the other side.</summary>
    public Vector2 xMinMax = new(-75, 75);

    /// <summary>What it answers; <see cref="MobbiTouchInputType.TouchBegin"/> is at once.</summary>
    public MobbiTouchInputType answersTo = MobbiTouchInputType.Tap;

    public AudioVarriables audioVarriables;

    public record struct AudioVarriables(SoundSource? ASource, SoundClip? CloudPuff);

    public void HandleTouch(PointerEvent? eventData, float eventValue, MobbiTouchInputType eventType)
    {
        if (eventType != answersTo) return;
        ToggleRainfall();
        Run(Wobble());
        audioVarriables.ASource.OrNone()?.PlayOneShot(audioVarriables.CloudPuff);
    }

    public void ToggleRainfall()
    {
        isRainActive = !isRainActive;
        SetRainfallParticleSystem();
        timeouts.Cancel();
        if (isRainActive) Run(ToggleOff());
    }

    public void SetRainfallParticleSystem() => rainParticleSystem.OrNone()?.Rate = isRainActive ? BaseRateOverTime : 0;

    public void LoopCloud()
    {
        float x = Transform.Position.X;
        if (cloudSpeed < 0 && x < xMinMax.X) Transform.Position = Transform.Position.With(x: xMinMax.Y);
        else if (cloudSpeed > 0 && x > xMinMax.Y) Transform.Position = Transform.Position.With(x: xMinMax.X);
    }

    protected override void OnCreated()
    {
        baseScale = Transform.LocalScale;
        if (this.Get<Renderer>() is { } cloud) rainParticleSystem!.SortingOrder = cloud.SortingOrder - 1;
        touchInput = Object.GetOrAdd<MobbiTouchInput>();
        touchInput.OnTouch -= HandleTouch;
        touchInput.OnTouch += HandleTouch;
        SetRainfallParticleSystem();
    }

    protected override void OnDestroyed() => touchInput!.OnTouch -= HandleTouch;

    protected override void OnUpdate()
    {
        Transform.Position += new Vector3(cloudSpeed * Time.Delta, 0, 0);
        LoopCloud();
    }

    protected override void OnFocus(bool hasFocus)
    {
        if (hasFocus) return;
        StopRoutines();
        Rest();
    }

    protected override void OnDisabled() => Rest();

    // Without its routines nobody is left to end the rain.
    void Rest()
    {
        Transform.LocalScale = baseScale;
        if (isRainActive) ToggleRainfall();
    }

    IEnumerator<Wait> ToggleOff()
    {
        var run = timeouts.Next();
        yield return toggleOffDelay;
        if (run.IsNewest && isRainActive) ToggleRainfall();
    }

    IEnumerator<Wait> Wobble()
    {
        var run = wobbles.Next();
        for (float time = 0; time < WobbleTime; time += Time.Delta)
        {
            Transform.LocalScale = baseScale + new Vector3(wobbleCurve.At(time / WobbleTime));
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        Transform.LocalScale = baseScale;
    }
}
