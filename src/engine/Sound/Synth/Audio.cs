namespace Toybox.Synth;

/// <summary>Buffer of mono audio samples, with methods for sound synthesis and processing.</summary>
public sealed class Audio(float[] samples) : ISoundData, ISharedOnCopy
{
    /// <summary>Sample rate, in hertz.</summary>
    public const int SampleRate = 48000;

    public float[] Samples => samples;

    int ISoundData.SampleCount => samples.Length;

    /// <summary>Whether the sound is a seamless loop.</summary>
    public bool Loops { get; init; }

    public double Seconds => (double)samples.Length / SampleRate;

    public static Audio Silence(double seconds) => new(new float[ToSampleCount(seconds)]);

    /// <summary>Converts a duration to a number of samples, at least 1.</summary>
    public static int ToSampleCount(double seconds) => Math.Max(1, (int)Math.Round(seconds * SampleRate));

    // Returns the index of the first sample at a time.
    static int ToOffset(double seconds) => (int)(seconds * SampleRate);

    /// <summary>Mixes two sounds. The result has the length of the longer one.</summary>
    public static Audio operator +(Audio a, Audio b)
    {
        var (longer, shorter) = a.Samples.Length >= b.Samples.Length ? (a, b) : (b, a);
        var mix = (float[])longer.Samples.Clone();
        for (int i = 0; i < shorter.Samples.Length; i++) mix[i] += shorter.Samples[i];
        return new(mix);
    }

    /// <summary>Applies a volume envelope to a sound.</summary>
    public static Audio operator *(Audio sound, Curve loudness)
    {
        var values = loudness.ToSamples(sound.Samples.Length);
        for (int i = 0; i < values.Length; i++) values[i] *= sound.Samples[i];
        return new(values);
    }

    /// <summary>Returns the sound with silence added at the start.</summary>
    public Audio Delayed(double seconds)
    {
        var delayed = new float[samples.Length + ToOffset(seconds)];
        samples.CopyTo(delayed, delayed.Length - samples.Length);
        return new(delayed);
    }

    /// <summary>Appends another sound and returns the result.</summary>
    /// <param name="gap">Silence between the sounds, in seconds. Negative values make them overlap.</param>
    public Audio FollowedBy(Audio next, double gap = 0) => this + next.Delayed(Seconds + gap);

    /// <summary>Mixes any number of sounds, each with its own start time in seconds.</summary>
    public static Audio Mix(IEnumerable<(double StartSeconds, Audio Sound)> parts)
    {
        var list = parts.ToList();
        int length = list.Count == 0 ? 1 : list.Max(part => ToOffset(part.StartSeconds) + part.Sound.Samples.Length);
        var mix = new float[length];
        foreach (var (startSeconds, sound) in list)
        {
            int start = ToOffset(startSeconds);
            for (int i = 0; i < sound.Samples.Length; i++) mix[start + i] += sound.Samples[i];
        }
        return new(mix);
    }

    /// <summary>Mixes a series of sounds that start at regular intervals.</summary>
    /// <param name="interval">Interval between two starts, in seconds.</param>
    /// <param name="make">Creates the sound with the given zero-based index.</param>
    public static Audio Sequence(int count, double interval, Func<int, Audio> make) =>
        Mix(Enumerable.Range(0, count).Select(i => (i * interval, make(i))));

    /// <summary>Mixes a series of sounds that steadily speeds up or slows down, like the impacts of a bouncing ball.</summary>
    /// <param name="interval">Interval between the starts of the first two sounds, in seconds.</param>
    /// <param name="intervalFactor">Ratio of each interval to the previous one.</param>
    /// <param name="make">Creates the sound with the given zero-based index.</param>
    public static Audio Sequence(int count, double interval, double intervalFactor, Func<int, Audio> make)
    {
        var parts = new (double, Audio)[count];
        double start = 0;
        double nextInterval = interval;
        for (int i = 0; i < count; i++)
        {
            parts[i] = (start, make(i));
            start += nextInterval;
            nextInterval *= intervalFactor;
        }
        return Mix(parts);
    }

    /// <summary>Returns the sound without trailing silence.</summary>
    public Audio Trim()
    {
        const float SilentFraction = .001f;
        const double FadeOutSeconds = .01;
        float threshold = samples.Max(Math.Abs) * SilentFraction;
        int lastAudible = Array.FindLastIndex(samples, sample => Math.Abs(sample) > threshold);
        int length = Math.Min(samples.Length, lastAudible + ToSampleCount(FadeOutSeconds));
        return new Audio(samples[..length]) * Curve.FadeInOut(fadeInSeconds: 0, FadeOutSeconds);
    }

    /// <summary>Applies a function to each sample and returns the new sound.</summary>
    public Audio Map(Func<float, float> change) => new(Array.ConvertAll(samples, sample => change(sample)));
}
