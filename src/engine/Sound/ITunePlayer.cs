namespace Toybox;

/// <summary>Performance of a tune, in which each part has its own volume.</summary>
public interface ITunePlayer
{
    /// <summary>Changes the volume of a part while the tune plays: 0 is silent, 1 is as written.</summary>
    /// <param name="atOnce">Whether the volume jumps to the new value instead of fading.</param>
    void SetPartVolume(string part, float volume, bool atOnce = false);

    /// <summary>
    /// Fills a buffer with stereo samples, left and right alternating. At its end, the tune starts again. Must not allocate memory.
    /// </summary>
    /// <param name="mayWait">Whether to wait for notes that are not ready yet. On the thread of the sound device this is false, and such
    /// notes are left out.</param>
    /// <param name="from">Position in the tune at which to start, in frames.</param>
    void Read(int from, Span<float> stereo, bool mayWait);
}
