using Mobbi.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>Shows what time it is where the child is, and whirls its hands round when it is tapped. Its face looks along z.</summary>
public class TrainStationClock_RAIL : AbstractTappable
{
    // Seconds.
    const float handRotationSpeed = .1f;
    const float spinDuration = 1;

    const int numSpins = 3;

    public Transform hourHand = null!;
    public Transform minuteHand = null!;

    /// <summary>Is turned as a whole, so that the hands go on keeping time.</summary>
    public Transform handsParent = null!;

    /// <summary>How a hand is turned at twelve, in degrees; its z is the hand's own.</summary>
    public Vector3 handRotation;

    /// <summary>The time of the device, unless somebody tells another.</summary>
    public Func<DateTime> clock = static () => DateTime.Now;

    int oldMinutes = -1;
    Coroutine? spinning;

    public event Action? OnClockSpin;

    public void UpdateTime(int hours, int minutes)
    {
        var (hour, minute) = AnalogClock.AnglesAt(hours, minutes);
        hourHand.RotateLocalTo(handRotation with { Z = hour }, handRotationSpeed).Eased(Ease.OutBounce);
        minuteHand.RotateLocalTo(handRotation with { Z = minute }, handRotationSpeed).Eased(Ease.OutBounce);
        oldMinutes = minutes;
    }

    public void SpinHands() => Restart(ref spinning, Spin());

    protected override void OnUpdate()
    {
        var now = clock();
        if (now.Minute != oldMinutes) UpdateTime(now.Hour, now.Minute);
    }

    protected override void HandleTap()
    {
        if (spinning is { IsRunning: true }) return;
        SpinHands();
        OnClockSpin?.Invoke();
    }

    IEnumerator<Wait> Spin()
    {
        Sound.Restart(Audio_TrainSetGo.SFX.tsg_clock_spin, Transform);
        var atRest = handsParent.LocalRotation;
        try
        {
            yield return Over(spinDuration, progress =>
                handsParent.LocalRotation = atRest * Angle.Euler(0, 0, Easing.Quadratic.Out(progress) * numSpins * 360));
        }
        finally { handsParent.LocalRotation = atRest; }
    }
}
