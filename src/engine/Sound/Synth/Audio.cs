namespace Toybox.Synth;

/// <summary>Mono audio samples in memory, with methods for sound synthesis and processing.</summary>
public sealed class Audio(float[] samples) : ISharedOnCopy
{
    /// <summary>Sample rate, in samples per second.</summary>
    public const int SampleRate = 48000;

    public float[] Samples => samples;

    /// <summary>Whether the sound is a seamless loop.</summary>
    public bool Loops { get; init; }

    public double Seconds => (double)samples.Length / SampleRate;

    public static Audio Silence(double seconds) => new(new float[ToSampleCount(seconds)]);

    /// <summary>Converts a duration to a number of samples, which is at least 1.</summary>
    public static int ToSampleCount(double seconds) => Math.Max(1, (int)Math.Round(seconds * SampleRate));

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

    /// <summary>Returns the sound with additional silence at its start.</summary>
    public Audio Delayed(double seconds)
    {
        var delayed = new float[samples.Length + (int)(seconds * SampleRate)];
        samples.CopyTo(delayed, delayed.Length - samples.Length);
        return new(delayed);
    }

    /// <summary>Returns the concatenation of this sound and another one.</summary>
    /// <param name="gap">Pause between the sounds, in seconds. With a negative value, they overlap.</param>
    public Audio FollowedBy(Audio next, double gap = 0) => this + next.Delayed(Seconds + gap);

    /// <summary>Mixes any number of sounds with given start times, in seconds.</summary>
    public static Audio Mix(IEnumerable<(double StartSeconds, Audio Sound)> parts)
    {
        var list = parts.ToList();
        int length = list.Count == 0 ? 1 : list.Max(part => (int)(part.StartSeconds * SampleRate) + part.Sound.Samples.Length);
        var mix = new float[length];
        foreach (var (startSeconds, sound) in list)
        {
            int start = (int)(startSeconds * SampleRate);
            for (int i = 0; i < sound.Samples.Length; i++) mix[start + i] += sound.Samples[i];
        }
        return new(mix);
    }

    /// <summary>Mixes a number of sounds that start at regular intervals.</summary>
    /// <param name="interval">Interval between two starts, in seconds.</param>
    /// <param name="make">Returns the sound for a zero-based index.</param>
    public static Audio Sequence(int count, double interval, Func<int, Audio> make) =>
        Mix(Enumerable.Range(0, count).Select(i => (i * interval, make(i))));

    /// <summary>
    /// Mixes a sequence of sounds whose intervals become shorter or longer by a constant factor, like those of a bouncing ball.
    /// </summary>
    /// <param name="interval">Time between the start of the first and the second sound, in seconds.</param>
    /// <param name="intervalFactor">Ratio of each interval to the previous one.</param>
    /// <param name="make">Creates the sound with the given zero-based index.</param>
    public static Audio Sequence(int count, double interval, double intervalFactor, Func<int, Audio> make)
    {
        var parts = new (double, Audio)[count];
        double start = 0;
        for (int i = 0; i < count; i++)
        {
            parts[i] = (start, make(i));
            start += interval;
            interval *= intervalFactor;
        }
        return Mix(parts);
    }

    /// <summary>
    /// Returns the sound resampled to another playback speed, which also changes its pitch. A factor above 1 makes it shorter and higher.
    /// </summary>
    public Audio SpeedUp(double factor)
    {
        var result = new float[Math.Max(1, (int)(samples.Length / factor))];
        for (int i = 0; i < result.Length; i++)
        {
            double position = i * factor;
            int index = (int)position;
            float t = (float)(position - index);
            float a = SampleAt(index - 1);
            float b = SampleAt(index);
            float c = SampleAt(index + 1);
            float d = SampleAt(index + 2);
            // Catmull-Rom interpolation. Linear interpolation would attenuate high frequencies.
            result[i] = b + .5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
        }
        return new(result);

        float SampleAt(int i) => i >= 0 && i < samples.Length ? samples[i] : 0;
    }

    /// <summary>
    /// Applies a low-pass filter with a cutoff frequency in hertz. A resonance of 0.7 is neutral; at 4, the cutoff frequency is strongly
    /// emphasised.
    /// </summary>
    public Audio LowPass(Curve cutoff, double resonance = .7) => Filter.Apply(this, cutoff, resonance, Filter.Keep.Low);

    /// <summary>Applies a high-pass filter with a cutoff frequency in hertz.</summary>
    public Audio HighPass(Curve cutoff, double resonance = .7) => Filter.Apply(this, cutoff, resonance, Filter.Keep.High);

    /// <summary>Applies a band-pass filter with a centre frequency in hertz. A higher resonance makes the band narrower.</summary>
    public Audio BandPass(Curve centre, double resonance = 2) => Filter.Apply(this, centre, resonance, Filter.Keep.Band);

    /// <summary>Applies soft saturation, which rounds off the peaks and makes the sound warmer and denser.</summary>
    public Audio Saturate(double amount) => Map(x => (float)(Math.Tanh(x * amount) / Math.Tanh(amount)));

    /// <summary>Adds the reverb of a small room.</summary>
    /// <param name="amount">Volume of the reverb relative to the sound: 0.1 is hardly noticeable, 0.5 sounds like a bathroom.</param>
    /// <param name="seconds">Reverb time (RT60): the time that the reverb takes to decay by 60 dB, in seconds.</param>
    public Audio Reverb(double amount = .15, double seconds = .25) => Synth.Reverb.Apply(this, amount, seconds);

    /// <summary>Returns the sound without trailing silence.</summary>
    public Audio Trim()
    {
        float threshold = samples.Max(Math.Abs) * .001f;
        int last = Array.FindLastIndex(samples, sample => Math.Abs(sample) > threshold);
        return new Audio(samples[..Math.Min(samples.Length, last + ToSampleCount(.01))]) * Curve.FadeInOut(0, .01);
    }

    /// <summary>
    /// Returns a seamless loop, by cross-fading the end of the sound into its beginning. The shape of the cross-fade depends on their
    /// similarity, so that the volume is constant for tones as well as for noise.
    /// </summary>
    /// <param name="fadeSeconds">Duration of the cross-fade, in seconds.</param>
    public Audio MakeLoop(double fadeSeconds = .25)
    {
        int fadeLength = Math.Min(ToSampleCount(fadeSeconds), samples.Length / 2);
        int length = samples.Length - fadeLength;
        double correlation = Math.Clamp(Correlation(fadeLength), 0, 1);
        var loop = samples[..length];
        for (int i = 0; i < fadeLength; i++)
        {
            double fadeIn = (double)i / fadeLength;
            double fadeOut = 1 - fadeIn;
            double gain = 1 / Math.Sqrt(fadeIn * fadeIn + fadeOut * fadeOut + 2 * correlation * fadeIn * fadeOut);
            loop[i] = (float)(gain * (fadeIn * samples[i] + fadeOut * samples[length + i]));
        }
        return new(loop) { Loops = true };
    }

    /// <summary>Returns the sound with a function applied to each sample.</summary>
    public Audio Map(Func<float, float> change) => new(Array.ConvertAll(samples, sample => change(sample)));

    /// <summary>
    /// Returns the correlation between the beginning and the end of the sound: 1 if they are identical, about 0 for noise.
    /// </summary>
    double Correlation(int length)
    {
        double product = 0;
        double startPower = 1e-9;
        double endPower = 1e-9;
        for (int i = 0; i < length; i++)
        {
            float start = samples[i];
            float end = samples[samples.Length - length + i];
            product += start * end;
            startPower += start * start;
            endPower += end * end;
        }
        return product / Math.Sqrt(startPower * endPower);
    }
}
