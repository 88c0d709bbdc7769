namespace Mobbi.HomeSweetHome;

/// <summary>
/// Component for a large alarm clock. When the player taps the clock, its hands turn forward and the next time of day begins.
/// </summary>
public sealed class AlarmSystem_ADAY : BaseProp
{
    /// <summary>Duration of the animation that turns the hands of the clock forward by one hour, in seconds.</summary>
    const float SecondsPerHour = .3f;

    /// <summary>Rotation of the clock's hour hand in the morning, in degrees. The clock shows half past six.</summary>
    const float InitialHourAngle = -197.23f;

    public Transform hourHand = null!;
    public Transform minuteHand = null!;

    Coroutine? turning;

    public enum DayTime { Morning, Noon, Evening, Night }

    public DayTime CurrentDayTime { get; set; }

    /// <summary>Time of day that follows the current one. The morning follows the night.</summary>
    public DayTime NextDayTime => CurrentDayTime is DayTime.Night ? DayTime.Morning : CurrentDayTime + 1;

    /// <summary>Starts the animation that turns the hands of the clock forward by a number of hours.</summary>
    public void animate(float hours)
    {
        const float HourHandDegreesPerHour = 30, MinuteHandDegreesPerHour = 360;
        float startAngle = hourHand.LocalEulerAngles.Z;
        Over(ref turning, hours * SecondsPerHour, progress =>
        {
            float elapsedHours = progress * hours;
            SetHands(startAngle - elapsedHours * HourHandDegreesPerHour, -elapsedHours * MinuteHandDegreesPerHour);
        });
    }

    /// <summary>Makes the clock wobble and plays a sound, as a hint to tap it.</summary>
    public void Wobble()
    {
        Transform.PunchRotation(new(0, 0, 5), seconds: 1, vibrato: 10);
        Transform.Wobble();
        Sound.PlayIfIdle(SFX.default_prompt_01, Transform);
    }

    /// <summary>Sets the clock to the morning immediately, and lets the player tap it.</summary>
    public void Reset()
    {
        turning?.Stop();
        CurrentDayTime = DayTime.Morning;
        SetHands(InitialHourAngle, minuteAngle: 0);
        IsTouchable = true;
    }

    void SetHands(float hourAngle, float minuteAngle)
    {
        hourHand.LocalEulerAngles = new(0, 0, hourAngle);
        minuteHand.LocalEulerAngles = new(0, 0, minuteAngle);
    }
}
