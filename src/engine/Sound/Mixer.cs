using Toybox.Synth;

namespace Toybox;

/// <summary>
/// Adds up all that sounds. One of two drives it: the thread of the sound device, which takes samples and must neither wait nor allocate,
/// or the steps of the world, which only let the time pass.
/// </summary>
sealed class Mixer
{
    public const float Fastest = 4;

    /// <summary>Volumes and pitches are followed this often.</summary>
    const int Chunk = 256;

    readonly PlayingSound?[] sounds = new PlayingSound?[256];
    readonly float[] scratch = new float[2 * (int)(Chunk * Fastest) + 8];
    readonly Limiter limiter = new();
    long now;
    int reach;

    /// <summary>Frames since the start.</summary>
    public long Now => Interlocked.Read(ref now);

    /// <summary>False if there is no room for yet another sound.</summary>
    public bool Add(PlayingSound sound)
    {
        for (int i = 0; i < sounds.Length; i++)
        {
            if (sounds[i] is not null) continue;
            Volatile.Write(ref sounds[i], sound);
            reach = Math.Max(reach, i + 1);
            return true;
        }
        return false;
    }

    public void Remove(PlayingSound sound)
    {
        int at = Array.IndexOf(sounds, sound, 0, reach);
        if (at >= 0) sounds[at] = null;
    }

    public void Skip(int frames, bool mayWait)
    {
        for (int i = 0; i < reach; i++) sounds[i]?.Skip(now, frames, mayWait);
        Interlocked.Add(ref now, frames);
    }

    /// <summary>Fills left and right in turn.</summary>
    public void Mix(Span<float> stereo, bool mayWait)
    {
        stereo.Clear();
        for (int left = stereo.Length / 2; left > 0;)
        {
            // In even parts: what grows or ends within a short last one would click.
            int frames = left / ((left + Chunk - 1) / Chunk);
            var chunk = stereo.Slice(stereo.Length - 2 * left, 2 * frames);
            for (int i = 0; i < reach; i++) Volatile.Read(ref sounds[i])?.Mix(chunk, now, scratch, mayWait);
            Interlocked.Add(ref now, frames);
            left -= frames;
        }
        limiter.Process(stereo);
    }
}
