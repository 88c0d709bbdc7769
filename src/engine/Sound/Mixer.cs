using Toybox.Synth;

namespace Toybox;

/// <summary>
/// Audio mixer for all playing sounds. Runs on the audio thread, so it must not block or allocate memory. Without a sound device, it runs
/// once per step of the world.
/// </summary>
sealed class Mixer
{
    /// <summary>Number of channels in all mixed buffers: interleaved stereo.</summary>
    public const int ChannelCount = 2;

    /// <summary>Maximum playback speed of a sound, as a multiple of its normal speed.</summary>
    public const float MaxRate = 4;

    /// <summary>Number of sample frames between two updates of volume and pitch.</summary>
    const int ChunkFrames = 256;

    const int MaxSounds = 256;

    // Additional samples for the frames before and after a chunk, which are needed for the interpolation.
    const int ScratchPadding = 8;

    readonly SoundPlayback?[] sounds = new SoundPlayback?[MaxSounds];
    readonly float[] scratch = new float[ChannelCount * (int)(ChunkFrames * MaxRate) + ScratchPadding];
    readonly Limiter limiter = new();
    long currentFrame;
    int usedSlots;

    /// <summary>Current time on the mixer's clock: the number of sample frames played since the start.</summary>
    public long CurrentFrame => Interlocked.Read(ref currentFrame);

    /// <summary>
    /// Adds a sound to the mix. Returns false if too many sounds are playing. Only called on the main thread, like <see cref="Remove"/>.
    /// </summary>
    public bool Add(SoundPlayback sound)
    {
        for (int i = 0; i < sounds.Length; i++)
        {
            if (sounds[i] is not null) continue;
            Volatile.Write(ref sounds[i], sound);
            Volatile.Write(ref usedSlots, Math.Max(usedSlots, i + 1));
            return true;
        }
        return false;
    }

    public void Remove(SoundPlayback sound)
    {
        int index = Array.IndexOf(sounds, sound, 0, usedSlots);
        if (index >= 0) Volatile.Write(ref sounds[index], null);
    }

    /// <summary>Advances all sounds without producing any samples.</summary>
    /// <param name="frames">Number of sample frames to skip.</param>
    /// <param name="canBlock">Whether to wait for sounds that have not been generated yet. Always false on the audio thread.</param>
    public void Skip(int frames, bool canBlock)
    {
        int slotCount = Volatile.Read(ref usedSlots);
        for (int i = 0; i < slotCount; i++) Volatile.Read(ref sounds[i])?.Skip(currentFrame, frames, canBlock);
        Interlocked.Add(ref currentFrame, frames);
    }

    /// <summary>Mixes all sounds into a buffer of interleaved stereo samples.</summary>
    /// <param name="canBlock">Whether to wait for sounds that have not been generated yet. Always false on the audio thread.</param>
    public void Mix(Span<float> stereo, bool canBlock)
    {
        stereo.Clear();
        int remaining = stereo.Length / ChannelCount;
        while (remaining > 0)
        {
            // All chunks have about the same length, since sounds that start or end in a very short chunk would click.
            int chunkCount = (remaining + ChunkFrames - 1) / ChunkFrames;
            int frames = remaining / chunkCount;
            var chunk = stereo.Slice(stereo.Length - ChannelCount * remaining, ChannelCount * frames);
            int slotCount = Volatile.Read(ref usedSlots);
            for (int i = 0; i < slotCount; i++) Volatile.Read(ref sounds[i])?.Mix(chunk, currentFrame, scratch, canBlock);
            Interlocked.Add(ref currentFrame, frames);
            remaining -= frames;
        }
        limiter.Process(stereo);
    }
}
