namespace Toybox.Synth;

/// <summary>Measurements of a sound, with which tests can check its quality.</summary>
/// <param name="AttackSeconds">Time from the first audible sample to the loudest section, in seconds.</param>
/// <param name="CentroidHertz">Spectral centroid, in hertz. A sound is dull at about 500, clear at 1500, and sharp at 4000.</param>
/// <param name="Harshness">Energy above 6 kHz relative to the total energy, in decibels. For small children, it should not exceed
/// -25.</param>
/// <param name="MaxEdgeJump">Largest jump at the start, the end or the seam of a loop, relative to the peak. Large jumps are audible as
/// clicks.</param>
/// <param name="Lufs">Perceived loudness; see <see cref="Loudness"/>.</param>
/// <param name="PeakDecibels">Highest level, in decibels.</param>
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

    /// <summary>Returns the amount by which the jump at the seam of a loop exceeds the largest jump within the loop.</summary>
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
