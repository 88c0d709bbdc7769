namespace Toybox;

/// <summary>Player of an <see cref="ITune"/>, with a separate volume for each part.</summary>
public interface ITunePlayer
{
    /// <summary>Sets the volume of a part during playback, where 0 is silent and 1 is the original volume.</summary>
    /// <param name="isImmediate">Whether to change the volume immediately instead of fading.</param>
    void SetPartVolume(string part, float volume, bool isImmediate = false);

    /// <summary>Fills a buffer with interleaved stereo samples of the tune, which loops at its end. Must not allocate memory.</summary>
    /// <param name="canBlock">Whether to wait for notes that are not ready yet. If false, as on the audio thread, these notes are
    /// skipped.</param>
    /// <param name="startFrame">Start position in the tune, in sample frames.</param>
    void Read(int startFrame, Span<float> stereo, bool canBlock);
}
