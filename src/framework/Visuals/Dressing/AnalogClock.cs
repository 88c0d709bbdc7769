namespace Mobbi.Effects;

/// <summary>
/// Shows what time it is where the child is. Its hands can be sent round for fun. It is built like people: its face looks along z.
/// </summary>
public class AnalogClock : Component
{
    // Seconds.
    const float Tick = 60, SpinTime = 1;

    const int MostTurns = 4;

    bool isSpinning;

    public Transform? hourHand, minuteHand;

    /// <summary>The time of the device, unless somebody tells another.</summary>
    public Func<DateTime> clock = static () => DateTime.Now;

    public void SetTime()
    {
        if (isSpinning) return;
        var now = clock();
        hourHand!.LocalAngles = new(0, 0, (now.Minute / 60f + now.Hour % 12) * 30);
        minuteHand!.LocalAngles = new(0, 0, now.Minute * 6);
    }

    public void SpinHands()
    {
        if (isSpinning) return;
        isSpinning = true;
        Spin(hourHand!);
        Spin(minuteHand!).WhenDone(() =>
        {
            isSpinning = false;
            SetTime();
        });
    }

    protected override void OnStarted()
    {
        SetTime();
        CallEvery(Tick, SetTime);
    }

    static Glide Spin(Transform hand)
    {
        Glides.Kill(hand);
        return hand.SpinBy(new(0, 0, 360 * Chance.Between(1, MostTurns + 1)), SpinTime).Eased(Ease.InOutSine);
    }
}
