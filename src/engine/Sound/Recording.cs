using Toybox.Synth;

namespace Toybox;

/// <summary>Recording of the sound mix. Only available in a world without a sound device.</summary>
public sealed class Recording
{
    readonly List<float> samples = [];

    /// <summary>Interleaved stereo samples, with <see cref="Audio.SampleRate"/> samples per second and channel.</summary>
    public ReadOnlySpan<float> Samples => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(samples);

    public double Seconds => samples.Count / 2.0 / Audio.SampleRate;

    public float Peak
    {
        get
        {
            float peak = 0;
            foreach (float sample in samples) peak = MathF.Max(peak, MathF.Abs(sample));
            return peak;
        }
    }

    public void Stop() => Sound.StopRecording(this);

    public void Save(string path) => WaveFile.Write(path, Samples, channels: 2);

    /// <summary>Returns a mono mix of both channels, for measurements.</summary>
    public Audio ToMono()
    {
        var mono = new float[samples.Count / 2];
        for (int i = 0; i < mono.Length; i++) mono[i] = .5f * (samples[2 * i] + samples[2 * i + 1]);
        return new(mono);
    }

    internal void Add(ReadOnlySpan<float> stereo) => samples.AddRange(stereo);
}
