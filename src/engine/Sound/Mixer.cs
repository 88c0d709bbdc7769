using Toybox.Synth;

namespace Toybox;

/// <summary>
/// Adds up all that sounds. One of two drives it: the thread of the sound device, which takes samples and must neither wait nor allocate,
/// or the steps of the world, which only let the time pass.
/// </summary>
sealed class Mixer
{
    public const float MaxRate = 4;

    /// <summary>Volumes and pitches are followed this often.</summary>
    const int ChunkFrames = 256;

    readonly PlayingSound?[] sounds = new PlayingSound?[256];
    readonly float[] scratch = new float[2 * (int)(ChunkFrames * MaxRate) + 8];
    readonly Limiter limiter = new();
    long currentFrame;
    int usedSlots;

    /// <summary>Frames since the start.</summary>
    public long CurrentFrame => Interlocked.Read(ref currentFrame);

    /// <summary>False if there is no room for yet another sound.</summary>
    public bool Add(PlayingSound sound)
    {
        for (int i = 0; i < sounds.Length; i++)
        {
            if (sounds[i] is not null) continue;
            Volatile.Write(ref sounds[i], sound);
            usedSlots = Math.Max(usedSlots, i + 1);
            return true;
        }
        return false;
    }

    public void Remove(PlayingSound sound)
    {
        int at = Array.IndexOf(sounds, sound, 0, usedSlots);
        if (at >= 0) sounds[at] = null;
    }

    public void Skip(int frames, bool mayWait)
    {
        for (int i = 0; i < usedSlots; i++) sounds[i]?.Skip(currentFrame, frames, mayWait);
        Interlocked.Add(ref currentFrame, frames);
    }

    /// <summary>Fills left and right in turn.</summary>
    public void Mix(Span<float> stereo, bool mayWait)
    {
        stereo.Clear();
        for (int left = stereo.Length / 2; left > 0;)
        {
            // In even parts: what grows or ends within a short last one would click.
            int frames = left / ((left + ChunkFrames - 1) / ChunkFrames);
            var chunk = stereo.Slice(stereo.Length - 2 * left, 2 * frames);
            for (int i = 0; i < usedSlots; i++) Volatile.Read(ref sounds[i])?.Mix(chunk, currentFrame, scratch, mayWait);
            Interlocked.Add(ref currentFrame, frames);
            left -= frames;
        }
        limiter.Process(stereo);
    }
}
