namespace Toybox.Synth;

/// <summary>
/// Fingerprint of a sound, by which sounds can be compared as a listener would. It describes how the timbre changes over time, independent
/// of pitch, volume and length.
/// </summary>
public sealed class AudioFingerprint
{
    /// <summary>Number of sections into which the sound is divided, whatever its length.</summary>
    const int Sections = 16;

    /// <summary>Length of the part that is compared, in seconds. By then, a listener has recognised the sound.</summary>
    const double MaxSeconds = 1.2;

    /// <summary>Number of frequency bands, which reach from 100 Hz to 13 kHz.</summary>
    const int BandCount = 42;

    const double MinFrequency = 100;
    const double BandsPerOctave = 6;

    /// <summary>
    /// Number of bands by which two fingerprints are shifted up and down to find the best match. At first, their centres are aligned.
    /// </summary>
    const int MaxShift = 6;

    const int Padding = BandCount;
    const int Width = BandCount + 2 * Padding;

    // Loudness of each band, section by section. Each section has padding on both sides, so that fingerprints can be shifted.
    readonly float[] bands = new float[Sections * Width];
    readonly int centre;

    public AudioFingerprint(Audio sound)
    {
        var powers = MeasureBands(sound.Samples.AsSpan(0, Math.Min(sound.Samples.Length, Audio.Length(MaxSeconds))));
        double total = 0;
        double weighted = 0;
        for (int i = 0; i < powers.Length; i++)
        {
            total += powers[i];
            weighted += powers[i] * (i % BandCount);
        }
        centre = (int)Math.Round(weighted / total);
        // Ten times the power sounds twice as loud.
        float[] loudness = Array.ConvertAll(powers, power => (float)Math.Pow(power / total, .3));
        float length = MathF.Sqrt(loudness.Sum(value => value * value));
        for (int section = 0; section < Sections; section++)
            for (int band = 0; band < BandCount; band++)
                bands[section * Width + Padding + band] = loudness[section * BandCount + band] / length;
    }

    /// <summary>Returns the similarity to another sound, from about 0 to 1. Pitch, volume and length make no difference.</summary>
    public double Similarity(AudioFingerprint other)
    {
        float best = 0;
        int alignment = centre - other.centre;
        for (int shift = alignment - MaxShift; shift <= alignment + MaxShift; shift++)
        {
            if (Math.Abs(shift) > Padding) continue;
            best = Math.Max(best, DotProduct(bands.AsSpan(Math.Max(0, shift)), other.bands.AsSpan(Math.Max(0, -shift))));
        }
        return best;
    }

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

    /// <summary>Returns the power of each frequency band in each section.</summary>
    static double[] MeasureBands(ReadOnlySpan<float> samples)
    {
        const int BinCount = 1024;
        const int Window = 2 * BinCount;
        const int FirstBin = 4;
        var powers = new double[Sections * BandCount];
        // The spectrum is least sensitive at the edges of its window, but the start of a sound is important. So it gets silence before it.
        ReadOnlySpan<float> padded = [.. new float[Window / 2], .. samples];
        // The windows overlap, more so for short sounds.
        double step = Math.Min(Window / 2, (double)samples.Length / Sections);
        for (int i = 0; i * step < samples.Length; i++)
        {
            int start = (int)(i * step);
            int section = (int)((long)start * Sections / samples.Length);
            var spectrum = Spectrum.Of(padded[start..], BinCount);
            for (int bin = FirstBin; bin < BinCount; bin++)
            {
                double band = BandsPerOctave * Math.Log2(bin * Audio.Rate / (double)Window / MinFrequency);
                if (band >= 0 && band < BandCount) powers[section * BandCount + (int)band] += spectrum[bin];
            }
        }
        return powers;
    }
}
