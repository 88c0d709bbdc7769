using Toybox.Synth;

namespace Toybox;

/// <summary>Recording of the sound mix, in a world that has no sound device.</summary>
public sealed class Recording
{
    readonly List<float> samples = [];

    /// <summary>Stereo samples, left and right alternating. Each second has <see cref="Audio.Rate"/> of both.</summary>
    public ReadOnlySpan<float> Samples => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(samples);

    public double Seconds => samples.Count / 2.0 / Audio.Rate;

    public float Peak
    {
        get
        {
            float peak = 0;
            foreach (float sample in samples) peak = MathF.Max(peak, MathF.Abs(sample));
            return peak;
        }
    }

    public void Stop() => Sound.End(this);

    public void Save(string path) => WaveFile.Write(path, Samples, channels: 2);

    /// <summary>Returns the average of both channels, for measurements.</summary>
    public Audio ToMono()
    {
        var mono = new float[samples.Count / 2];
        for (int i = 0; i < mono.Length; i++) mono[i] = .5f * (samples[2 * i] + samples[2 * i + 1]);
        return new(mono);
    }

    internal void Add(ReadOnlySpan<float> stereo) => samples.AddRange(stereo);
}
