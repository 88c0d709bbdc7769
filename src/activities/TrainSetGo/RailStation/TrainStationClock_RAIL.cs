using Mobbi.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>Station clock that shows the local time. Its hands spin when tapped. It faces +z.</summary>
public class TrainStationClock_RAIL : AbstractTappable
{
    // Time that a clock hand takes to move to a new minute or hour, in seconds.
    const float handRotationSpeed = .1f;

    // How long the clock hands spin after a tap, in seconds.
    const float spinDuration = 1;

    const int numSpins = 3;

    public Transform hourHand = null!;
    public Transform minuteHand = null!;

    /// <summary>Parent of both clock hands. A spin rotates only this parent, so that the hands can keep the time.</summary>
    public Transform handsParent = null!;

    /// <summary>
    /// Rotation of the clock hands at twelve o'clock, as Euler angles in degrees. The z angle is ignored, because it depends on the time.
    /// </summary>
    public Vector3 handRotation;

    /// <summary>Returns the time to show on the clock. Defaults to the local time of the device.</summary>
    public Func<DateTime> clock = static () => DateTime.Now;

    int oldMinutes = -1;
    Coroutine? spinning;

    public event Action? OnClockSpin;

    public void UpdateTime(int hours, int minutes)
    {
        var (hourAngle, minuteAngle) = AnalogClock.GetHandAngles(hours, minutes);
        hourHand.RotateLocalTo(handRotation with { Z = hourAngle }, handRotationSpeed).WithEase(Ease.OutBounce);
        minuteHand.RotateLocalTo(handRotation with { Z = minuteAngle }, handRotationSpeed).WithEase(Ease.OutBounce);
        oldMinutes = minutes;
    }

    public void SpinHands() => Restart(ref spinning, Spin());

    IEnumerator<Wait> Spin()
    {
        Sound.Restart(Audio_TrainSetGo.SFX.tsg_clock_spin, Transform);
        var restRotation = handsParent.LocalRotation;
        try
        {
            yield return Over(spinDuration, progress =>
            {
                float angle = Easing.Quadratic.Out(progress) * numSpins * 360;
                handsParent.LocalRotation = restRotation * Angle.Euler(0, 0, angle);
            });
        }
        finally { handsParent.LocalRotation = restRotation; }
    }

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
}
