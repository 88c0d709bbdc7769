namespace Toybox;

/// <summary>
/// Playback state of a sound in the mixer, which can run on the audio thread. Smoothly follows the volume and speed set by the main thread.
/// </summary>
sealed class SoundPlayback
{
    /// <summary>Playback stage. Only the mixer changes it.</summary>
    public enum Stage { Waiting, Sounding, Ended }

    /// <summary>Playback speed below which a sound counts as paused.</summary>
    const float MinRate = .01f;

    readonly SmoothedGain gain = new();
    float lastRate = 1;
    volatile int stage;
    volatile bool isPaused;
    volatile bool isStopping;

    /// <summary>Creates a playback that has not started yet.</summary>
    /// <param name="start">Start time, in mixer frames.</param>
    /// <param name="syncedSound">Another playback in the same sync group, or null. The new one starts at its current position.</param>
    public SoundPlayback(SoundClip clip, long start, bool loops, SoundPlayback? syncedSound)
    {
        Clip = clip;
        Start = start;
        Loops = loops;
        Reader = new(clip, loops);
        Reader.OpenTune();
        Position = new(clip, loops, syncedSound?.Position);
    }

    /// <summary>Clip being played.</summary>
    public SoundClip Clip { get; }

    /// <summary>Start time, in mixer frames.</summary>
    public long Start { get; }

    /// <summary>Whether the clip loops until the sound is stopped.</summary>
    public bool Loops { get; }

    /// <summary>Reads the samples of the clip.</summary>
    public ClipReader Reader { get; }

    /// <summary>Playback position in the clip.</summary>
    public PlaybackPosition Position { get; }

    /// <summary>Current playback stage.</summary>
    public Stage CurrentStage { get => (Stage)stage; private set => stage = (int)value; }

    /// <summary>Whether the sound is paused. Pausing applies a short fade-out.</summary>
    public bool IsPaused { get => isPaused; set => isPaused = value; }

    /// <summary>Whether the sound has been stopped, even if the mixer is still fading it out.</summary>
    public bool IsStopping => isStopping;

    /// <summary>Stops the sound with a short fade-out.</summary>
    public void Stop() => isStopping = true;

    /// <summary>Sets the target volume and playback speed, which the mixer approaches smoothly.</summary>
    public void SetTargets(StereoGain target, float rate)
    {
        gain.Target = target;
        Position.Rate = Math.Clamp(rate, 0, Mixer.MaxRate);
    }

    /// <summary>Advances the playback without generating samples. The sound starts and ends as in <see cref="Mix"/>.</summary>
    public void Skip(long mixerFrame, int frames, bool canBlock)
    {
        if (isStopping) CurrentStage = Stage.Ended;
        if (!PlaysBefore(mixerFrame + frames)) return;
        int delay = GetDelay(mixerFrame);
        BeginOrJump(mixerFrame + delay);
        if (!isPaused) Position.Advance(mixerFrame + delay, frames - delay);
        // A loop does not end by itself, so its length is irrelevant.
        if (!Loops && HasSkippedAll(canBlock)) CurrentStage = Stage.Ended;
    }

    /// <summary>Mixes the next samples of the sound into an interleaved stereo buffer.</summary>
    /// <param name="mixerFrame">Mixer frame at the start of the buffer.</param>
    /// <param name="scratch">Scratch buffer for the samples of a tune.</param>
    public void Mix(Span<float> output, long mixerFrame, Span<float> scratch, bool canBlock)
    {
        // Read only once, because game code can stop the sound at any time, and the last chunk has to fade out.
        bool isLastChunk = isStopping;
        if (isLastChunk && CurrentStage == Stage.Waiting) CurrentStage = Stage.Ended;
        int frames = output.Length / Mixer.ChannelCount;
        if (!PlaysBefore(mixerFrame + frames) || !Reader.TryPrepare(canBlock)) return;
        int delay = GetDelay(mixerFrame);
        if (BeginOrJump(mixerFrame + delay)) StartGain();
        MixChunk(output[(Mixer.ChannelCount * delay)..], scratch, fadesOut: isLastChunk || isPaused, canBlock);
        if (isLastChunk) CurrentStage = Stage.Ended;
        else if (!isPaused) Advance(mixerFrame + delay, frames - delay);
    }

    bool PlaysBefore(long mixerFrame) => CurrentStage != Stage.Ended && Start < mixerFrame;

    // Returns the number of frames from the given one to the start of the sound, or 0 if it has started.
    int GetDelay(long mixerFrame) => (int)Math.Max(0, Start - mixerFrame);

    // Starts the sound, or seeks to a requested position. Returns false if neither was necessary.
    bool BeginOrJump(long mixerFrame)
    {
        bool isNew = CurrentStage == Stage.Waiting;
        if (isNew)
        {
            Position.Begin(mixerFrame);
            CurrentStage = Stage.Sounding;
        }
        return Position.TryJump() || isNew;
    }

    // False as long as the length of the clip is unknown.
    bool HasSkippedAll(bool canBlock)
    {
        bool isLengthKnown = Clip.ExpectedSeconds is not null || Clip.IsLengthKnown;
        bool isLengthAvailable = isLengthKnown || canBlock || Clip.Preload().IsCompleted;
        if (!isLengthAvailable) return false;
        float length = Clip.ExpectedSeconds * Synth.Audio.SampleRate ?? Clip.SampleCount;
        return Position.ClipFrame >= length;
    }

    // A short sound has its own attack. A loop is as loud at its start as at its end, so it has to fade in.
    void StartGain()
    {
        bool hasAttack = Position.ClipFrame == 0 && !Reader.IsSeamless;
        if (hasAttack) gain.StartAtTarget();
        else gain.StartSilent();
    }

    void MixChunk(Span<float> output, Span<float> scratch, bool fadesOut, bool canBlock)
    {
        int frames = output.Length / Mixer.ChannelCount;
        // A paused sound fades out at its last playback speed.
        bool hasSpeed = Position.Rate >= MinRate;
        if (hasSpeed) lastRate = Position.Rate;
        if (gain.Advance(frames, fadesOut || !hasSpeed || IsEndOfTune(frames)) is not { } ramp) return;
        Reader.Mix(output, Position.ClipFrame, lastRate, ramp, scratch, canBlock);
    }

    // Whether the tune ends in the next chunk, so that the current one has to fade out. Recordings end in silence by themselves.
    bool IsEndOfTune(int chunkFrames)
    {
        const int ChunksAhead = 2;
        if (Loops || !Reader.IsTune) return false;
        double endOfNextChunk = Position.ClipFrame + ChunksAhead * lastRate * chunkFrames;
        return endOfNextChunk >= Clip.SampleCount;
    }

    // Advances the position, and ends or repeats the sound when it reaches the end of the clip.
    void Advance(long mixerFrame, int frames)
    {
        Position.Advance(mixerFrame, frames);
        int length = Reader.Length;
        if (Position.ClipFrame < length) return;
        if (!Loops)
        {
            CurrentStage = Stage.Ended;
            return;
        }
        Position.Repeat(length);
        Reader.Repeat();
    }
}
