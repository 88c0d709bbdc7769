namespace Toybox;

/// <summary>A volume on its way, by the clock of the sounds.</summary>
sealed class Fade
{
    float from = 1;
    float to = 1;
    float seconds;
    double start;

    /// <summary>Once silent, the sound stops.</summary>
    public bool StopsSound { get; private set; }

    public void In(float seconds, double now) => (from, to, this.seconds, start, StopsSound) = (0, 1, seconds, now, false);

    /// <summary>Asked again and again, it still comes to an end.</summary>
    public void Out(float seconds, double now)
    {
        if (StopsSound && start + this.seconds <= now + seconds) return;
        from = Level(now);
        to = 0;
        this.seconds = seconds;
        start = now;
        StopsSound = true;
    }

    public float Level(double now) => seconds <= 0 ? to : from + (to - from) * (float)Math.Clamp((now - start) / seconds, 0, 1);

    public bool IsDone(double now) => StopsSound && now >= start + seconds - Time.Tolerance;
}
