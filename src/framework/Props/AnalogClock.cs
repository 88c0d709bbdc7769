namespace Mobbi.Effects;

/// <summary>
/// Analogue clock that displays the current time. Its hands can spin when the player touches it. The clock face points along the z axis.
/// </summary>
public class AnalogClock : Component
{
    // Interval at which the clock hands are updated, in seconds.
    const float UpdateInterval = 60;

    // Duration of a spin of the clock hands, in seconds.
    const float SpinTime = 1;

    // Maximum number of revolutions when a clock hand spins.
    const int MaxTurns = 4;

    // Angle of the hour hand between two hours.
    const int DegreesPerHour = 30;

    // Angle of the minute hand between two minutes.
    const int DegreesPerMinute = 6;

    public Transform hourHand = null!;
    public Transform minuteHand = null!;

    /// <summary>Returns the time to display. Defaults to the local time of the device.</summary>
    public Func<DateTime> clock = static () => DateTime.Now;

    bool isSpinning;

    protected override void OnStarted()
    {
        SetTime();
        CallEvery(UpdateInterval, SetTime);
    }

    public void SetTime()
    {
        if (isSpinning) return;
        var now = clock();
        var (hourAngle, minuteAngle) = GetHandAngles(now.Hour % 12, now.Minute);
        hourHand.LocalEulerAngles = new(0, 0, hourAngle);
        minuteHand.LocalEulerAngles = new(0, 0, minuteAngle);
    }

    /// <summary>Returns the angles of the hour and minute hands for a time, in degrees clockwise from twelve o'clock.</summary>
    public static (float Hour, float Minute) GetHandAngles(int hours, int minutes) =>
        (hours * DegreesPerHour + minutes * DegreesPerHour / 60f, minutes * DegreesPerMinute);

    /// <summary>Spins both hands of the clock. Returns false if they are already spinning.</summary>
    public bool SpinHands()
    {
        if (isSpinning) return false;
        isSpinning = true;
        Spin(hourHand);
        Spin(minuteHand).WhenDone(() =>
        {
            isSpinning = false;
            SetTime();
        });
        return true;
    }

    static Tweener Spin(Transform hand)
    {
        Tweening.Kill(hand);
        return hand.SpinBy(new(0, 0, 360 * GameRandom.Range(1, MaxTurns + 1)), SpinTime).WithEase(Ease.InOutSine);
    }
}
