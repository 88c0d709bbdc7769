namespace Toybox;

/// <summary>
/// Playback state of a sound in the mixer, which can run on the audio thread. Smoothly follows the volume and speed that the main thread
/// has set.
/// </summary>
sealed class SoundPlayback
{
    /// <summary>Stage of the playback. Only the mixer changes it.</summary>
    public enum Stage { Waiting, Sounding, Ended }

    /// <summary>
    /// Fraction of a volume change that is applied in each chunk of samples, which is about 5 milliseconds long. Sudden changes would be
    /// audible as clicks.
    /// </summary>
    const float VolumeSmoothing = .4f;

    /// <summary>Volume below which a sound is inaudible and not mixed.</summary>
    const float Silence = 1e-5f;

    /// <summary>Playback speed below which a sound counts as paused.</summary>
    const float MinRate = .01f;

    // Volume at the end of the last chunk.
    StereoGain gain;
    float lastRate = 1;
    volatile int stage;
    volatile bool isPaused;
    volatile bool isStopping;
    volatile float targetLeft;
    volatile float targetRight;

    /// <summary>Creates a playback that has not started yet.</summary>
    /// <param name="start">Mixer frame at which the sound starts.</param>
    /// <param name="syncedSound">Playback of the same sync group, or null. The new one starts at the same position.</param>
    public SoundPlayback(SoundClip clip, long start, bool loops, SoundPlayback? syncedSound)
    {
        Clip = clip;
        Start = start;
        Loops = loops;
        Reader = new(clip, loops);
        Reader.OpenTune();
        Position = new(clip, loops, syncedSound?.Position);
    }

    /// <summary>Clip that is being played.</summary>
    public SoundClip Clip { get; }

    /// <summary>Mixer frame at which the sound starts.</summary>
    public long Start { get; }

    /// <summary>Whether the clip repeats until the sound is stopped.</summary>
    public bool Loops { get; }

    /// <summary>Reader for the samples of the clip.</summary>
    public ClipReader Reader { get; }

    /// <summary>Position in the clip.</summary>
    public PlaybackPosition Position { get; }

    /// <summary>Current stage of the playback.</summary>
    public Stage CurrentStage { get => (Stage)stage; private set => stage = (int)value; }

    /// <summary>Whether the playback is paused. It fades out quickly instead of stopping at once.</summary>
    public bool IsPaused { get => isPaused; set => isPaused = value; }

    /// <summary>Whether the sound has been stopped, even if the mixer has not removed it yet.</summary>
    public bool IsStopping => isStopping;

    /// <summary>Stops the sound with a short fade.</summary>
    public void Stop() => isStopping = true;

    /// <summary>Sets the target volumes and playback speed, which the mixer approaches smoothly.</summary>
    public void SetTargets(StereoGain target, float rate)
    {
        targetLeft = target.Left;
        targetRight = target.Right;
        Position.Rate = Math.Clamp(rate, 0, Mixer.MaxRate);
    }

    /// <summary>Advances the sound without producing samples. It starts and ends as in <see cref="Mix"/>.</summary>
    public void Skip(long mixerFrame, int frames, bool canBlock)
    {
        if (isStopping) CurrentStage = Stage.Ended;
        if (CurrentStage == Stage.Ended || Start >= mixerFrame + frames) return;
        int delay = (int)Math.Max(0, Start - mixerFrame);
        BeginOrJump(mixerFrame + delay);
        if (!isPaused) Position.Advance(mixerFrame + delay, frames - delay);
        // A loop does not end by itself, so its length is irrelevant.
        if (!Loops && HasSkippedAll(canBlock)) CurrentStage = Stage.Ended;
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

    /// <summary>Adds the next samples of the sound to a buffer with interleaved stereo samples.</summary>
    /// <param name="mixerFrame">Mixer frame at the start of the buffer.</param>
    /// <param name="scratch">Temporary buffer for the samples of a tune.</param>
    public void Mix(Span<float> output, long mixerFrame, Span<float> scratch, bool canBlock)
    {
        if (isStopping && CurrentStage == Stage.Waiting) CurrentStage = Stage.Ended;
        bool startsLater = Start >= mixerFrame + output.Length / Mixer.ChannelCount;
        if (CurrentStage == Stage.Ended || startsLater || !Reader.TryPrepare(canBlock)) return;
        int delay = (int)Math.Max(0, Start - mixerFrame);
        output = output[(Mixer.ChannelCount * delay)..];
        mixerFrame += delay;
        if (BeginOrJump(mixerFrame)) gain = GetInitialGain();
        // A paused sound fades out at its last playback speed.
        if (Position.Rate >= MinRate) lastRate = Position.Rate;
        MixChunk(output, scratch, canBlock);
        if (isStopping) CurrentStage = Stage.Ended;
        else if (!isPaused)
        {
            Position.Advance(mixerFrame, output.Length / Mixer.ChannelCount);
            EndOrRepeat();
        }
    }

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

    // A short sound has its own attack. A loop is as loud at its start as at its end, so it has to fade in.
    StereoGain GetInitialGain()
    {
        bool startsAtOnce = Position.ClipFrame == 0 && !Reader.IsSeamless;
        return startsAtOnce ? new(targetLeft, targetRight) : StereoGain.Silent;
    }

    // Adds the next samples of the sound to the output, with a fade to the target volume. Fades out the sound if it is about to end.
    void MixChunk(Span<float> output, Span<float> scratch, bool canBlock)
    {
        int frames = output.Length / Mixer.ChannelCount;
        double endOfNextChunk = Position.ClipFrame + 2 * lastRate * frames;
        bool isLastOfTune = !Loops && Reader.IsTune && endOfNextChunk >= Clip.SampleCount;
        bool fadesOut = isStopping || isPaused || Position.Rate < MinRate || isLastOfTune;
        var nextGain = fadesOut ? StereoGain.Silent : gain.MovedTowards(new(targetLeft, targetRight), VolumeSmoothing);
        if (gain.Left + gain.Right + nextGain.Left + nextGain.Right > Silence)
            Reader.Mix(output, Position.ClipFrame, lastRate, new(gain, nextGain, frames), scratch, canBlock);
        gain = nextGain;
    }

    void EndOrRepeat()
    {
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
