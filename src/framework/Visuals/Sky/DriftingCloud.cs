namespace Mobbi;

/// <summary>
/// Distant cloud that drifts horizontally, and re-enters on the other side after leaving the screen. A touch starts or stops the rain.
/// </summary>
public class DriftingCloud : DistantBGElement, IPointerDown
{
    /// <summary>Horizontal speed of the cloud, in units per second.</summary>
    public float driftSpeed;

    /// <summary>Scale of the cloud during a wobble, over normalised time (0 to 1).</summary>
    public KeyframeCurve tapWobbleCurve = new((0, 1), (.12f, 1.14f), (.3f, .92f), (.5f, 1.05f), (.72f, .98f), (1, 1));

    /// <summary>Duration of a wobble, in seconds.</summary>
    public float tapWobbleDuration = 1;

    /// <summary>Time after which the rain stops by itself, in seconds.</summary>
    public float rainDuration = 6;

    public ParticleSystem particleSystem = null!;

    /// <summary>Emission rate of the rain, in raindrops per second.</summary>
    public float rainEmissionRate = 30;

    public SoundClip? tapClip;

    float animatedXOffset;
    Vector3 defaultScale;
    SoundSource? aSource;
    Renderer? renderer;
    Coroutine? wobbling;
    Coroutine? rainTimeout;
    bool isRaining;
    bool hasStarted;

    protected override void OnStarted()
    {
        defaultScale = Transform.LocalScale;
        aSource = this.Get<SoundSource>();
        renderer = this.Get<Renderer>();
        if (renderer is not null) renderer.BecameInvisible += WrapAround;
        hasStarted = true;
    }

    protected override void OnUpdate() => animatedXOffset += driftSpeed * Time.Delta;

    public override void UpdatePosition(Vector3 cameraPosition)
    {
        base.UpdatePosition(cameraPosition);
        Transform.Position = Transform.Position.Add(x: animatedXOffset);
    }

    // Moves the cloud to the opposite side of the screen. Its offset from the camera, which includes xOffset, changes its sign.
    void WrapAround() => animatedXOffset = -(animatedXOffset + 2 * xOffset);

    public void OnPointerDown(PointerEvent eventData)
    {
        Wobble();
        ToggleRain();
        aSource.AliveOrNull()?.PlayOneShot(tapClip);
    }

    void Wobble() =>
        Over(ref wobbling, tapWobbleDuration, progress => Transform.LocalScale = defaultScale * tapWobbleCurve.Evaluate(progress));

    void ToggleRain()
    {
        SetRain(!isRaining);
        if (isRaining) After(ref rainTimeout, rainDuration, () => SetRain(false));
        else rainTimeout?.Stop();
    }

    void SetRain(bool value)
    {
        isRaining = value;
        particleSystem.AliveOrNull()?.Rate = isRaining ? rainEmissionRate : 0;
    }

    // The coroutines that would end the rain and the wobble have stopped, so end both here.
    protected override void OnDisabled()
    {
        SetRain(false);
        if (hasStarted) Transform.LocalScale = defaultScale;
    }

    protected override void OnDestroyed()
    {
        if (renderer is not null) renderer.BecameInvisible -= WrapAround;
    }
}
