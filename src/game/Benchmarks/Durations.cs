using System.Diagnostics;

namespace Toybox.Game;

/// <summary>Times repeated runs of an action, in milliseconds, without allocating memory.</summary>
sealed class Durations(int count)
{
    readonly double[] sortedTimes = new double[count];

    /// <summary>Runs an action repeatedly and times each run. Overwrites previous results.</summary>
    /// <param name="between">Untimed action before each run, or null.</param>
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

    /// <summary>Formats the median and maximum duration in milliseconds, for example "4.17 / 9.8".</summary>
    public override string ToString() => $"{sortedTimes[count / 2]:F2} / {sortedTimes[^1]:F1}";
}
