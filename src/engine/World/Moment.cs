namespace Toybox;

/// <summary>Point in time on all game clocks (<see cref="Time"/>).</summary>
readonly record struct Moment(double GameTime, double UnscaledTime, long Frame)
{
    public static Moment Now => new(Time.Now, Time.UnscaledNow, Time.FrameCount);

    /// <summary>Whether the given game time has passed since then.</summary>
    public bool HasElapsed(float seconds) => Time.Now >= GameTime + seconds - Time.Tolerance;

    /// <summary>Whether the given time has passed since then, regardless of <see cref="Time.Scale"/>.</summary>
    public bool HasElapsedUnscaled(float seconds) => Time.UnscaledNow >= UnscaledTime + seconds - Time.Tolerance;
}
