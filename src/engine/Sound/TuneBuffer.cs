namespace Toybox;

/// <summary>
/// Reads consecutive sections of a tune that overlap by a few frames. Buffers the overlap, because the tune's player can read each frame
/// only once.
/// </summary>
/// <param name="length">Length of the tune, in audio frames.</param>
sealed class TuneBuffer(ITunePlayer player, int length)
{
    // Maximum overlap, because each sample is interpolated between two frames.
    const int OverlapFrames = 2;

    readonly float[] lastFrames = new float[Mixer.ChannelCount * OverlapFrames];
    int nextFrame = -1;

    /// <summary>Notifies the buffer that playback has looped back to the start of the tune. The tune's player loops by itself.</summary>
    public void Repeat() => nextFrame -= length;

    /// <summary>Reads a section of the tune as interleaved stereo samples.</summary>
    public void Read(Span<float> samples, int firstFrame, bool canBlock)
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
