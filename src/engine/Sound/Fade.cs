namespace Toybox;

/// <summary>Fade-in or fade-out of a sound. All times are in seconds on the <see cref="Sound.Now"/> clock.</summary>
sealed class Fade
{
    float startLevel = 1;
    float endLevel = 1;
    float duration;
    double startTime;

    /// <summary>Whether this is a fade-out, after which the sound stops.</summary>
    public bool StopsSound => endLevel == 0;

    /// <summary>Starts a fade-in from silence to full volume.</summary>
    public void StartFadeIn(float seconds, double now) => Start(from: 0, to: 1, seconds, now);

    /// <summary>Starts a fade-out from the current volume to silence. Does not prolong a fade-out that would end sooner.</summary>
    public void StartFadeOut(float seconds, double now)
    {
        if (StopsSound && startTime + duration <= now + seconds) return;
        Start(from: GetLevel(now), to: 0, seconds, now);
    }

    /// <summary>Returns the volume multiplier at a given time, from 0 to 1.</summary>
    public float GetLevel(double now)
    {
        if (duration <= 0) return endLevel;
        return startLevel + (endLevel - startLevel) * (float)Math.Clamp((now - startTime) / duration, 0, 1);
    }

    /// <summary>Whether the sound has faded out completely.</summary>
    public bool IsDone(double now) => StopsSound && now >= startTime + duration - Time.Tolerance;

    void Start(float from, float to, float seconds, double now)
    {
        startLevel = from;
        endLevel = to;
        duration = seconds;
        startTime = now;
    }
}
