using System.Runtime.InteropServices;
using Toybox.Synth;

namespace Toybox;

/// <summary>Recording of the mixed sound output. Only available in a world without a sound device.</summary>
public sealed class Recording
{
    readonly List<float> samples = [];

    /// <summary>Interleaved stereo samples, at <see cref="Audio.SampleRate"/> samples per second and channel.</summary>
    public ReadOnlySpan<float> Samples => CollectionsMarshal.AsSpan(samples);

    public double Seconds => (double)FrameCount / Audio.SampleRate;

    public float Peak
    {
        get
        {
            float peak = 0;
            foreach (float sample in samples) peak = MathF.Max(peak, MathF.Abs(sample));
            return peak;
        }
    }

    int FrameCount => samples.Count / Mixer.ChannelCount;

    public void Stop() => Sound.StopRecording(this);

    public void Save(string path) => WaveFile.Write(path, Samples, Mixer.ChannelCount);

    /// <summary>Downmixes the recording to mono, for measurements.</summary>
    public Audio ToMono()
    {
        var mono = new float[FrameCount];
        for (int i = 0; i < mono.Length; i++)
        {
            int left = Mixer.ChannelCount * i;
            int right = left + 1;
            mono[i] = .5f * (samples[left] + samples[right]);
        }
        return new(mono);
    }

    internal void Add(ReadOnlySpan<float> stereo) => samples.AddRange(stereo);
}
