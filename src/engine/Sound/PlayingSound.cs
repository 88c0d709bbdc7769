namespace Toybox;

/// <summary>Playing instance of a sound. Changes to its volume and pitch are applied smoothly by the mixer.</summary>
public sealed class PlayingSound : ISharedOnCopy
{
    // Gain above which a tune counts as audible.
    const float MinMusicGain = .05f;

    readonly SceneLifetime lifetime = SceneLifetime.Current;
    SoundOrigin origin;

    /// <summary>Creates a playing instance of a sound clip.</summary>
    /// <param name="start">Start time on the mixer's clock, in sample frames.</param>
    /// <param name="syncedSound">Playing sound of the same sync group, or null. The new sound starts at the same position.</param>
    internal PlayingSound(SoundClip clip, SoundBus bus, long start, bool loops, PlayingSound? syncedSound = null)
    {
        Bus = bus;
        Playback = new(clip, start, loops, syncedSound?.Playback);
    }

    public SoundClip Clip => Playback.Clip;

    /// <summary>Start time on the mixer's clock, in sample frames.</summary>
    internal long Start => Playback.Start;

    public string Name => Group?.Name ?? Clip.Name;

    public bool Loops => Playback.Loops;

    /// <summary>Volume of this sound, multiplied by the volumes of its group and bus.</summary>
    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    /// <summary>Whether the sound is playing or about to start. False as soon as it has been stopped.</summary>
    public bool IsPlaying => !Playback.IsStopping && Playback.CurrentStage != SoundPlayback.Stage.Ended;

    /// <summary>
    /// Whether the sound is within hearing range of the listener. Also false for a suppressed sound once the player has touched the screen.
    /// </summary>
    public bool IsAudible => Audibility > 0 && !IsDismissedByTouch;

    public bool IsPaused { get => Playback.IsPaused; set => Playback.IsPaused = value; }

    /// <summary>Playback position in the clip, in seconds. Set it to seek.</summary>
    public double Position { get => Playback.Position.Seconds; set => Playback.Position.Seconds = value; }

    /// <summary>Playback state that the mixer advances, possibly on the audio thread.</summary>
    internal SoundPlayback Playback { get; }

    internal SoundGroup? Group { get; init; }

    internal SoundSource? Source { get; init; }

    internal SoundBus Bus { get; }

    /// <summary>Position and scene of a sound that is played by name. Empty if a <see cref="SoundSource"/> plays it.</summary>
    internal SoundOrigin Origin { get => origin; init => origin = value; }

    /// <summary>Object that the sound follows, or null if it was played without one.</summary>
    public Transform? FollowTarget => origin.Target;

    /// <summary>Object that emits the sound, or null if it was played without one.</summary>
    internal Transform? Emitter => Source?.Transform ?? FollowTarget;

    /// <summary>Volume of the sound's source or group.</summary>
    internal float EmitterLevel => Source?.Volume ?? Group?.Level ?? 1;

    /// <summary>Pitch of the sound's source or group.</summary>
    internal float EmitterPitch => Source?.Pitch ?? Group?.Pitch ?? 1;

    /// <summary>Volume of each stereo channel, from the sound's position relative to the listener.</summary>
    internal StereoGain StereoGain =>
        Source is { } source ? source.Attenuation.GainAt(source.Transform.Position, source.Object.Scene) : origin.StereoGain;

    /// <inheritdoc cref="ViewAudibility.At"/>
    internal float Audibility => Source is { } source ? ViewAudibility.At(position: null, source.Object.Scene) : origin.Audibility;

    internal Fade Fade { get; } = new();

    /// <summary>
    /// Whether the sound is suppressed, because sounds of higher priority currently mute it. A one-shot sound stays muted until it ends.
    /// </summary>
    internal bool IsSilencedByOthers { get; set; }

    /// <summary>Volume multiplier from the <see cref="VoiceLimiter"/>, from 0 to 1.</summary>
    internal float LimiterGain { get; set; } = 1;

    /// <summary>
    /// Whether the player has touched the screen since the sound was suppressed. The sound then remains silent, and no longer prevents
    /// other sounds from starting.
    /// </summary>
    internal bool IsDismissedByTouch { get; private set; }

    internal bool HasReportedStart { get; set; }

    internal bool IsShort => !Loops && Clip.Kind is not SoundKind.Music;

    /// <summary>Whether the sound becomes quieter with each repetition. True for audible effects and voices.</summary>
    internal bool HasLimitedRepetitions => IsShort && !IsSilencedByOthers && IsAudible;

    /// <summary>Whether the sound is a character's voice, such as speech or a call.</summary>
    internal bool IsSpoken => IsShort && Bus.Kind == SoundKind.Voice;

    /// <summary>Whether the sound is an effect or a voice, rather than music or ambience.</summary>
    internal bool IsForeground => Bus.Kind is SoundKind.Effect or SoundKind.Voice;

    internal bool IsAudibleMusic => IsPlaying && CurrentGain > MinMusicGain && Bus.Kind == SoundKind.Music;

    /// <summary>Whether the sound has ended or is fading out.</summary>
    internal bool IsEnding => !IsPlaying || Fade.StopsSound;

    internal float CurrentGain { get; private set; }

    bool HasSceneEnded
    {
        get
        {
            // A sound source stops its sounds itself.
            if (Group is null) return false;
            return origin.Scene is { IsAwake: false } || FollowTarget is null && lifetime.HasEnded;
        }
    }

    /// <summary>Whether the sound follows the given object. Always true for null, which means any object.</summary>
    internal bool IsAt(Transform? target) => target is null || FollowTarget == target;

    public void Stop() => Playback.Stop();

    public void FadeOut(float seconds)
    {
        if (seconds <= 0) Stop();
        else Fade.StartFadeOut(seconds, Sound.Now);
    }

    /// <summary>Fades the sound in from silence to full volume.</summary>
    public void FadeIn(float seconds) => Fade.StartFadeIn(seconds, Sound.Now);

    /// <summary>Sets the volume of one part of a tune during playback, such as an instrument, from 0 to 1.</summary>
    public void SetPartVolume(string part, float volume) => Playback.Reader.SetPartVolume(part, volume);

    /// <summary>
    /// Updates the sound's position, and stops the sound if it has faded out or its scene has ended. Called once per frame.
    /// </summary>
    internal void Step(double now)
    {
        Playback.Reader.OpenTune();
        if (HasSceneEnded || Fade.IsDone(now)) Stop();
        FollowObject();
    }

    /// <summary>Keeps a short sound silent if it is suppressed. Called when the player touches the screen.</summary>
    internal void OnTouch()
    {
        if (IsShort && IsSilencedByOthers) IsDismissedByTouch = true;
    }

    /// <summary>Sets the target volume of each channel and the target playback speed, which the mixer approaches smoothly.</summary>
    internal void SetTargets(StereoGain gain, float rate)
    {
        CurrentGain = IsPaused ? 0 : MathF.Max(gain.Left, gain.Right);
        Playback.SetTargets(IsSilencedByOthers ? StereoGain.Silent : gain, rate);
    }

    // After its object has been destroyed, a short sound plays to its end at the last position. A loop would never end, so it is stopped.
    void FollowObject()
    {
        if (FollowTarget is null) return;
        if (FollowTarget.IsAlive()) origin = origin.AtCurrentPosition();
        else if (Loops) Stop();
    }
}
