using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>Reads a tune from its player and mixes it into the output, resampled to any playback speed.</summary>
/// <param name="length">Length of the tune, in audio frames.</param>
sealed class TuneReader(ITunePlayer player, int length)
{
    readonly TuneBuffer buffer = new(player, length);

    public void SetPartVolume(string part, float volume) => player.SetPartVolume(part, volume);

    /// <inheritdoc cref="TuneBuffer.Repeat"/>
    public void Repeat() => buffer.Repeat();

    /// <summary>Mixes the next samples of the tune into the output, resampled to the playback speed.</summary>
    /// <param name="position">Playback position in the tune, in audio frames.</param>
    /// <param name="scratch">Scratch buffer for the samples at their original speed.</param>
    public void Mix(Span<float> output, double position, float rate, GainRamp gain, Span<float> scratch, bool canBlock)
    {
        int frames = output.Length / Mixer.ChannelCount;
        int firstFrame = (int)position;
        int lastFrame = (int)(position + (double)rate * (frames - 1)) + 1;
        int neededFrames = lastFrame - firstFrame + 1;
        var samples = scratch[..(Mixer.ChannelCount * neededFrames)];
        buffer.Read(samples, firstFrame, canBlock);

        double samplePosition = position - firstFrame;
        for (int i = 0; i < frames; i++)
        {
            var (left, right) = Interpolate(samples, samplePosition);
            gain.Add(output, i, left, right);
            samplePosition += rate;
        }
    }

    // Returns the stereo sample at a position between two frames.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static (float Left, float Right) Interpolate(ReadOnlySpan<float> samples, double position)
    {
        int frame = (int)position;
        float fraction = (float)(position - frame);
        int left = Mixer.ChannelCount * frame;
        int right = left + 1;
        return (samples[left] + fraction * (samples[left + Mixer.ChannelCount] - samples[left]),
            samples[right] + fraction * (samples[right + Mixer.ChannelCount] - samples[right]));
    }
}
