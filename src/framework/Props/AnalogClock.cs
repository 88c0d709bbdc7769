namespace Mobbi.Effects;

/// <summary>
/// Shows what time it is where the child is. Its hands can be sent round for fun. It is built like people: its face looks along z.
/// </summary>
public class AnalogClock : Component
{
    // Seconds.
    const float Tick = 60;
    const float SpinTime = 1;

    const int MaxTurns = 4;

    bool isSpinning;

    public Transform hourHand = null!;
    public Transform minuteHand = null!;

    /// <summary>The time of the device, unless somebody tells another.</summary>
    public Func<DateTime> clock = static () => DateTime.Now;

    /// <summary>Degrees from twelve o'clock.</summary>
    public static (float Hour, float Minute) AnglesAt(int hours, int minutes) => (hours * 30 + minutes * .5f, minutes * 6);

    public void SetTime()
    {
        if (isSpinning) return;
        var now = clock();
        var (hour, minute) = AnglesAt(now.Hour % 12, now.Minute);
        hourHand.LocalAngles = new(0, 0, hour);
        minuteHand.LocalAngles = new(0, 0, minute);
    }

    /// <summary>False if they are on their way round already.</summary>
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

    protected override void OnStarted()
    {
        SetTime();
        CallEvery(Tick, SetTime);
    }

    static Tweener Spin(Transform hand)
    {
        Tweening.Kill(hand);
        return hand.SpinBy(new(0, 0, 360 * Chance.Range(1, MaxTurns + 1)), SpinTime).Eased(Ease.InOutSine);
    }
}
