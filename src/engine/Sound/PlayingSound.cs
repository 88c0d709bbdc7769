using System.Runtime.CompilerServices;
using Toybox.Synth;

namespace Toybox;

/// <summary>
/// A sound that is playing. Game code sets its volume, pitch and position. The mixer, which can run on the audio thread, follows these
/// settings smoothly.
/// </summary>
public sealed class PlayingSound : ISharedOnCopy
{
    internal enum Stage { Waiting, Sounding, Ended }

    /// <summary>
    /// Fraction of a volume change that is applied in each chunk of samples, which is about 5 milliseconds long. Sudden changes would be
    /// audible as clicks.
    /// </summary>
    const float VolumeSmoothing = .4f;

    /// <summary>Volume below which a sound is inaudible and not mixed.</summary>
    const float Silence = 1e-5f;

    /// <summary>Playback speed below which a sound counts as paused.</summary>
    const float MinRate = .01f;

    /// <summary>Number of samples per frame of the output, which is interleaved stereo.</summary>
    const int ChannelCount = 2;

    readonly SoundClip clip;
    Audio? audio;
    ITunePlayer? player;
    Dictionary<string, float>? partVolumes;
    float leftGain;
    float rightGain;
    float lastRate = 1;
    double position;
    readonly long start;

    /// <summary>
    /// Most recently started sound of the sync group, whose clips play in time with each other. All sounds in the group share this object.
    /// </summary>
    readonly StrongBox<PlayingSound?> newestInGroup;

    // Mixer frame up to which the sound has been mixed.
    long lastMixedFrame;
    int requestedPosition = -1;
    volatile int stage;
    volatile bool isPaused;
    volatile bool isStopping;
    volatile float targetLeft;
    volatile float targetRight;
    volatile float rate = 1;

    // Last two frames that were read from a tune. They are needed again if the pitch is changed.
    readonly float[] previousFrames = new float[4];
    int nextTuneFrame = -1;

    /// <summary>Creates a sound that the mixer will play.</summary>
    /// <param name="start">Mixer frame at which the sound starts.</param>
    /// <param name="groupMember">Playing sound of the same sync group, or null. The new sound starts at the same position.</param>
    internal PlayingSound(SoundClip clip, SoundBus bus, long start, bool loops, PlayingSound? groupMember = null)
    {
        this.clip = clip;
        Bus = bus;
        this.start = start;
        Loops = loops;
        newestInGroup = groupMember?.newestInGroup ?? new();
        OpenTune();
    }

    public SoundClip Clip => clip;

    internal long Start => start;

    public string Name => Group?.Name ?? clip.Name;

    public bool Loops { get; }

    /// <summary>Volume of this sound, which is multiplied by the volumes of its group and bus.</summary>
    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    /// <summary>Whether the sound is playing or about to start. False as soon as it has been stopped.</summary>
    public bool IsPlaying => !isStopping && CurrentStage != Stage.Ended;

    /// <summary>
    /// Whether the sound is close enough to the listener to be heard. Also false if it was suppressed and the player has touched the screen
    /// since.
    /// </summary>
    public bool IsAudible => Audibility > 0 && !IsDismissedByTouch;

    public bool IsPaused { get => isPaused; set => isPaused = value; }

    /// <summary>Position in the clip, in seconds.</summary>
    public double Position
    {
        get
        {
            int requested = Volatile.Read(ref requestedPosition);
            double frame = requested >= 0 ? requested : Volatile.Read(ref position);
            return (frame < 1 ? 0 : frame % clip.SampleCount) / Audio.SampleRate;
        }
        set => Volatile.Write(ref requestedPosition, Math.Max(0, (int)Math.Round(value * Audio.SampleRate)));
    }

    internal Stage CurrentStage { get => (Stage)stage; private set => stage = (int)value; }

    /// <summary>Time at which the clip ends, in seconds on the <see cref="Sound.Now"/> clock.</summary>
    internal double EndTime
    {
        get
        {
            double remainingSamples = clip.SampleCount - Volatile.Read(ref position) % clip.SampleCount;
            return (lastMixedFrame + remainingSamples / Math.Max(rate, .01)) / Audio.SampleRate;
        }
    }

    internal SoundGroup? Group { get; init; }

    internal SoundSource? Source { get; init; }

    internal SoundBus Bus { get; }

    /// <summary>Object that the sound follows. Null if the sound has no position.</summary>
    public Transform? FollowTarget { get; internal init; }

    /// <summary>Object that emits the sound, or null.</summary>
    internal Transform? Emitter => Source?.Transform ?? FollowTarget;

    /// <summary>
    /// Scene that owns the sound, which stops when the scene is unloaded: the scene of its object, or the isolated scene whose code started
    /// the sound. Null if there is neither.
    /// </summary>
    internal Scene? OwnerScene { get; init; }

    internal SceneLifetime Lifetime { get; init; }

    /// <summary>Most recent world position of the sound. It remains valid after the object has been destroyed.</summary>
    internal Vector3 LastPosition { get; set; }

    /// <summary>Whether the sound has a position in the world. False for sounds of UI elements and sound sources.</summary>
    internal bool IsInWorld { get; init; }

    internal float Audibility => SoundAttenuation.Audibility(IsInWorld ? LastPosition : null, Source?.Object.Scene ?? OwnerScene);

    internal Fade Fade { get; } = new();

    /// <summary>Whether sounds of higher priority currently mute this one. A one-shot sound stays muted until it ends.</summary>
    internal bool IsSilencedByOthers { get; set; }

    /// <summary>Multiplier for the volume from the <see cref="VoiceLimiter"/>, from 0 to 1.</summary>
    internal float LimiterGain { get; set; } = 1;

    /// <summary>
    /// Whether the player has touched the screen since the sound was suppressed. The sound then remains silent, and no longer prevents
    /// other sounds from starting.
    /// </summary>
    internal bool IsDismissedByTouch { get; set; }

    internal bool HasReportedStart { get; set; }

    internal bool IsShort => !Loops && clip.Kind is not SoundKind.Music;

    /// <summary>Whether the sound has ended or is fading out.</summary>
    internal bool IsEnding => !IsPlaying || Fade.StopsSound;

    internal float CurrentGain { get; private set; }

    internal float Rate => rate;

    public void Stop() => isStopping = true;

    public void FadeOut(float seconds)
    {
        if (seconds <= 0) Stop();
        else Fade.StartFadeOut(seconds, Sound.Now);
    }

    /// <summary>Fades in from silence.</summary>
    public void FadeIn(float seconds) => Fade.StartFadeIn(seconds, Sound.Now);

    /// <summary>Changes the volume of one part of a tune during playback, from 0 to 1.</summary>
    public void SetPartVolume(string part, float volume)
    {
        (partVolumes ??= [])[part] = volume;
        player?.SetPartVolume(part, volume);
    }

    /// <summary>
    /// Creates the player of a tune as soon as the tune is ready. The mixer cannot do this, since it must not allocate memory.
    /// </summary>
    internal void OpenTune()
    {
        if (player is not null || clip.ReadyTune is not { } tune) return;
        var opened = tune.Open();
        foreach (var (part, volume) in partVolumes ?? []) opened.SetPartVolume(part, volume, isImmediate: true);
        Volatile.Write(ref player, opened);
    }

    /// <summary>Sets the target volumes and playback speed, which the mixer approaches smoothly.</summary>
    internal void SetTargets(float left, float right, float rate)
    {
        CurrentGain = isPaused ? 0 : MathF.Max(left, right);
        targetLeft = IsSilencedByOthers ? 0 : left;
        targetRight = IsSilencedByOthers ? 0 : right;
        this.rate = Math.Clamp(rate, 0, Mixer.MaxRate);
    }

    /// <summary>Advances the sound without producing samples. It starts and ends as in <see cref="Mix"/>.</summary>
    internal void Skip(long currentFrame, int frames, bool canBlock)
    {
        if (isStopping) CurrentStage = Stage.Ended;
        if (CurrentStage == Stage.Ended || start >= currentFrame + frames) return;
        int delay = (int)Math.Max(0, start - currentFrame);
        BeginOrJump(currentFrame + delay);
        if (!isPaused) Advance(currentFrame + delay, frames - delay);
        // A loop does not end by itself, so its length is irrelevant.
        if (Loops) return;
        bool isLengthKnown = clip.ExpectedSeconds is not null || clip.IsLengthKnown;
        if (!isLengthKnown && !canBlock && !clip.Preload().IsCompleted) return;
        float length = clip.ExpectedSeconds * Audio.SampleRate ?? clip.SampleCount;
        if (position >= length) CurrentStage = Stage.Ended;
    }

    /// <summary>Adds the next samples of the sound to a buffer with interleaved stereo samples.</summary>
    /// <param name="currentFrame">Mixer frame at the start of the buffer.</param>
    /// <param name="scratch">Temporary buffer for the samples of a tune.</param>
    internal void Mix(Span<float> output, long currentFrame, Span<float> scratch, bool canBlock)
    {
        if (isStopping && CurrentStage == Stage.Waiting) CurrentStage = Stage.Ended;
        if (CurrentStage == Stage.Ended || start >= currentFrame + output.Length / ChannelCount || !TryPrepare(canBlock)) return;
        int delay = (int)Math.Max(0, start - currentFrame);
        output = output[(ChannelCount * delay)..];
        currentFrame += delay;
        if (BeginOrJump(currentFrame)) SetFirstGains();
        // A paused sound fades out at its last playback speed.
        if (rate >= MinRate) lastRate = rate;
        MixWithFade(output, scratch, canBlock);
        if (isStopping) CurrentStage = Stage.Ended;
        else if (!isPaused)
        {
            Advance(currentFrame, output.Length / ChannelCount);
            EndOrRepeat();
        }
    }

    void SetFirstGains()
    {
        // A short sound has its own attack. A loop is as loud at its start as at its end, so it has to fade in.
        bool startsAtOnce = position == 0 && audio is not { Loops: true };
        leftGain = startsAtOnce ? targetLeft : 0;
        rightGain = startsAtOnce ? targetRight : 0;
    }

    /// <summary>
    /// Mixes a chunk of the sound into the buffer. The left and right gains change linearly to their targets, or to 0 if the sound is about
    /// to end.
    /// </summary>
    void MixWithFade(Span<float> output, Span<float> scratch, bool canBlock)
    {
        int frames = output.Length / ChannelCount;
        double endOfNextBlock = position + 2 * lastRate * frames;
        bool isLastOfTune = !Loops && audio is null && endOfNextBlock >= clip.SampleCount;
        bool fadesOut = isStopping || isPaused || rate < MinRate || isLastOfTune;
        float nextLeft = GetNextGain(leftGain, targetLeft, fadesOut);
        float nextRight = GetNextGain(rightGain, targetRight, fadesOut);
        if (leftGain + rightGain + nextLeft + nextRight > Silence)
        {
            float changePerFrame = 1f / frames;
            float leftGainStep = (nextLeft - leftGain) * changePerFrame;
            float rightGainStep = (nextRight - rightGain) * changePerFrame;
            if (audio is not null) AddAudio(audio.Samples, output, leftGainStep, rightGainStep);
            else AddTune(output, leftGainStep, rightGainStep, scratch, canBlock);
        }
        leftGain = nextLeft;
        rightGain = nextRight;
    }

    static float GetNextGain(float current, float target, bool fadesOut) => fadesOut ? 0 : current + VolumeSmoothing * (target - current);

    void EndOrRepeat()
    {
        int length = audio?.Samples.Length ?? clip.SampleCount;
        if (position < length) return;
        if (!Loops)
        {
            CurrentStage = Stage.Ended;
            return;
        }
        position %= length;
        // The tune player has already started the next repetition and continues from there.
        nextTuneFrame -= length;
    }

    // Obtains the samples or the tune player as soon as the clip is ready. Returns false if it is not.
    bool TryPrepare(bool canBlock)
    {
        if (audio is not null || Volatile.Read(ref player) is not null) return true;
        if (canBlock) clip.EnsureReady();
        audio = clip.ReadyAudio;
        if (canBlock) OpenTune();
        return audio is not null || Volatile.Read(ref player) is not null;
    }

    /// <summary>Starts the sound, or moves it to a requested position. Returns false if neither was necessary.</summary>
    bool BeginOrJump(long currentFrame)
    {
        bool isNew = CurrentStage == Stage.Waiting;
        if (isNew)
        {
            // The other sound may already have been mixed for this chunk, or may have just stopped.
            if (newestInGroup.Value is { } other)
                position = Math.Max(0, other.position + (currentFrame - other.lastMixedFrame) * other.rate);
            newestInGroup.Value = this;
            CurrentStage = Stage.Sounding;
        }
        int requested = Interlocked.Exchange(ref requestedPosition, -1);
        if (requested < 0) return isNew;
        position = Loops ? requested % clip.SampleCount : requested;
        return true;
    }

    void Advance(long currentFrame, int frames)
    {
        lastMixedFrame = currentFrame + frames;
        Volatile.Write(ref position, position + (double)rate * frames);
    }

    /// <summary>
    /// Adds samples to the mix, interpolated for the current pitch. The gains change linearly, by the given steps per frame.
    /// </summary>
    void AddAudio(float[] samples, Span<float> output, float leftGainStep, float rightGainStep)
    {
        float left = leftGain;
        float right = rightGain;
        double samplePosition = position % samples.Length;
        double step = lastRate;
        float sampleAfterEnd = Loops && samples.Length > 0 ? samples[0] : 0;
        for (int i = 0; i + 1 < output.Length; i += 2)
        {
            int index = (int)samplePosition;
            if (index >= samples.Length)
            {
                if (!Loops) return;
                samplePosition -= samples.Length;
                index -= samples.Length;
            }
            float sample = samples[index];
            float fraction = (float)(samplePosition - index);
            if (fraction > 0)
            {
                int next = index + 1;
                float nextSample = next < samples.Length ? samples[next] : sampleAfterEnd;
                sample += fraction * (nextSample - sample);
            }
            output[i] += sample * left;
            output[i + 1] += sample * right;
            left += leftGainStep;
            right += rightGainStep;
            samplePosition += step;
        }
    }

    /// <summary>
    /// Adds the next samples of a tune to the mix, interpolated for the current pitch. The gains change linearly, by the given steps per
    /// frame.
    /// </summary>
    void AddTune(Span<float> output, float leftGainStep, float rightGainStep, Span<float> scratch, bool canBlock)
    {
        int frames = output.Length / ChannelCount;
        int firstFrame = (int)position;
        int lastFrame = (int)(position + (double)lastRate * (frames - 1)) + 1;
        var samples = scratch[..(2 * (lastFrame - firstFrame + 1))];
        ReadTune(samples, firstFrame, canBlock);

        float left = leftGain;
        float right = rightGain;
        double samplePosition = position - firstFrame;
        for (int i = 0; i < frames; i++)
        {
            int index = 2 * (int)samplePosition;
            float fraction = (float)(samplePosition - (int)samplePosition);
            float leftSample = samples[index] + fraction * (samples[index + 2] - samples[index]);
            float rightSample = samples[index + 1] + fraction * (samples[index + 3] - samples[index + 1]);
            output[2 * i] += left * leftSample;
            output[2 * i + 1] += right * rightSample;
            left += leftGainStep;
            right += rightGainStep;
            samplePosition += lastRate;
        }
    }

    /// <summary>
    /// Fills a buffer with the samples of a tune, starting at the given frame. Up to two frames are reused from the last call.
    /// </summary>
    void ReadTune(Span<float> samples, int firstFrame, bool canBlock)
    {
        int knownFrames = nextTuneFrame - firstFrame;
        if (knownFrames is >= 0 and <= 2) previousFrames.AsSpan(4 - 2 * knownFrames).CopyTo(samples);
        else knownFrames = 0;
        var unknownSamples = samples[(2 * knownFrames)..];
        if (unknownSamples.Length > 0) player!.Read((firstFrame + knownFrames) % clip.SampleCount, unknownSamples, canBlock);
        samples[^4..].CopyTo(previousFrames);
        nextTuneFrame = firstFrame + samples.Length / 2;
    }
}
