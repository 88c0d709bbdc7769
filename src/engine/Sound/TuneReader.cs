namespace Toybox;

/// <summary>Reads a tune from its player and adds it to the mix, resampled to any playback speed.</summary>
/// <param name="length">Length of the tune, in audio frames.</param>
sealed class TuneReader(ITunePlayer player, int length)
{
    // Number of frames that consecutive chunks have in common, because each sample is interpolated between two frames.
    const int OverlapFrames = 2;

    // Copy of the last frames that were read, because the player cannot read them again.
    readonly float[] lastFrames = new float[Mixer.ChannelCount * OverlapFrames];
    int nextFrame = -1;

    public void SetPartVolume(string part, float volume) => player.SetPartVolume(part, volume);

    /// <summary>
    /// Called when the playback position jumps back from the end of the tune to its start. The player loops by itself and continues to
    /// read.
    /// </summary>
    public void Repeat() => nextFrame -= length;

    /// <summary>Adds the next samples of the tune to the output, resampled to the playback speed.</summary>
    /// <param name="position">Playback position in the tune, in audio frames.</param>
    /// <param name="scratch">Temporary buffer for the samples at their original speed.</param>
    public void Mix(Span<float> output, double position, float rate, GainRamp gain, Span<float> scratch, bool canBlock)
    {
        int frames = output.Length / Mixer.ChannelCount;
        int firstFrame = (int)position;
        int lastFrame = (int)(position + (double)rate * (frames - 1)) + 1;
        int neededFrames = lastFrame - firstFrame + 1;
        var samples = scratch[..(Mixer.ChannelCount * neededFrames)];
        Read(samples, firstFrame, canBlock);

        double samplePosition = position - firstFrame;
        for (int i = 0; i < frames; i++)
        {
            int index = Mixer.ChannelCount * (int)samplePosition;
            float fraction = (float)(samplePosition - (int)samplePosition);
            int nextIndex = index + Mixer.ChannelCount;
            float left = samples[index] + fraction * (samples[nextIndex] - samples[index]);
            float right = samples[index + 1] + fraction * (samples[nextIndex + 1] - samples[index + 1]);
            gain.Add(output, i, left, right);
            samplePosition += rate;
        }
    }

    void Read(Span<float> samples, int firstFrame, bool canBlock)
    {
        int overlap = nextFrame - firstFrame;
        int knownFrames = overlap is >= 0 and <= OverlapFrames ? overlap : 0;
        int knownLength = Mixer.ChannelCount * knownFrames;
        lastFrames.AsSpan()[^knownLength..].CopyTo(samples);
        var unknownSamples = samples[knownLength..];
        if (unknownSamples.Length > 0) player.Read((firstFrame + knownFrames) % length, unknownSamples, canBlock);
        samples[^lastFrames.Length..].CopyTo(lastFrames);
        nextFrame = firstFrame + samples.Length / Mixer.ChannelCount;
    }
}
