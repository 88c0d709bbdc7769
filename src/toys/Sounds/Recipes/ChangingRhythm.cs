namespace Toybox.Toys.Sounds;

/// <summary>Generates rhythms that speed up or slow down, such as the ticks of a wheel coming to rest.</summary>
static class ChangingRhythm
{
    /// <summary>Returns the beats of a rhythm that steadily speeds up or slows down. The sequence is endless.</summary>
    /// <param name="firstInterval">Time between the first two beats, in seconds.</param>
    /// <param name="intervalFactor">Ratio of each interval to the previous one. Below 1, the beats speed up.</param>
    /// <returns>Start of each beat and the interval to the next one, in seconds.</returns>
    public static IEnumerable<(double Start, double Interval)> GetBeats(double firstInterval, double intervalFactor)
    {
        double start = 0;
        for (double interval = firstInterval; ; interval *= intervalFactor)
        {
            yield return (start, interval);
            start += interval;
        }
    }
}
