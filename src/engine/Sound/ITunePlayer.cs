namespace Toybox;

/// <summary>One performance of a tune.</summary>
public interface ITunePlayer
{
    /// <summary>Turns one part up or down while the tune goes on: 0 is silent, 1 as written.</summary>
    void SetPartVolume(string part, float volume, bool atOnce = false);

    /// <summary>
    /// Fills left and right in turn, from a frame of the round on, and begins anew at its end. It allocates nothing.
    /// </summary>
    /// <param name="mayWait">False on the sound device's thread: there a note that is not ready is left out.</param>
    void Read(int from, Span<float> stereo, bool mayWait);
}
