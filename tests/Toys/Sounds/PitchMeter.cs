using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

/// <summary>Measures the pitch of voices by autocorrelation.</summary>
static class PitchMeter
{
    const int Downsampling = 8;
    const int Rate = Audio.SampleRate / Downsampling;

    // Length of the autocorrelation window, in samples at the reduced sample rate.
    const int Window = 240;

    // Range of the pitch, in hertz.
    const int MinPitch = 65;
    const int MaxPitch = 400;
    const int MinPeriod = Rate / MaxPitch;
    const int MaxPeriod = Rate / MinPitch;

    /// <summary>Returns the median pitch of the loud sections of ten spoken numbers, in hertz.</summary>
    public static double MeasurePitch(string language)
    {
        var pitches = new List<double>();
        foreach (int number in Enumerable.Range(1, 10))
        {
            float[] original = SpokenNumbers.LoadRecording(language, number).LowPass(700).Samples;
            float[] samples = [.. original.Where(static (_, i) => i % Downsampling == 0)];
            double averagePower = samples.Average(static sample => sample * sample);
            for (int start = 0; start + Window + MaxPeriod < samples.Length; start += Window / 2)
            {
                bool isLoud = Correlate(samples, start, 0) >= averagePower * Window;
                if (isLoud) pitches.Add((double)Rate / FindPeriod(samples, start));
            }
        }
        return pitches.Order().ElementAt(pitches.Count / 2);
    }

    static int FindPeriod(float[] samples, int start)
    {
        const double PeakTolerance = .06;
        double power = Correlate(samples, start, 0);
        double[] correlations = [.. Enumerable.Range(MinPeriod, MaxPeriod - MinPeriod)
            .Select(period => Correlate(samples, start, period) / Math.Sqrt(power * Correlate(samples, start + period, 0)))];
        double maxCorrelation = correlations.Max();
        // Multiples of the period have a high correlation too, so the shortest period is returned.
        return MinPeriod + Array.FindIndex(correlations, correlation => correlation > maxCorrelation - PeakTolerance);
    }

    static double Correlate(float[] samples, int start, int lag)
    {
        double sum = 0;
        for (int i = start; i < start + Window; i++) sum += samples[i] * samples[i + lag];
        return sum;
    }
}
