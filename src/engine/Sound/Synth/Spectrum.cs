using System.Numerics;

namespace Toybox.Synth;

/// <summary>Calculates the power spectrum of a short section of sound with a fast Fourier transform (FFT).</summary>
public static class Spectrum
{
    /// <summary>Returns the power in evenly spaced frequency bins, from 0 Hz to half of <see cref="Audio.SampleRate"/>.</summary>
    /// <param name="binCount">Number of frequency bins. Must be a power of two. Twice as many samples are analysed, padded with silence if
    /// necessary.</param>
    public static double[] ComputePower(ReadOnlySpan<float> samples, int binCount)
    {
        int size = 2 * binCount;
        var bins = new Complex[size];
        // A Hann window fades both ends of the section.
        for (int i = 0; i < size && i < samples.Length; i++) bins[i] = samples[i] * (.5 - .5 * Math.Cos(Math.Tau * i / size));
        Transform(bins);
        return Array.ConvertAll(bins[..binCount], bin => bin.Real * bin.Real + bin.Imaginary * bin.Imaginary);
    }

    /// <summary>Returns the lowest frequency of a bin in the power spectrum, in hertz.</summary>
    public static double GetFrequency(int bin, int binCount) => bin * Audio.SampleRate / (2.0 * binCount);

    /// <summary>Applies an in-place fast Fourier transform. The length must be a power of two.</summary>
    static void Transform(Span<Complex> bins)
    {
        if (bins.Length == 1) return;
        int half = bins.Length / 2;
        Complex[] even = new Complex[half];
        Complex[] odd = new Complex[half];
        for (int i = 0; i < half; i++)
        {
            even[i] = bins[2 * i];
            odd[i] = bins[2 * i + 1];
        }
        Transform(even);
        Transform(odd);
        for (int i = 0; i < half; i++)
        {
            var rotated = Complex.FromPolarCoordinates(1, -Math.Tau * i / bins.Length) * odd[i];
            bins[i] = even[i] + rotated;
            bins[i + half] = even[i] - rotated;
        }
    }
}
