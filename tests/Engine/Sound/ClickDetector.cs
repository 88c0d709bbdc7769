namespace Toybox.Engine.Tests;

static class ClickDetector
{
    /// <summary>
    /// Asserts that a recording of 200 Hz tones has no audible clicks. These show up as sudden changes in the slope of the waveform.
    /// </summary>
    public static void AssertHasNoClicks(Recording recording) => Assert.InRange(MaxSecondDifference(recording), 0, .004);

    static double MaxSecondDifference(Recording recording)
    {
        var samples = recording.ToMono().Samples;
        double max = 0;
        for (int i = 2; i < samples.Length; i++) max = Math.Max(max, Math.Abs(samples[i] - 2 * samples[i - 1] + samples[i - 2]));
        return max;
    }
}
