using System.Runtime.CompilerServices;
using Toybox.Synth;

namespace Toybox;

/// <summary>
/// Playback position of a sound in its clip, advanced by the mixer on the audio thread. Game code can only use <see cref="Rate"/>,
/// <see cref="Seconds"/> and <see cref="EndTime"/>.
/// </summary>
/// <param name="syncedSound">Position of a playing sound in the same sync group, where the new sound starts, or null.</param>
sealed class PlaybackPosition(SoundClip clip, bool loops, PlaybackPosition? syncedSound)
{
    const int NoRequest = -1;

    // Playback speed for which the end time of a paused sound is calculated.
    const double MinRate = .01;

    // The sync group's most recently started sound. All sounds in a sync group play in time with each other, and share this reference.
    readonly StrongBox<PlaybackPosition?> newestInSyncGroup = syncedSound?.newestInSyncGroup ?? new();

    double clipFrame;

    // Time on the mixer's clock up to which the sound has been mixed, in sample frames.
    long lastMixerFrame;

    // Clip frame to which game code wants to jump, or NoRequest.
    int requestedFrame = NoRequest;

    volatile float rate = 1;

    /// <summary>Playback speed, as a multiple of the normal speed.</summary>
    public float Rate { get => rate; set => rate = value; }

    /// <summary>Playback position in the clip, in seconds. Set it to seek.</summary>
    public double Seconds
    {
        get
        {
            int requested = Volatile.Read(ref requestedFrame);
            double frame = requested >= 0 ? requested : Volatile.Read(ref clipFrame);
            return (frame < 1 ? 0 : frame % clip.SampleCount) / Audio.SampleRate;
        }
        set => Volatile.Write(ref requestedFrame, Math.Max(0, (int)Math.Round(value * Audio.SampleRate)));
    }

    /// <summary>Time at which the clip ends, in seconds on the <see cref="Sound.Now"/> clock.</summary>
    public double EndTime
    {
        get
        {
            double remainingFrames = clip.SampleCount - Volatile.Read(ref clipFrame) % clip.SampleCount;
            return (Volatile.Read(ref lastMixerFrame) + remainingFrames / Math.Max(rate, MinRate)) / Audio.SampleRate;
        }
    }

    /// <summary>Playback position in the clip, in sample frames. Only for the audio thread.</summary>
    public double ClipFrame => clipFrame;

    /// <summary>
    /// Starts playback in time with the sync group, or at the start of the clip if no other sound of the group has played. Only for the
    /// audio thread.
    /// </summary>
    /// <param name="mixerFrame">Current time on the mixer's clock, in sample frames.</param>
    public void Begin(long mixerFrame)
    {
        // The other sound may already have been mixed for this chunk, or may have just stopped.
        if (newestInSyncGroup.Value is { } other)
            clipFrame = Math.Max(0, other.clipFrame + (mixerFrame - other.lastMixerFrame) * other.rate);
        newestInSyncGroup.Value = this;
    }

    /// <summary>
    /// Seeks to the position that game code has requested. Returns false if there is no request. Only for the audio thread.
    /// </summary>
    public bool TryJump()
    {
        int requested = Interlocked.Exchange(ref requestedFrame, NoRequest);
        if (requested < 0) return false;
        clipFrame = loops ? requested % clip.SampleCount : requested;
        return true;
    }

    /// <summary>Advances the playback position at the current playback speed. Only for the audio thread.</summary>
    /// <param name="mixerFrame">Time on the mixer's clock before the advance, in sample frames.</param>
    /// <param name="frames">Number of sample frames by which the mixer has advanced.</param>
    public void Advance(long mixerFrame, int frames)
    {
        Volatile.Write(ref lastMixerFrame, mixerFrame + frames);
        Volatile.Write(ref clipFrame, clipFrame + (double)rate * frames);
    }

    /// <summary>Wraps the position around from the end of a loop to its start. Only for the audio thread.</summary>
    /// <param name="length">Length of the loop, in sample frames.</param>
    public void Repeat(int length) => clipFrame %= length;
}
