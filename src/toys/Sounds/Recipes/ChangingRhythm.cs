namespace Toybox.Toys.Sounds;

/// <summary>Endless sequence of beats that become faster or slower, such as the ticks of a wheel that comes to rest.</summary>
static class ChangingRhythm
{
    /// <param name="firstInterval">Time between the first two beats, in seconds.</param>
    /// <param name="intervalFactor">Ratio of each interval to the previous one. Below 1, the beats become faster.</param>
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
