namespace Mobbi.HomeSweetHome;

/// <summary>Large alarm clock that advances the time of day when tapped.</summary>
public sealed class AlarmSystem_ADAY : BaseProp
{
    /// <summary>Time that the animated clock hands take to advance by one hour, in seconds.</summary>
    const float SecondsPerHour = .3f;

    /// <summary>Angle of the hour hand in the morning, in degrees. Corresponds to half past six.</summary>
    const float InitialHourAngle = -197.23f;

    public Transform hourHand = null!;
    public Transform minuteHand = null!;

    Coroutine? turning;

    public enum DayTime { Morning, Noon, Evening, Night }

    public DayTime CurrentDayTime { get; set; }

    /// <summary>Next time of day. Wraps around from night to morning.</summary>
    public DayTime NextDayTime => CurrentDayTime is DayTime.Night ? DayTime.Morning : CurrentDayTime + 1;

    /// <summary>Animates the clock hands forward by a number of hours.</summary>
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

    /// <summary>Wobbles the clock and plays a sound, to prompt the player to tap it.</summary>
    public void Wobble()
    {
        Transform.PunchRotation(new(0, 0, 5), seconds: 1, vibrato: 10);
        Transform.Wobble();
        Sound.PlayIfIdle(SFX.default_prompt_01, Transform);
    }

    /// <summary>Resets the clock to the morning without an animation, and makes it tappable.</summary>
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
