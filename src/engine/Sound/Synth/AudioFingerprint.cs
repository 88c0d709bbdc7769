namespace Toybox.Synth;

/// <summary>
/// Acoustic fingerprint, for measuring how similar two sounds are to a listener. Describes how the timbre changes over time, regardless of
/// pitch, volume and length.
/// </summary>
public sealed class AudioFingerprint
{
    /// <summary>Number of equal time sections into which each sound is divided.</summary>
    const int SectionCount = 16;

    /// <summary>Exponent that converts power to perceived loudness: ten times the power sounds twice as loud.</summary>
    const double LoudnessExponent = .3;

    /// <summary>Maximum duration to compare, in seconds. Long enough for a listener to recognise a sound.</summary>
    const double MaxSeconds = 1.2;

    /// <summary>Number of frequency bands, from 100 Hz to 13 kHz.</summary>
    const int BandCount = 42;

    const double MinFrequency = 100;
    const double BandsPerOctave = 6;

    /// <summary>Maximum pitch shift when searching for the best match, in frequency bands.</summary>
    const int MaxShift = 6;

    const int Padding = BandCount;
    const int PaddedBandCount = BandCount + 2 * Padding;

    // Loudness of each band, section by section, with silent bands on both sides of each section.
    readonly float[] paddedBands;
    readonly int centre;

    public AudioFingerprint(Audio sound)
    {
        int sampleCount = Math.Min(sound.Samples.Length, Audio.ToSampleCount(MaxSeconds));
        var powers = MeasureBands(sound.Samples.AsSpan(0, sampleCount));
        double totalPower = powers.Sum();
        centre = FindCentre(powers, totalPower);
        paddedBands = Pad(ToNormalizedLoudness(powers, totalPower));
    }

    /// <summary>Returns the similarity to another sound, from about 0 to 1, regardless of pitch, volume and length.</summary>
    public double GetSimilarity(AudioFingerprint other)
    {
        float best = 0;
        int alignment = centre - other.centre;
        for (int shift = alignment - MaxShift; shift <= alignment + MaxShift; shift++)
        {
            if (Math.Abs(shift) > Padding) continue;
            best = Math.Max(best, DotProductShifted(other, shift));
        }
        return best;
    }

    // Returns the average frequency band, weighted by power.
    static int FindCentre(double[] powers, double totalPower)
    {
        double weighted = 0;
        for (int i = 0; i < powers.Length; i++) weighted += powers[i] * (i % BandCount);
        return (int)Math.Round(weighted / totalPower);
    }

    // Returns the perceived loudness of each band, as a vector with a length of 1.
    static float[] ToNormalizedLoudness(double[] powers, double totalPower)
    {
        float[] loudness = Array.ConvertAll(powers, power => (float)Math.Pow(power / totalPower, LoudnessExponent));
        float length = MathF.Sqrt(loudness.Sum(value => value * value));
        return Array.ConvertAll(loudness, value => value / length);
    }

    // Adds silent bands on both sides of each section. When the bands are shifted, they do not reach the next section.
    static float[] Pad(float[] bands)
    {
        var padded = new float[SectionCount * PaddedBandCount];
        for (int section = 0; section < SectionCount; section++)
            bands.AsSpan(section * BandCount, BandCount).CopyTo(padded.AsSpan(section * PaddedBandCount + Padding));
        return padded;
    }

    // Compares the bands of both sounds after shifting those of this sound down by a number of bands.
    float DotProductShifted(AudioFingerprint other, int shift) =>
        DotProduct(paddedBands.AsSpan(Math.Max(0, shift)), other.paddedBands.AsSpan(Math.Max(0, -shift)));

    static float DotProduct(ReadOnlySpan<float> a, ReadOnlySpan<float> b)
    {
        int length = Math.Min(a.Length, b.Length);
        var vectorSum = Vector<float>.Zero;
        int i = 0;
        for (; i <= length - Vector<float>.Count; i += Vector<float>.Count)
            vectorSum += new Vector<float>(a[i..]) * new Vector<float>(b[i..]);
        float rest = 0;
        for (; i < length; i++) rest += a[i] * b[i];
        return Vector.Sum(vectorSum) + rest;
    }

    /// <summary>Returns the power of each frequency band in each time section, section by section.</summary>
    static double[] MeasureBands(ReadOnlySpan<float> samples)
    {
        const int BinCount = 1024;
        const int Window = 2 * BinCount;
        var powers = new double[SectionCount * BandCount];
        // Adds silence before the sound, since its important start would otherwise be at the edge of the first window, where the spectrum
        // is least sensitive.
        ReadOnlySpan<float> padded = [.. new float[Window / 2], .. samples];
        // The windows overlap. The shorter the sound, the more they do.
        double step = Math.Min(Window / 2, (double)samples.Length / SectionCount);
        for (int i = 0; i * step < samples.Length; i++)
        {
            int start = (int)(i * step);
            int section = (int)((long)start * SectionCount / samples.Length);
            AddToBands(powers.AsSpan(section * BandCount, BandCount), Spectrum.ComputePower(padded[start..], BinCount));
        }
        return powers;
    }

    static void AddToBands(Span<double> bands, double[] spectrum)
    {
        const int FirstBin = 4;
        for (int bin = FirstBin; bin < spectrum.Length; bin++)
        {
            double band = BandsPerOctave * Math.Log2(Spectrum.GetFrequency(bin, spectrum.Length) / MinFrequency);
            if (band >= 0 && band < BandCount) bands[(int)band] += spectrum[bin];
        }
    }
}
