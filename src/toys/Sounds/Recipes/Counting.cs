using Toybox.Synth;
using NVorbis;

namespace Toybox.Toys.Sounds;

/// <summary>Spoken numbers: the only words of the app, and its only recordings. They lie in Numbers, one folder a language.</summary>
public static class Counting
{
    public const int Last = 20;

    /// <summary>The languages that are there, by their two letters.</summary>
    public static IReadOnlyList<string> Languages { get; } =
        [.. typeof(Counting).Assembly.GetManifestResourceNames().Where(name => name.Contains('/')).Select(name => name[..2]).Distinct()
            .Order()];

    public static Audio Say(string language, int number)
    {
        using var file = typeof(Counting).Assembly.GetManifestResourceStream($"{language}/{number}")
            ?? throw new ArgumentException($"There is no recording of {number} in '{language}'.");
        using var reader = new VorbisReader(file);
        var samples = new float[reader.TotalSamples];
        int read = reader.ReadSamples(samples);
        return Loudness.Set(Stretch(samples.AsSpan(0, read), reader.SampleRate), -23);
    }

    static Audio Stretch(ReadOnlySpan<float> samples, int rate)
    {
        double step = (double)rate / Audio.Rate;
        var stretched = new float[(int)((samples.Length - 1) / step)];
        for (int i = 0; i < stretched.Length; i++)
        {
            int left = (int)(i * step);
            float part = (float)(i * step - left);
            stretched[i] = samples[left] + part * (samples[left + 1] - samples[left]);
        }
        return new(stretched);
    }
}
