namespace Mobbi;

/// <summary>
/// A sun that rides along with the camera. Tapped, it spins and wobbles; tapped again and again, it does so harder; held, it goes on.
/// </summary>
public abstract class AbstractSun2022 : AbstractSkyTouchable
{
    // More quick taps than these spin it harder.
    const int MultiSpinCount = 2;

    // Degrees a second, usually and harder.
    const float BaseRotationAmount = 180;
    const float MultiSpinRotationAmount = 240;

    // Seconds, usually and harder.
    const float SpinTime = 3;
    const float MultiSpinTime = 5;

    // Seconds that it would take for a whole turn when it runs out.
    const float SpinDownTime = 4.5f;

    // Seconds of a wobble.
    const float WobbleTime = 3.5f;

    // Seconds without a tap after which they are counted anew.
    const float tapResetDelay = 1.5f;

    /// <summary>How much it grows over a wobble from 0 to 1, as a share of what this sun grows at most.</summary>
    public KeyCurve wobbleCurve = new((0, 0), (.1f, .5f), (.22f, -.3f), (.34f, .2f), (.47f, -.13f), (.6f, .08f), (.74f, -.04f),
        (.88f, .02f), (1, 0));

    public AudioVarriables audioVarriables;

    Vector3 baseRotation;
    Vector3 baseScale;
    CameraFollower? ride;
    Coroutine? spinning;
    Coroutine? wobbling;
    Coroutine? tapReset;
    int tapCount;
    bool isLongPress;

    public record struct AudioVarriables(SoundSource? ASource, SoundClip? SunSpin);

    /// <summary>What turns.</summary>
    protected abstract Transform Spinner { get; }

    /// <summary>How much it grows: with the first two taps, and with more.</summary>
    protected abstract (float Usual, float Strong) WobbleStrength { get; }

    /// <summary>Where it stays whatever the camera does; its own height if there is none.</summary>
    protected float? Height { get; set; }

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
        bool isStrong = ++tapCount > MultiSpinCount;
        Restart(ref spinning, isStrong ? Spin(MultiSpinRotationAmount, MultiSpinTime) : Spin(BaseRotationAmount, SpinTime));
        Restart(ref wobbling, Wobble(isStrong ? WobbleStrength.Strong : WobbleStrength.Usual));
        After(ref tapReset, tapResetDelay, () => tapCount = 0);
    }

    /// <summary>Each spin begins.</summary>
    protected virtual void HandleSpin() { }

    protected override void OnStarted()
    {
        baseRotation = Spinner.LocalAngles;
        baseScale = Transform.LocalScale;
        ride = new(Transform, Height ?? Transform.Position.Y);
    }

    protected override void OnLateUpdate() => ride?.Follow();

    protected override void Rest()
    {
        if (ride is null) return;
        Transform.LocalScale = baseScale;
        tapCount = 0;
        isLongPress = false;
    }

    IEnumerator<Wait> Spin(float speed, float duration)
    {
        do
        {
            HandleSpin();
            float from = Spinner.LocalAngles.Z;
            yield return Over(duration, progress => TurnTo(from + speed * duration * progress));
        }
        while (isLongPress);
        float start = Spinner.LocalAngles.Z;
        yield return Over((1 - start / 360) * SpinDownTime, progress => TurnTo(Blend.Lerp(start, 360, Easing.Quadratic.Out(progress))));
    }

    void TurnTo(float angle) => Spinner.LocalAngles = baseRotation with { Z = angle };

    IEnumerator<Wait> Wobble(float strength)
    {
        do
        {
            audioVarriables.ASource.OrNull()?.PlayOneShot(audioVarriables.SunSpin);
            yield return Over(WobbleTime,
                progress => Transform.LocalScale = baseScale
                + new Vector3(wobbleCurve.Evaluate(Easing.Quadratic.Out(progress)) * strength));
        }
        while (isLongPress);
    }
}
