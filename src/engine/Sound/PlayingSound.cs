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

    // Content of the sound clip: either recorded samples or a tune. Both fields are null until the clip has been loaded.
    Audio? audio;
    TuneReader? tune;

    Dictionary<string, float>? partVolumes;
    StereoGain gain;
    float lastRate = 1;
    double position;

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

    /// <summary>Creates a sound that the mixer will play.</summary>
    /// <param name="start">Mixer frame at which the sound starts.</param>
    /// <param name="groupMember">Playing sound of the same sync group, or null. The new sound starts at the same position.</param>
    internal PlayingSound(SoundClip clip, SoundBus bus, long start, bool loops, PlayingSound? groupMember = null)
    {
        Clip = clip;
        Bus = bus;
        Start = start;
        Loops = loops;
        newestInGroup = groupMember?.newestInGroup ?? new();
        OpenTune();
    }

    public SoundClip Clip { get; }

    /// <summary>Time at which the sound starts, in audio frames of the mixer.</summary>
    internal long Start { get; }

    public string Name => Group?.Name ?? Clip.Name;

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
            return (frame < 1 ? 0 : frame % Clip.SampleCount) / Audio.SampleRate;
        }
        set => Volatile.Write(ref requestedPosition, Math.Max(0, (int)Math.Round(value * Audio.SampleRate)));
    }

    internal Stage CurrentStage { get => (Stage)stage; private set => stage = (int)value; }

    /// <summary>Time at which the clip ends, in seconds on the <see cref="Sound.Now"/> clock.</summary>
    internal double EndTime
    {
        get
        {
            double remainingSamples = Clip.SampleCount - Volatile.Read(ref position) % Clip.SampleCount;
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

    internal bool IsShort => !Loops && Clip.Kind is not SoundKind.Music;

    /// <summary>Whether the sound comes from the voice of a character, such as speech or a call.</summary>
    internal bool IsSpoken => IsShort && Bus.Kind == SoundKind.Voice;

    /// <summary>Whether the sound is an effect or a voice, not music or ambience.</summary>
    internal bool IsForeground => Bus.Kind is SoundKind.Effect or SoundKind.Voice;

    internal bool IsAudibleMusic => IsPlaying && CurrentGain > .05f && Bus.Kind == SoundKind.Music;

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
        tune?.SetPartVolume(part, volume);
    }

    /// <summary>
    /// Creates the player of a tune as soon as the tune is ready. The mixer cannot do this, since it must not allocate memory.
    /// </summary>
    internal void OpenTune()
    {
        if (tune is not null || Clip.ReadyTune is not { } ready) return;
        var player = ready.Open();
        foreach (var (part, volume) in partVolumes ?? []) player.SetPartVolume(part, volume, isImmediate: true);
        Volatile.Write(ref tune, new(player, Clip.SampleCount));
    }

    /// <summary>Sets the target volumes and playback speed, which the mixer approaches smoothly.</summary>
    internal void SetTargets(StereoGain gain, float rate)
    {
        CurrentGain = isPaused ? 0 : MathF.Max(gain.Left, gain.Right);
        targetLeft = IsSilencedByOthers ? 0 : gain.Left;
        targetRight = IsSilencedByOthers ? 0 : gain.Right;
        this.rate = Math.Clamp(rate, 0, Mixer.MaxRate);
    }

    /// <summary>Advances the sound without producing samples. It starts and ends as in <see cref="Mix"/>.</summary>
    internal void Skip(long currentFrame, int frames, bool canBlock)
    {
        if (isStopping) CurrentStage = Stage.Ended;
        if (CurrentStage == Stage.Ended || Start >= currentFrame + frames) return;
        int delay = (int)Math.Max(0, Start - currentFrame);
        BeginOrJump(currentFrame + delay);
        if (!isPaused) Advance(currentFrame + delay, frames - delay);
        // A loop does not end by itself, so its length is irrelevant.
        if (Loops) return;
        bool isLengthKnown = Clip.ExpectedSeconds is not null || Clip.IsLengthKnown;
        if (!isLengthKnown && !canBlock && !Clip.Preload().IsCompleted) return;
        float length = Clip.ExpectedSeconds * Audio.SampleRate ?? Clip.SampleCount;
        if (position >= length) CurrentStage = Stage.Ended;
    }

    /// <summary>Adds the next samples of the sound to a buffer with interleaved stereo samples.</summary>
    /// <param name="currentFrame">Mixer frame at the start of the buffer.</param>
    /// <param name="scratch">Temporary buffer for the samples of a tune.</param>
    internal void Mix(Span<float> output, long currentFrame, Span<float> scratch, bool canBlock)
    {
        if (isStopping && CurrentStage == Stage.Waiting) CurrentStage = Stage.Ended;
        if (CurrentStage == Stage.Ended || Start >= currentFrame + output.Length / ChannelCount || !TryPrepare(canBlock)) return;
        int delay = (int)Math.Max(0, Start - currentFrame);
        output = output[(ChannelCount * delay)..];
        currentFrame += delay;
        if (BeginOrJump(currentFrame)) gain = GetInitialGain();
        // A paused sound fades out at its last playback speed.
        if (rate >= MinRate) lastRate = rate;
        MixChunk(output, scratch, canBlock);
        if (isStopping) CurrentStage = Stage.Ended;
        else if (!isPaused)
        {
            Advance(currentFrame, output.Length / ChannelCount);
            EndOrRepeat();
        }
    }

    // Loads the content of the clip if it is ready. Returns false if it is not ready yet.
    bool TryPrepare(bool canBlock)
    {
        if (audio is not null || Volatile.Read(ref tune) is not null) return true;
        if (canBlock) Clip.EnsureReady();
        audio = Clip.ReadyAudio;
        if (canBlock) OpenTune();
        return audio is not null || Volatile.Read(ref tune) is not null;
    }

    /// <summary>Starts the sound, or seeks to a requested position. Returns false if neither was necessary.</summary>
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
        position = Loops ? requested % Clip.SampleCount : requested;
        return true;
    }

    // A short sound has its own attack. A loop is as loud at its start as at its end, so it has to fade in.
    StereoGain GetInitialGain()
    {
        bool startsAtOnce = position == 0 && audio is not { Loops: true };
        return startsAtOnce ? new(targetLeft, targetRight) : StereoGain.Silent;
    }

    /// <summary>
    /// Adds the next samples of the sound to the output, and fades to the target volume. If the sound is about to end, fades it out.
    /// </summary>
    void MixChunk(Span<float> output, Span<float> scratch, bool canBlock)
    {
        int frames = output.Length / ChannelCount;
        double endOfNextChunk = position + 2 * lastRate * frames;
        bool isLastOfTune = !Loops && audio is null && endOfNextChunk >= Clip.SampleCount;
        bool fadesOut = isStopping || isPaused || rate < MinRate || isLastOfTune;
        var nextGain = fadesOut ? StereoGain.Silent : gain.MovedTowards(new(targetLeft, targetRight), VolumeSmoothing);
        if (gain.Left + gain.Right + nextGain.Left + nextGain.Right > Silence)
        {
            var ramp = new GainRamp(gain, nextGain, frames);
            if (audio is not null) MixAudio(audio.Samples, output, ramp);
            else tune!.Mix(output, position, lastRate, ramp, scratch, canBlock);
        }
        gain = nextGain;
    }

    /// <summary>Adds recorded samples to the output, resampled to the playback speed.</summary>
    void MixAudio(float[] samples, Span<float> output, GainRamp ramp)
    {
        double samplePosition = position % samples.Length;
        double step = lastRate;
        float sampleAfterEnd = Loops && samples.Length > 0 ? samples[0] : 0;
        for (int i = 0; i < output.Length / ChannelCount; i++)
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
            ramp.Add(output, i, sample, sample);
            samplePosition += step;
        }
    }

    void Advance(long currentFrame, int frames)
    {
        lastMixedFrame = currentFrame + frames;
        Volatile.Write(ref position, position + (double)rate * frames);
    }

    void EndOrRepeat()
    {
        int length = audio?.Samples.Length ?? Clip.SampleCount;
        if (position < length) return;
        if (!Loops)
        {
            CurrentStage = Stage.Ended;
            return;
        }
        position %= length;
        tune?.Repeat();
    }
}
