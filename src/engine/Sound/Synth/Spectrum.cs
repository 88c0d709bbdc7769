using System.Numerics;

namespace Toybox.Synth;

/// <summary>How much of each pitch a moment of sound holds.</summary>
public static class Spectrum
{
    /// <summary>The power around a number of pitches, evenly from 0 Hz up to half of <see cref="Audio.Rate"/>.</summary>
    /// <param name="pitches">A power of two. Twice as many samples are looked at; what is missing counts as silence.</param>
    public static double[] Of(ReadOnlySpan<float> samples, int pitches)
    {
        int size = 2 * pitches;
        var bins = new Complex[size];
        for (int i = 0; i < size && i < samples.Length; i++) bins[i] = samples[i] * (.5 - .5 * Math.Cos(Math.Tau * i / size));
        Transform(bins);
        return Array.ConvertAll(bins[..pitches], bin => bin.Real * bin.Real + bin.Imaginary * bin.Imaginary);
    }

    static void Transform(Span<Complex> bins)
    {
        if (bins.Length == 1) return;
        int half = bins.Length / 2;
        Complex[] even = new Complex[half];
        Complex[] odd = new Complex[half];
        for (int i = 0; i < half; i++) (even[i], odd[i]) = (bins[2 * i], bins[2 * i + 1]);
        Transform(even);
        Transform(odd);
        for (int i = 0; i < half; i++)
        {
            var turned = Complex.FromPolarCoordinates(1, -Math.Tau * i / bins.Length) * odd[i];
            (bins[i], bins[i + half]) = (even[i] + turned, even[i] - turned);
        }
    }
}
