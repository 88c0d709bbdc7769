using Toybox.Synth;

namespace Toybox;

/// <summary>What would be heard, taken down while the steps of the world go on.</summary>
public sealed class Recording
{
    readonly List<float> samples = [];

    /// <summary>Left and right in turn, <see cref="Audio.Rate"/> of each a second.</summary>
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

    /// <summary>Ends it.</summary>
    public void Stop() => Sound.End(this);

    public void Save(string path) => WaveFile.Write(path, Samples, channels: 2);

    /// <summary>Both sides as one, to be measured.</summary>
    public Audio ToMono()
    {
        var mono = new float[samples.Count / 2];
        for (int i = 0; i < mono.Length; i++) mono[i] = .5f * (samples[2 * i] + samples[2 * i + 1]);
        return new(mono);
    }

    internal void Add(ReadOnlySpan<float> stereo) => samples.AddRange(stereo);
}
