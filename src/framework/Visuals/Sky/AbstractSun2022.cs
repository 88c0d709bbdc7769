namespace Mobbi;

/// <summary>
/// Base class for suns that follow the camera. When tapped, the sun spins and wobbles. Several taps in a row make it spin faster and wobble
/// more. It keeps spinning while held.
/// </summary>
public abstract class AbstractSun2022 : AbstractSkyTouchable
{
    // Number of successive taps that make the sun spin faster.
    const int TapsForStrongSpin = 3;

    // Duration of the last full turn, with which the sun stops spinning, in seconds.
    const float SpinDownTime = 4.5f;

    // Duration of the sun's wobble, in seconds.
    const float WobbleTime = 3.5f;

    // Timeout after which the count of successive taps on the sun is reset, in seconds.
    const float tapResetDelay = 1.5f;

    // Spin after a single tap.
    static readonly SpinStyle usualSpin = new(DegreesPerSecond: 180, Seconds: 3);

    // Spin after several successive taps.
    static readonly SpinStyle strongSpin = new(DegreesPerSecond: 240, Seconds: 5);

    /// <summary>Scale change during a wobble as a multiple of <see cref="WobbleStrength"/>, over normalised time (0 to 1).</summary>
    public KeyframeCurve wobbleCurve = new((0, 0), (.1f, .5f), (.22f, -.3f), (.34f, .2f), (.47f, -.13f), (.6f, .08f), (.74f, -.04f),
        (.88f, .02f), (1, 0));

    public AudioVarriables audioVarriables;

    readonly TapStreak taps;
    Vector3 baseRotation;
    Vector3 baseScale;
    CameraFollower? cameraFollower;
    Coroutine? spinning;
    Coroutine? wobbling;
    bool isLongPress;

    protected AbstractSun2022() => taps = new(this, tapResetDelay);

    readonly record struct SpinStyle(float DegreesPerSecond, float Seconds);

    public record struct AudioVarriables(SoundSource? ASource, SoundClip? SunSpin);

    /// <summary>Part of the sun that spins, such as its rays.</summary>
    protected abstract Transform Spinner { get; }

    /// <summary>Amplitude of the wobble: usually, and after several taps in a row.</summary>
    protected abstract (float Usual, float Strong) WobbleStrength { get; }

    /// <summary>Y coordinate of the sun in world space. Null to keep its initial height.</summary>
    protected float? Height { get; set; }

    protected override void OnStarted()
    {
        baseRotation = Spinner.LocalEulerAngles;
        baseScale = Transform.LocalScale;
        cameraFollower = new(Transform, Height ?? Transform.Position.Y);
    }

    protected override void OnLateUpdate() => cameraFollower?.Follow();

    public override void HandleTouch(PointerEvent? eventData, float eventValue, MobbiTouchInputType eventType)
    {
        switch (eventType)
        {
            case MobbiTouchInputType.Tap:
                StartRotation();
                break;

            case MobbiTouchInputType.LongPressBegin:
                eventData?.CanClick = false;
                StartRotation();
                isLongPress = true;
                break;

            case MobbiTouchInputType.LongPressEnd:
                isLongPress = false;
                break;
        }
    }

    public void StartRotation()
    {
        taps.CountTap();
        bool isStrong = taps.Count >= TapsForStrongSpin;
        Restart(ref spinning, Spin(isStrong ? strongSpin : usualSpin));
        Restart(ref wobbling, Wobble(isStrong ? WobbleStrength.Strong : WobbleStrength.Usual));
    }

    IEnumerator<Wait> Spin(SpinStyle style)
    {
        do
        {
            HandleSpinStarted();
            float startAngle = Spinner.LocalEulerAngles.Z;
            yield return Over(style.Seconds, progress => TurnTo(startAngle + style.DegreesPerSecond * style.Seconds * progress));
        }
        while (isLongPress);
        yield return CompleteTurn();
    }

    // Slows the sun down until it has completed its current turn.
    Coroutine CompleteTurn()
    {
        float startAngle = Spinner.LocalEulerAngles.Z;
        float duration = (1 - startAngle / 360) * SpinDownTime;
        return Over(duration, progress => TurnTo(Blend.Lerp(startAngle, 360, Easing.Quadratic.Out(progress))));
    }

    /// <summary>Called when the sun starts to spin. Does nothing by default.</summary>
    protected virtual void HandleSpinStarted() { }

    void TurnTo(float angle) => Spinner.LocalEulerAngles = baseRotation with { Z = angle };

    IEnumerator<Wait> Wobble(float strength)
    {
        do
        {
            audioVarriables.ASource.AliveOrNull()?.PlayOneShot(audioVarriables.SunSpin);
            yield return Over(WobbleTime, progress =>
            {
                float scaleChange = wobbleCurve.Evaluate(Easing.Quadratic.Out(progress)) * strength;
                Transform.LocalScale = baseScale + new Vector3(scaleChange);
            });
        }
        while (isLongPress);
    }

    protected override void ResetState()
    {
        if (cameraFollower is null) return;
        Transform.LocalScale = baseScale;
        taps.Reset();
        isLongPress = false;
    }
}
