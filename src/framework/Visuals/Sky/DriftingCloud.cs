namespace Mobbi;

/// <summary>
/// A distant cloud that drifts, and comes in again on the other side when it has left the picture. It rains when it is touched.
/// </summary>
public class DriftingCloud : DistantBGElement, IPointerDown
{
    readonly RunToken taps = new();
    float animatedXOffset;
    Vector3 defaultScale;
    SoundSource? aSource;
    Renderer? look;

    /// <summary>Units a second.</summary>
    public float driftSpeed;

    /// <summary>Its size over a wobble from 0 to 1.</summary>
    public KeyCurve tapWobbleCurve = new((0, 1), (.12f, 1.14f), (.3f, .92f), (.5f, 1.05f), (.72f, .98f), (1, 1));

    /// <summary>Seconds.</summary>
    public float tapWobbleDuration = 1, rainDuration = 6;

    public ParticleSystem? particleSystem;

    /// <summary>Drops a second.</summary>
    public float rainEmissionRate = 30;

    public SoundClip? tapClip;

    public bool IsRaining { get; private set; }

    public void OnPointerDown(PointerEvent eventData)
    {
        var tap = taps.Next();
        Run(Wobble(tap));
        Run(Rain(tap, IsRaining ? 0 : rainDuration));
        aSource.OrNone()?.PlayOneShot(tapClip);
    }

    public override void UpdatePosition(Vector3 camWraperPos)
    {
        base.UpdatePosition(camWraperPos);
        Transform.Position = Transform.Position.Add(x: animatedXOffset);
    }

    protected override void OnStarted()
    {
        (defaultScale, aSource, look) = (Transform.LocalScale, this.Get<SoundSource>(), this.Get<Renderer>());
        if (look is not null) look.BecameInvisible += ComeInAgain;
    }

    protected override void OnUpdate() => animatedXOffset += driftSpeed * Time.Delta;

    // Its routines have ended, whatever they were about to end.
    protected override void OnDisabled()
    {
        taps.Cancel();
        IsRaining = false;
        particleSystem.OrNone()?.Rate = 0;
        if (defaultScale != Vector3.Zero) Transform.LocalScale = defaultScale;
    }

    protected override void OnDestroyed()
    {
        if (look is not null) look.BecameInvisible -= ComeInAgain;
    }

    // As far from the camera as before, on the other side.
    void ComeInAgain() => animatedXOffset = -(animatedXOffset + 2 * xOffset);

    IEnumerator<Wait> Rain(RunToken.RunOf tap, float duration)
    {
        (particleSystem!.Rate, IsRaining) = (rainEmissionRate, true);
        yield return Wait.Seconds(duration);
        if (tap.IsNewest) (particleSystem.Rate, IsRaining) = (0, false);
    }

    IEnumerator<Wait> Wobble(RunToken.RunOf tap)
    {
        for (float time = 0; time < tapWobbleDuration; time += Time.Delta)
        {
            Transform.LocalScale = defaultScale * tapWobbleCurve.At(time / tapWobbleDuration);
            yield return Wait.Frame;
            if (!tap.IsNewest) yield break;
        }
        Transform.LocalScale = defaultScale;
    }
}
