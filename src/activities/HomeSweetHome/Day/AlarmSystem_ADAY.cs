namespace Mobbi.HomeSweetHome;

/// <summary>The big alarm clock. Its hands run on to the next time of day.</summary>
public sealed class AlarmSystem_ADAY : BaseProp
{
    const float HourSeconds = .3f;
    const float Start = -197.23f;

    public Transform hourHand = null!;
    public Transform minuteHand = null!;

    public enum DayTime { Morning, Noon, Evening, Night }

    public DayTime CurrentDayTime { get; set; }

    public void animate(float hours)
    {
        float hour = hourHand.LocalAngles.Z;
        Over(hours * HourSeconds, progress =>
        {
            hourHand.LocalAngles = new(0, 0, hour - progress * hours * 30);
            minuteHand.LocalAngles = new(0, 0, -progress * hours * 360);
        });
    }

    public void Wobble()
    {
        Transform.PunchRotation(new(0, 0, 5), 1, vibrato: 10);
        Transform.Wobble();
        Sound.PlayIfIdle(SFX.default_prompt_01, Transform);
    }

    public void Reset()
    {
        CurrentDayTime = DayTime.Morning;
        hourHand.LocalAngles = new(0, 0, Start);
        minuteHand.LocalAngles = default;
        IsTouchable = true;
    }
}
