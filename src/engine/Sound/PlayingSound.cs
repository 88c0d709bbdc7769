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

    readonly ClipReader reader;
    readonly PlaybackPosition playback;
    StereoGain gain;
    float lastRate = 1;
    volatile int stage;
    volatile bool isPaused;
    volatile bool isStopping;
    volatile float targetLeft;
    volatile float targetRight;

    /// <summary>Creates a sound that the mixer will play.</summary>
    /// <param name="start">Mixer frame at which the sound starts.</param>
    /// <param name="groupMember">Playing sound of the same sync group, or null. The new sound starts at the same position.</param>
    internal PlayingSound(SoundClip clip, SoundBus bus, long start, bool loops, PlayingSound? groupMember = null)
    {
        Clip = clip;
        Bus = bus;
        Start = start;
        Loops = loops;
        reader = new(clip, loops);
        reader.OpenTune();
        playback = new(clip, loops, groupMember?.playback);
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
    public double Position { get => playback.Seconds; set => playback.Seconds = value; }

    internal Stage CurrentStage { get => (Stage)stage; private set => stage = (int)value; }

    /// <inheritdoc cref="PlaybackPosition.EndTime"/>
    internal double EndTime => playback.EndTime;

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

    /// <summary>Whether the sound is quieter each time it is repeated. Only applies to audible effects and voices.</summary>
    internal bool HasLimitedRepetitions => IsShort && !IsSilencedByOthers && IsAudible;

    /// <summary>Whether the sound comes from the voice of a character, such as speech or a call.</summary>
    internal bool IsSpoken => IsShort && Bus.Kind == SoundKind.Voice;

    /// <summary>Whether the sound is an effect or a voice, not music or ambience.</summary>
    internal bool IsForeground => Bus.Kind is SoundKind.Effect or SoundKind.Voice;

    internal bool IsAudibleMusic => IsPlaying && CurrentGain > .05f && Bus.Kind == SoundKind.Music;

    /// <summary>Whether the sound has ended or is fading out.</summary>
    internal bool IsEnding => !IsPlaying || Fade.StopsSound;

    internal float CurrentGain { get; private set; }

    internal float Rate => playback.Rate;

    public void Stop() => isStopping = true;

    public void FadeOut(float seconds)
    {
        if (seconds <= 0) Stop();
        else Fade.StartFadeOut(seconds, Sound.Now);
    }

    /// <summary>Fades in from silence.</summary>
    public void FadeIn(float seconds) => Fade.StartFadeIn(seconds, Sound.Now);

    /// <summary>Changes the volume of one part of a tune during playback, from 0 to 1.</summary>
    public void SetPartVolume(string part, float volume) => reader.SetPartVolume(part, volume);

    /// <summary>Stops the sound if it has faded out or its scene has ended. Otherwise, moves it with its object.</summary>
    internal void Follow(double now)
    {
        reader.OpenTune();
        bool hasSceneEnded = Group is not null && (OwnerScene is { IsAwake: false } || FollowTarget is null && Lifetime.HasEnded);
        if (hasSceneEnded || Fade.IsDone(now)) Stop();
        if (FollowTarget is null) return;
        if (FollowTarget.IsAlive()) LastPosition = FollowTarget.Position;
        // After its object has been destroyed, a short sound plays to its end at the last position. A loop would never end, so it is
        // stopped.
        else if (Loops) Stop();
    }

    /// <summary>Sets the target volumes and playback speed, which the mixer approaches smoothly.</summary>
    internal void SetTargets(StereoGain gain, float rate)
    {
        CurrentGain = isPaused ? 0 : MathF.Max(gain.Left, gain.Right);
        targetLeft = IsSilencedByOthers ? 0 : gain.Left;
        targetRight = IsSilencedByOthers ? 0 : gain.Right;
        playback.Rate = Math.Clamp(rate, 0, Mixer.MaxRate);
    }

    /// <summary>Advances the sound without producing samples. It starts and ends as in <see cref="Mix"/>.</summary>
    internal void Skip(long currentFrame, int frames, bool canBlock)
    {
        if (isStopping) CurrentStage = Stage.Ended;
        if (CurrentStage == Stage.Ended || Start >= currentFrame + frames) return;
        int delay = (int)Math.Max(0, Start - currentFrame);
        BeginOrJump(currentFrame + delay);
        if (!isPaused) playback.Advance(currentFrame + delay, frames - delay);
        // A loop does not end by itself, so its length is irrelevant.
        if (Loops) return;
        bool isLengthKnown = Clip.ExpectedSeconds is not null || Clip.IsLengthKnown;
        if (!isLengthKnown && !canBlock && !Clip.Preload().IsCompleted) return;
        float length = Clip.ExpectedSeconds * Synth.Audio.SampleRate ?? Clip.SampleCount;
        if (playback.Frame >= length) CurrentStage = Stage.Ended;
    }

    /// <summary>Adds the next samples of the sound to a buffer with interleaved stereo samples.</summary>
    /// <param name="currentFrame">Mixer frame at the start of the buffer.</param>
    /// <param name="scratch">Temporary buffer for the samples of a tune.</param>
    internal void Mix(Span<float> output, long currentFrame, Span<float> scratch, bool canBlock)
    {
        if (isStopping && CurrentStage == Stage.Waiting) CurrentStage = Stage.Ended;
        if (CurrentStage == Stage.Ended || Start >= currentFrame + output.Length / ChannelCount || !reader.TryPrepare(canBlock)) return;
        int delay = (int)Math.Max(0, Start - currentFrame);
        output = output[(ChannelCount * delay)..];
        currentFrame += delay;
        if (BeginOrJump(currentFrame)) gain = GetInitialGain();
        // A paused sound fades out at its last playback speed.
        if (Rate >= MinRate) lastRate = Rate;
        MixChunk(output, scratch, canBlock);
        if (isStopping) CurrentStage = Stage.Ended;
        else if (!isPaused)
        {
            playback.Advance(currentFrame, output.Length / ChannelCount);
            EndOrRepeat();
        }
    }

    // Starts the sound, or seeks to a requested position. Returns false if neither was necessary.
    bool BeginOrJump(long currentFrame)
    {
        bool isNew = CurrentStage == Stage.Waiting;
        if (isNew)
        {
            playback.Begin(currentFrame);
            CurrentStage = Stage.Sounding;
        }
        return playback.TryJump() || isNew;
    }

    // A short sound has its own attack. A loop is as loud at its start as at its end, so it has to fade in.
    StereoGain GetInitialGain()
    {
        bool startsAtOnce = playback.Frame == 0 && !reader.IsSeamless;
        return startsAtOnce ? new(targetLeft, targetRight) : StereoGain.Silent;
    }

    // Adds the next samples of the sound to the output, and fades to the target volume. If the sound is about to end, fades it out.
    void MixChunk(Span<float> output, Span<float> scratch, bool canBlock)
    {
        int frames = output.Length / ChannelCount;
        double endOfNextChunk = playback.Frame + 2 * lastRate * frames;
        bool isLastOfTune = !Loops && reader.IsTune && endOfNextChunk >= Clip.SampleCount;
        bool fadesOut = isStopping || isPaused || Rate < MinRate || isLastOfTune;
        var nextGain = fadesOut ? StereoGain.Silent : gain.MovedTowards(new(targetLeft, targetRight), VolumeSmoothing);
        if (gain.Left + gain.Right + nextGain.Left + nextGain.Right > Silence)
            reader.Mix(output, playback.Frame, lastRate, new(gain, nextGain, frames), scratch, canBlock);
        gain = nextGain;
    }

    void EndOrRepeat()
    {
        int length = reader.Length;
        if (playback.Frame < length) return;
        if (!Loops)
        {
            CurrentStage = Stage.Ended;
            return;
        }
        playback.Repeat(length);
        reader.Repeat();
    }
}
