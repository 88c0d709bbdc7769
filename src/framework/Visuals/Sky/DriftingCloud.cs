namespace Mobbi;

/// <summary>
/// A distant cloud that drifts, and comes in again on the other side when it has left the picture. It rains when it is touched.
/// </summary>
public class DriftingCloud : DistantBGElement, IPointerDown
{
    /// <summary>Units a second.</summary>
    public float driftSpeed;

    /// <summary>Its size over a wobble from 0 to 1.</summary>
    public KeyCurve tapWobbleCurve = new((0, 1), (.12f, 1.14f), (.3f, .92f), (.5f, 1.05f), (.72f, .98f), (1, 1));

    /// <summary>Seconds.⧉2</summary>
    public float tapWobbleDuration = 1;
    public float rainDuration = 6;

    public ParticleSystem particleSystem = null!;

    /// <summary>Drops a second.</summary>
    public float rainEmissionRate = 30;

    public SoundClip? tapClip;

    float animatedXOffset;
    Vector3 defaultScale;
    SoundSource? aSource;
    Renderer? look;
    Coroutine? wobbling;
    Coroutine? drying;

    public bool IsRaining { get; private set; }

    public void OnPointerDown(PointerEvent eventData)
    {
        Over(ref wobbling, tapWobbleDuration, progress => Transform.LocalScale = defaultScale * tapWobbleCurve.Evaluate(progress));
        SetRain(!IsRaining);
        if (IsRaining) After(ref drying, rainDuration, () => SetRain(false));
        else drying?.Stop();
        aSource.OrNull()?.PlayOneShot(tapClip);
    }

    public override void UpdatePosition(Vector3 camWraperPos)
    {
        base.UpdatePosition(camWraperPos);
        Transform.Position = Transform.Position.Add(x: animatedXOffset);
    }

    protected override void OnStarted()
    {
        defaultScale = Transform.LocalScale;
        aSource = this.Get<SoundSource>();
        look = this.Get<Renderer>();
        if (look is not null) look.BecameInvisible += Reenter;
    }

    protected override void OnUpdate() => animatedXOffset += driftSpeed * Time.Delta;

    // Its routines have stopped, so what they would have ended later ends here.
    protected override void OnDisabled()
    {
        SetRain(false);
        if (defaultScale != Vector3.Zero) Transform.LocalScale = defaultScale;
    }

    protected override void OnDestroyed()
    {
        if (look is not null) look.BecameInvisible -= Reenter;
    }

    // As far from the camera as before, on the other side.
    void Reenter() => animatedXOffset = -(animatedXOffset + 2 * xOffset);

    void SetRain(bool isRaining)
    {
        IsRaining = isRaining;
        particleSystem.OrNull()?.Rate = isRaining ? rainEmissionRate : 0;
    }
}
