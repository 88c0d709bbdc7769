namespace Toybox.Synth;

/// <summary>Audio quality metrics of a sound, for use in tests.</summary>
/// <param name="AttackSeconds">Attack time, from the first audible to the first loud sample, in seconds.</param>
/// <param name="CentroidHertz">Spectral centroid, in hertz. 500 sounds dull, 1500 clear, and 4000 sharp.</param>
/// <param name="Harshness">Energy above 6 kHz relative to the total energy, in decibels. Should not exceed -25 for small children.</param>
/// <param name="MaxEdgeJump">Largest discontinuity at the start, the end or the loop seam, relative to the peak. Large values cause audible
/// clicks.</param>
/// <param name="Lufs">Perceived loudness, in LUFS; see <see cref="Loudness"/>.</param>
/// <param name="PeakDecibels">Peak level, in decibels relative to full scale (dBFS).</param>
public readonly record struct AudioMetrics(double Seconds, double Lufs, double PeakDecibels, double AttackSeconds, double CentroidHertz,
    double Harshness, double DcOffset, double MaxEdgeJump)
{
    public static AudioMetrics Measure(Audio sound)
    {
        // Levels at which the attack begins and ends, relative to the peak.
        const double AudibleFraction = .05;
        const double LoudFraction = .7;
        var samples = sound.Samples;
        double peak = Math.Max(1e-9, samples.Max(Math.Abs));
        int attackLength = FindFirst(LoudFraction * peak) - FindFirst(AudibleFraction * peak);
        double attack = (double)attackLength / Audio.SampleRate;
        var (centroid, harshness) = MeasureSpectrum(samples);
        double edgeJump = sound.Loops ? MeasureSeamJump(samples) : Math.Max(Math.Abs(samples[0]), Math.Abs(samples[^1]));
        return new(sound.Seconds, Loudness.Measure(sound), PeakDecibels: 20 * Math.Log10(peak), attack, centroid, harshness,
            DcOffset: samples.Average(), MaxEdgeJump: edgeJump / peak);

        int FindFirst(double level) => Array.FindIndex(samples, sample => Math.Abs(sample) >= level);
    }

    /// <summary>Returns how much the discontinuity at a loop's seam exceeds the largest jump between samples within the loop.</summary>
    static double MeasureSeamJump(float[] samples)
    {
        float largestWithin = samples.Zip(samples.Skip(1), (a, b) => Math.Abs(b - a)).Max();
        return Math.Max(0, Math.Abs(samples[0] - samples[^1]) - largestWithin);
    }

    static (double Centroid, double Harshness) MeasureSpectrum(float[] samples)
    {
        const int BinCount = 1024;
        const int WindowSize = 2 * BinCount;
        const double HarshFrequency = 6000;
        const double MinPower = 1e-20;
        // Adds silence before the sound, since a click at its start would otherwise be at the edge of the window, where the spectrum is
        // least sensitive.
        float[] paddedSamples = [.. new float[BinCount], .. samples];
        double total = MinPower;
        double harsh = MinPower;
        double weighted = 0;
        for (int start = 0; start == 0 || start + WindowSize <= paddedSamples.Length; start += WindowSize)
        {
            var powers = Spectrum.ComputePower(paddedSamples.AsSpan(start), BinCount);
            for (int bin = 1; bin < BinCount; bin++)
            {
                double frequency = Spectrum.GetFrequency(bin, BinCount);
                total += powers[bin];
                weighted += powers[bin] * frequency;
                if (frequency > HarshFrequency) harsh += powers[bin];
            }
        }
        return (weighted / total, 10 * Math.Log10(harsh / total));
    }
}
