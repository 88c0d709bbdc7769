using System.Diagnostics;

namespace Toybox.Game;

/// <summary>Durations of an action that is repeated, in milliseconds. Measuring them allocates no memory.</summary>
sealed class Durations(int count)
{
    readonly double[] sortedTimes = new double[count];

    /// <summary>Runs an action repeatedly, and replaces the previous durations.</summary>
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

    /// <summary>Returns the median and the longest duration.</summary>
    public override string ToString() => $"{sortedTimes[count / 2]:F2} / {sortedTimes[^1]:F1}";
}
