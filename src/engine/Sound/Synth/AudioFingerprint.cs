namespace Toybox.Synth;

/// <summary>
/// What an ear keeps of a sound when pitch, loudness and length are evened out: how its colour changes from the beginning to the end.
/// </summary>
public sealed class AudioFingerprint
{
    /// <summary>The time of a sound is told in so many moments, however long it is.</summary>
    const int Moments = 16;

    /// <summary>By then an ear has made up its mind.</summary>
    const double MaxSeconds = 1.2;

    /// <summary>Bands of a sixth of an octave each, from 100 Hz up to 13 kHz.</summary>
    const int BandCount = 42;
    const double MinFrequency = 100;
    const double BandsPerOctave = 6;

    /// <summary>Sounds are first laid with their centres on each other; so many bands to either side are tried as well.</summary>
    const int MaxShift = 6;

    const int Padding = BandCount;
    const int Width = BandCount + 2 * Padding;

    /// <summary>Each moment has room on both sides, so that another imprint can be laid over it higher or lower.</summary>
    readonly float[] colours = new float[Moments * Width];
    readonly int centre;

    public AudioFingerprint(Audio sound)
    {
        var powers = Analyse(sound.Samples.AsSpan(0, Math.Min(sound.Samples.Length, Audio.Length(MaxSeconds))));
        double all = 0, weighted = 0;
        for (int i = 0; i < powers.Length; i++)
        {
            all += powers[i];
            weighted += powers[i] * (i % BandCount);
        }
        centre = (int)Math.Round(weighted / all);
        // The ear hears ten times the power as twice as loud.
        float[] loud = Array.ConvertAll(powers, power => (float)Math.Pow(power / all, .3));
        float size = MathF.Sqrt(loud.Sum(value => value * value));
        for (int moment = 0; moment < Moments; moment++)
            for (int colour = 0; colour < BandCount; colour++)
                colours[moment * Width + Padding + colour] = loud[moment * BandCount + colour] / size;
    }

    /// <summary>1 for the same sound, also if one is higher, longer or louder; two that have nothing in common come near 0.</summary>
    public double Similarity(AudioFingerprint other)
    {
        float best = 0;
        for (int shift = centre - other.centre - MaxShift; shift <= centre - other.centre + MaxShift; shift++)
        {
            if (Math.Abs(shift) > Padding) continue;
            var sum = Vector<float>.Zero;
            float rest = 0;
            ReadOnlySpan<float> mine = colours.AsSpan(Math.Max(0, shift));
            ReadOnlySpan<float> theirs = other.colours.AsSpan(Math.Max(0, -shift));
            int length = Math.Min(mine.Length, theirs.Length);
            int i = 0;
            for (; i <= length - Vector<float>.Count; i += Vector<float>.Count) sum += new Vector<float>(mine[i..])
                * new Vector<float>(theirs[i..]);
            for (; i < length; i++) rest += mine[i] * theirs[i];
            best = Math.Max(best, Vector.Sum(sum) + rest);
        }
        return best;
    }

    static double[] Analyse(ReadOnlySpan<float> samples)
    {
        const int Pitches = 1024;
        const int Window = 2 * Pitches;
        var powers = new double[Moments * BandCount];
        // A look sees least at its edges, and much is told by how a sound begins.
        ReadOnlySpan<float> padded = [.. new float[Window / 2], .. samples];
        // They overlap, the more the shorter the sound is.
        double step = Math.Min(Window / 2, (double)samples.Length / Moments);
        for (int at = 0; at * step < samples.Length; at++)
        {
            int start = (int)(at * step);
            int moment = (int)((long)start * Moments / samples.Length);
            var spectrum = Spectrum.Of(padded[start..], Pitches);
            for (int i = 4; i < Pitches; i++)
            {
                double band = BandsPerOctave * Math.Log2(i * Audio.Rate / (double)Window / MinFrequency);
                if (band >= 0 && band < BandCount) powers[moment * BandCount + (int)band] += spectrum[i];
            }
        }
        return powers;
    }
}
