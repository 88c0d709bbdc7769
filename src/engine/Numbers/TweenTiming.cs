namespace Toybox;

/// <summary>Duration, delay, repetition and easing of a tween. Each repetition is called a pass.</summary>
/// <param name="SecondsPerPass">Duration of one pass in seconds, without the delay.</param>
/// <param name="Delay">Delay before the first pass, in seconds.</param>
/// <param name="PassCount">Number of passes. Negative if the tween is endless.</param>
readonly record struct TweenTiming(float SecondsPerPass, Ease Ease, float Delay = 0, int PassCount = 1, LoopMode Loop = LoopMode.Restart)
{
    public bool IsEndless => PassCount < 0;

    /// <summary>Total duration of all passes, in seconds. A tween without a duration cannot repeat endlessly.</summary>
    public double TotalSeconds
    {
        get
        {
            if (SecondsPerPass <= 0) return 0;
            return IsEndless ? double.PositiveInfinity : (double)SecondsPerPass * PassCount;
        }
    }

    /// <summary>Time from the start of the tween to the end of its last pass, in seconds, including the delay.</summary>
    public double SecondsWithDelay => Delay + TotalSeconds;

    public bool RunsBackwards(int pass) => Loop == LoopMode.PingPong && pass % 2 == 1;

    /// <summary>Returns the eased progress at a completed fraction of a pass, from 0 to 1.</summary>
    public float GetProgress(int pass, float fraction) => Ease.Evaluate(RunsBackwards(pass) ? 1 - fraction : fraction);

    /// <summary>
    /// Returns the index of the pass that runs at a given time, and the completed fraction of that pass from 0 to 1. The time is in
    /// seconds, without the delay.
    /// </summary>
    public (int Pass, float Fraction) GetPassAt(double time)
    {
        if (time >= TotalSeconds - Time.Tolerance) return (Math.Max(PassCount, 1) - 1, 1);
        int pass = (int)(time / SecondsPerPass);
        return (pass, (float)(time / SecondsPerPass - pass));
    }

    /// <summary>
    /// Returns a copy of an endless tween's timing that ends after the current pass. The time is in seconds and includes the delay.
    /// </summary>
    public TweenTiming EndingAfter(double seconds)
    {
        double completedPasses = Math.Max(seconds - Delay, 0) / Math.Max(SecondsPerPass, Time.Tolerance);
        return this with { PassCount = (int)completedPasses + 1 };
    }
}
