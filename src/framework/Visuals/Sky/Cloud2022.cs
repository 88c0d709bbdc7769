namespace Mobbi;

/// <summary>
/// Cloud that drifts across the scene in a loop. A tap starts or stops the rain, which also stops by itself after a while.
/// </summary>
public class Cloud2022 : AbstractSkyTouchable
{
    // Number of raindrops that the cloud emits per second.
    const float BaseRateOverTime = 7.5f;

    // Duration of the cloud's wobble, in seconds.
    const float WobbleTime = .65f;

    // Delay after which the rain stops automatically, in seconds.
    const float toggleOffDelay = 8;

    /// <summary>Scale change of the cloud during a wobble, over normalised time (0 to 1).</summary>
    public KeyframeCurve wobbleCurve = new((0, 0), (.15f, .16f), (.4f, -.08f), (.65f, .04f), (1, 0));

    public ParticleSystem? rainParticleSystem;

    /// <summary>Horizontal speed of the cloud, in units per second. Negative values are to the left.</summary>
    public float cloudSpeed = -.3f;

    /// <summary>Range of the cloud's x coordinate: minimum (X) and maximum (Y). The cloud wraps around at the ends.</summary>
    public Vector2 xMinMax = new(-75, 75);

    /// <summary>
    /// Type of touch that starts or stops the rain. Use <see cref="MobbiTouchInputType.TouchBegin"/> for an immediate reaction.
    /// </summary>
    public MobbiTouchInputType rainTouchType = MobbiTouchInputType.Tap;

    public AudioVarriables audioVarriables;

    Vector3 baseScale = Vector3.One;
    Coroutine? wobbling;
    Coroutine? rainTimeout;
    bool isRainActive;

    public record struct AudioVarriables(SoundSource? ASource, SoundClip? CloudPuff);

    protected override void OnCreated()
    {
        base.OnCreated();
        baseScale = Transform.LocalScale;
        if (this.Get<Renderer>() is { } cloud) rainParticleSystem?.SortingOrder = cloud.SortingOrder - 1;
        SetRainfallParticleSystem();
    }

    protected override void OnUpdate()
    {
        Transform.Position += new Vector3(cloudSpeed * Time.Delta, 0, 0);
        LoopCloud();
    }

    /// <summary>Wraps the cloud around to the other end of its range when it has reached one end.</summary>
    public void LoopCloud()
    {
        float x = Transform.Position.X;
        if (cloudSpeed < 0 && x < xMinMax.X) Transform.Position = Transform.Position.With(x: xMinMax.Y);
        else if (cloudSpeed > 0 && x > xMinMax.Y) Transform.Position = Transform.Position.With(x: xMinMax.X);
    }

    public override void HandleTouch(PointerEvent? eventData, float eventValue, MobbiTouchInputType eventType)
    {
        if (eventType != rainTouchType) return;
        ToggleRainfall();
        Wobble();
        audioVarriables.ASource.AliveOrNull()?.PlayOneShot(audioVarriables.CloudPuff);
    }

    void Wobble() =>
        Over(ref wobbling, WobbleTime, progress => Transform.LocalScale = baseScale + new Vector3(wobbleCurve.Evaluate(progress)));

    public void ToggleRainfall()
    {
        isRainActive = !isRainActive;
        SetRainfallParticleSystem();
        if (isRainActive) After(ref rainTimeout, toggleOffDelay, ToggleRainfall);
        else rainTimeout?.Stop();
    }

    /// <summary>Sets the emission rate of the raindrops, depending on whether it is raining.</summary>
    public void SetRainfallParticleSystem() => rainParticleSystem.AliveOrNull()?.Rate = isRainActive ? BaseRateOverTime : 0;

    protected override void ResetState()
    {
        Transform.LocalScale = baseScale;
        if (isRainActive) ToggleRainfall();
    }
}
