using System.Runtime.CompilerServices;
using Toybox.Synth;

namespace Toybox;

/// <summary>
/// Playback position of a sound in its clip. The mixer advances it on the audio thread, while game code can read it and request a jump.
/// </summary>
/// <param name="groupMember">Position of a playing sound of the same sync group, at which the new sound starts, or null.</param>
sealed class PlaybackPosition(SoundClip clip, bool loops, PlaybackPosition? groupMember)
{
    const int NoRequest = -1;

    // The sync group's most recently started sound. All sounds in a sync group play in time with each other, and share this reference.
    readonly StrongBox<PlaybackPosition?> newestInGroup = groupMember?.newestInGroup ?? new();

    double position;
    int requestedPosition = NoRequest;
    volatile float rate = 1;

    // Mixer frame up to which the sound has been mixed.
    long lastMixedFrame;

    /// <summary>Position in sample frames. Only read by the mixer.</summary>
    public double Frame => position;

    /// <summary>Playback speed, as a multiple of the normal speed.</summary>
    public float Rate { get => rate; set => rate = value; }

    /// <summary>Position in the clip, in seconds.</summary>
    public double Seconds
    {
        get
        {
            int requested = Volatile.Read(ref requestedPosition);
            double frame = requested >= 0 ? requested : Volatile.Read(ref position);
            return (frame < 1 ? 0 : frame % clip.SampleCount) / Audio.SampleRate;
        }
        set => Volatile.Write(ref requestedPosition, Math.Max(0, (int)Math.Round(value * Audio.SampleRate)));
    }

    /// <summary>Time at which the clip ends, in seconds on the <see cref="Sound.Now"/> clock.</summary>
    public double EndTime
    {
        get
        {
            double remainingSamples = clip.SampleCount - Volatile.Read(ref position) % clip.SampleCount;
            return (lastMixedFrame + remainingSamples / Math.Max(rate, .01)) / Audio.SampleRate;
        }
    }

    /// <summary>
    /// Starts at the current position of the sync group, or at the start of the clip if no other sound in the group has played.
    /// </summary>
    public void Begin(long currentFrame)
    {
        // The other sound may already have been mixed for this chunk, or may have just stopped.
        if (newestInGroup.Value is { } other)
            position = Math.Max(0, other.position + (currentFrame - other.lastMixedFrame) * other.rate);
        newestInGroup.Value = this;
    }

    /// <summary>Jumps to the position that game code has requested. Returns false if there was no request.</summary>
    public bool TryJump()
    {
        int requested = Interlocked.Exchange(ref requestedPosition, NoRequest);
        if (requested < 0) return false;
        position = loops ? requested % clip.SampleCount : requested;
        return true;
    }

    /// <summary>Advances the position by a number of mixer frames, at the current playback speed.</summary>
    public void Advance(long currentFrame, int frames)
    {
        lastMixedFrame = currentFrame + frames;
        Volatile.Write(ref position, position + (double)rate * frames);
    }

    /// <summary>Wraps a position beyond the end of a loop around to its start. The length is in sample frames.</summary>
    public void Repeat(int length) => position %= length;
}
