using System.Diagnostics;

namespace Toybox.Game;

/// <summary>Measures the duration of a repeated action, in milliseconds. The measurement allocates no memory.</summary>
sealed class Durations(int count)
{
    readonly double[] sortedTimes = new double[count];

    /// <summary>Runs an action repeatedly and measures each repetition. Replaces the previous measurements.</summary>
    /// <param name="between">Called before each repetition, and not measured.</param>
    public void Measure(Action action, Action? between = null)
    {
        for (int i = 0; i < count; i++)
        {
            between?.Invoke();
            long start = Stopwatch.GetTimestamp();
            action();
            sortedTimes[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(sortedTimes);
    }

    /// <summary>Returns the median and maximum duration.</summary>
    public override string ToString() => $"{sortedTimes[count / 2]:F2} / {sortedTimes[^1]:F1}";
}
