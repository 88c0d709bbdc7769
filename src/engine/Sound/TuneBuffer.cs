namespace Toybox;

/// <summary>
/// Reads consecutive sections of a tune that overlap by a few frames. The player of a tune can read each frame only once.
/// </summary>
/// <param name="length">Length of the tune, in audio frames.</param>
sealed class TuneBuffer(ITunePlayer player, int length)
{
    // Maximum overlap, because each sample is interpolated between two frames.
    const int OverlapFrames = 2;

    readonly float[] lastFrames = new float[Mixer.ChannelCount * OverlapFrames];
    int nextFrame = -1;

    /// <summary>
    /// Called when the playback position jumps back from the end of the tune to its start. The player loops by itself and continues to
    /// read.
    /// </summary>
    public void Repeat() => nextFrame -= length;

    /// <summary>Fills a buffer with the interleaved stereo samples of a section.</summary>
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
