namespace Toybox;

/// <summary>Volume fade of a sound. All times are in seconds on the <see cref="Sound.Now"/> clock.</summary>
sealed class Fade
{
    float startLevel = 1;
    float endLevel = 1;
    float duration;
    double startTime;

    /// <summary>Whether the sound stops at the end of the fade.</summary>
    public bool StopsSound => endLevel == 0;

    /// <summary>Starts a fade from silence to full volume.</summary>
    public void StartFadeIn(float seconds, double now) => Start(from: 0, to: 1, seconds, now);

    /// <summary>
    /// Starts a fade to silence. Has no effect if the sound is already fading out and would end sooner, so that repeated calls do not
    /// prolong it.
    /// </summary>
    public void StartFadeOut(float seconds, double now)
    {
        if (StopsSound && startTime + duration <= now + seconds) return;
        Start(from: GetLevel(now), to: 0, seconds, now);
    }

    /// <summary>Returns the volume factor at a given time, from 0 to 1.</summary>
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
