namespace Toybox.Synth;

/// <summary>A finished stretch of mono sound, and the ways to shape and combine it.</summary>
public sealed class Audio(float[] samples) : IShared
{
    public const int Rate = 48000;

    public float[] Samples => samples;
    /// <summary>Made to be repeated without a gap.</summary>
    public bool Loops { get; init; }
    public double Seconds => (double)samples.Length / Rate;
    public static Audio Silence(double seconds) => new(new float[Length(seconds)]);
    public static int Length(double seconds) => Math.Max(1, (int)Math.Round(seconds * Rate));

    /// <summary>Both at once; the result is as long as the longer one.</summary>
    public static Audio operator +(Audio a, Audio b)
    {
        var (longer, shorter) = a.Samples.Length >= b.Samples.Length ? (a, b) : (b, a);
        var mix = (float[])longer.Samples.Clone();
        for (int i = 0; i < shorter.Samples.Length; i++) mix[i] += shorter.Samples[i];
        return new(mix);
    }

    public static Audio operator *(Audio sound, Curve loudness)
    {
        var values = loudness.ToSamples(sound.Samples.Length);
        for (int i = 0; i < values.Length; i++) values[i] *= sound.Samples[i];
        return new(values);
    }

    /// <summary>The same sound, so many seconds later.</summary>
    public Audio Delayed(double seconds)
    {
        var later = new float[samples.Length + (int)(seconds * Rate)];
        samples.CopyTo(later, later.Length - samples.Length);
        return new(later);
    }

    public Audio Then(Audio next, double gap = 0) => this + next.Delayed(Seconds + gap);

    /// <summary>Many at once, without a new buffer for each.</summary>
    public static Audio Mix(IEnumerable<(double At, Audio Audio)> parts)
    {
        var list = parts.ToList();
        var mix = new float[list.Count == 0 ? 1 : list.Max(part => (int)(part.At * Rate) + part.Audio.Samples.Length)];
        foreach (var (at, sound) in list)
        {
            int start = (int)(at * Rate);
            for (int i = 0; i < sound.Samples.Length; i++) mix[start + i] += sound.Samples[i];
        }
        return new(mix);
    }

    /// <summary>Several of a kind, one after the other, each a gap later than the last.</summary>
    public static Audio Sequence(int count, double gap, Func<int, Audio> make) =>
        Mix(Enumerable.Range(0, count).Select(i => (i * gap, make(i))));

    /// <summary>As a tape that runs faster: shorter and higher; below 1 it is longer and lower.</summary>
    public Audio Faster(double times)
    {
        var result = new float[Math.Max(1, (int)(samples.Length / times))];
        for (int i = 0; i < result.Length; i++)
        {
            double at = i * times;
            int now = (int)at;
            float part = (float)(at - now);
            float a = At(now - 1);
            float b = At(now);
            float c = At(now + 1);
            float d = At(now + 2);
            // A curve through four samples (Catmull and Rom); straight lines would take away the highs.
            result[i] = b + .5f * part * (c - a + part * (2 * a - 5 * b + 4 * c - d + part * (3 * (b - c) + d - a)));
        }
        return new(result);

        float At(int i) => i >= 0 && i < samples.Length ? samples[i] : 0;
    }

    /// <summary>Keeps what lies below the cutoff. Resonance 0.7 is flat; 4 whistles.</summary>
    public Audio LowPass(Curve cutoff, double resonance = .7) => Filter.Apply(this, cutoff, resonance, Filter.Keep.Low);
    public Audio HighPass(Curve cutoff, double resonance = .7) => Filter.Apply(this, cutoff, resonance, Filter.Keep.High);
    public Audio BandPass(Curve centre, double resonance = 2) => Filter.Apply(this, centre, resonance, Filter.Keep.Band);

    /// <summary>Rounds the tops of the wave: warmer and denser, never a hard edge.</summary>
    public Audio Saturate(double amount) => Map(x => (float)(Math.Tanh(x * amount) / Math.Tanh(amount)));

    /// <summary>A small room around the sound. Share 0.1 is hardly noticed, 0.5 is a bathroom.</summary>
    public Audio Reverb(double progress = .15, double seconds = .25) => Synth.Reverb.Apply(this, progress, seconds);

    /// <summary>Without the end that nobody hears, so that a sound's length is what it seems.</summary>
    public Audio Trim()
    {
        float audible = samples.Max(Math.Abs) * .001f;
        int last = Array.FindLastIndex(samples, x => Math.Abs(x) > audible);
        return new Audio(samples[..Math.Min(samples.Length, last + Length(.01))]) * Curve.Swell(0, .01);
    }

    /// <summary>
    /// Joins the end to the beginning by fading the last moments into the first. How alike the two are decides the
    /// fade, so that neither an engine's tone nor a river's noise swells or dips at the seam.
    /// </summary>
    public Audio Loop(double fade = .25)
    {
        int count = Math.Min(Length(fade), samples.Length / 2);
        int length = samples.Length - count;
        double both = 0;
        double heads = 1e-9;
        double tails = 1e-9;
        for (int i = 0; i < count; i++)
        {
            float head = samples[i];
            float tail = samples[length + i];
            both += head * tail;
            heads += head * head;
            tails += tail * tail;
        }
        double alike = Math.Clamp(both / Math.Sqrt(heads * tails), 0, 1);
        var loop = samples[..length];
        for (int i = 0; i < count; i++)
        {
            double rise = (double)i / count;
            double fall = 1 - rise;
            double even = 1 / Math.Sqrt(rise * rise + fall * fall + 2 * alike * rise * fall);
            loop[i] = (float)(even * (rise * samples[i] + fall * samples[length + i]));
        }
        return new(loop) { Loops = true };
    }

    public Audio Map(Func<float, float> change) => new(Array.ConvertAll(samples, x => change(x)));
}
