namespace Toybox.Synth;

/// <summary>Ears for a machine without speakers.</summary>
/// <param name="Attack">Seconds from the first audible moment to the loudest.</param>
/// <param name="SpectralCentroid">The balance point of the spectrum in hertz: 500 is dull, 1500 clear, 4000 sharp.</param>
/// <param name="Harshness">Energy above 6 kHz against the whole, in decibels; -25 and below is kind to small ears.</param>
/// <param name="MaxEdgeJump">The largest jump at the start, the end or a loop's seam, against the peak.</param>
public readonly record struct AudioMetrics(double Seconds, double Lufs, double Peak, double Attack, double SpectralCentroid,
    double Harshness,
    double DcOffset, double MaxEdgeJump)
{
    public static AudioMetrics Of(Audio sound)
    {
        var samples = sound.Samples;
        double peak = Math.Max(1e-9, samples.Max(Math.Abs));
        int loudest = Array.FindIndex(samples, x => Math.Abs(x) >= .7 * peak);
        int first = Array.FindIndex(samples, x => Math.Abs(x) >= .05 * peak);
        var (centre, harsh) = MeasureSpectrum(samples);
        double edge = sound.Loops
            ? Math.Max(0, Math.Abs(samples[0] - samples[^1]) - samples.Zip(samples.Skip(1), (a, b) => Math.Abs(b - a)).Max())
            : Math.Max(Math.Abs(samples[0]), Math.Abs(samples[^1]));
        return new(sound.Seconds, Loudness.Of(sound), 20 * Math.Log10(peak), (double)(loudest - first) / Audio.Rate, centre, harsh,
            samples.Average(), edge / peak);
    }

    static (double Centre, double Harsh) MeasureSpectrum(float[] samples)
    {
        const int Pitches = 1024;
        // A look sees least at its edges, and a click is all at the beginning.
        samples = [.. new float[Pitches], .. samples];
        double all = 1e-20;
        double above = 1e-20;
        double weighted = 0;
        for (int start = 0; start == 0 || start + 2 * Pitches <= samples.Length; start += 2 * Pitches)
        {
            var powers = Spectrum.Of(samples.AsSpan(start), Pitches);
            for (int i = 1; i < Pitches; i++)
            {
                double pitch = i * Audio.Rate / (2.0 * Pitches);
                all += powers[i];
                weighted += powers[i] * pitch;
                if (pitch > 6000) above += powers[i];
            }
        }
        return (weighted / all, 10 * Math.Log10(above / all));
    }
}
