namespace Toybox;

/// <summary>
/// A sound that is playing. Game code sets its volume, pitch and position, and the mixer follows these settings smoothly.
/// </summary>
public sealed class PlayingSound : ISharedOnCopy
{
    // Gain above which a tune counts as audible.
    const float MinMusicGain = .05f;

    readonly SceneLifetime lifetime = SceneLifetime.Current;
    SoundOrigin origin;

    /// <summary>Creates a sound that the mixer will play.</summary>
    /// <param name="start">Mixer frame at which the sound starts.</param>
    /// <param name="syncedSound">Playing sound of the same sync group, or null. The new sound starts at the same position.</param>
    internal PlayingSound(SoundClip clip, SoundBus bus, long start, bool loops, PlayingSound? syncedSound = null)
    {
        Bus = bus;
        Playback = new(clip, start, loops, syncedSound?.Playback);
    }

    public SoundClip Clip => Playback.Clip;

    /// <summary>Time at which the sound starts, in audio frames of the mixer.</summary>
    internal long Start => Playback.Start;

    public string Name => Group?.Name ?? Clip.Name;

    public bool Loops => Playback.Loops;

    /// <summary>Volume of this sound, which is multiplied by the volumes of its group and bus.</summary>
    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    /// <summary>Whether the sound is playing or about to start. False as soon as it has been stopped.</summary>
    public bool IsPlaying => !Playback.IsStopping && Playback.CurrentStage != SoundPlayback.Stage.Ended;

    /// <summary>
    /// Whether the sound is close enough to the listener to be heard. Also false if it was suppressed and the player has touched the screen
    /// since.
    /// </summary>
    public bool IsAudible => Audibility > 0 && !IsDismissedByTouch;

    public bool IsPaused { get => Playback.IsPaused; set => Playback.IsPaused = value; }

    /// <summary>Position in the clip, in seconds.</summary>
    public double Position { get => Playback.Position.Seconds; set => Playback.Position.Seconds = value; }

    /// <summary>Playback state that the mixer advances, possibly on the audio thread.</summary>
    internal SoundPlayback Playback { get; }

    internal SoundGroup? Group { get; init; }

    internal SoundSource? Source { get; init; }

    internal SoundBus Bus { get; }

    /// <summary>Place at which the group plays the sound. Without values if a <see cref="SoundSource"/> plays it.</summary>
    internal SoundOrigin Origin { get => origin; init => origin = value; }

    /// <summary>Object that the sound follows. Null if the sound has no position.</summary>
    public Transform? FollowTarget => origin.Target;

    /// <summary>Object that emits the sound, or null.</summary>
    internal Transform? Emitter => Source?.Transform ?? FollowTarget;

    /// <summary>Volume of the sound's source or group.</summary>
    internal float EmitterLevel => Source?.Volume ?? Group?.Level ?? 1;

    /// <summary>Pitch of the sound's source or group.</summary>
    internal float EmitterPitch => Source?.Pitch ?? Group?.Pitch ?? 1;

    /// <summary>Volume of each channel for the sound's position relative to the listener.</summary>
    internal StereoGain StereoGain =>
        Source is { } source ? source.Attenuation.GainAt(source.Transform.Position, source.Object.Scene) : origin.StereoGain;

    /// <inheritdoc cref="ViewAudibility.At"/>
    internal float Audibility => Source is { } source ? ViewAudibility.At(position: null, source.Object.Scene) : origin.Audibility;

    internal Fade Fade { get; } = new();

    /// <summary>Whether sounds of higher priority currently mute this one. A one-shot sound stays muted until it ends.</summary>
    internal bool IsSilencedByOthers { get; set; }

    /// <summary>Multiplier for the volume from the <see cref="VoiceLimiter"/>, from 0 to 1.</summary>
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

    /// <summary>Whether the sound comes from the voice of a character, such as speech or a call.</summary>
    internal bool IsSpoken => IsShort && Bus.Kind == SoundKind.Voice;

    /// <summary>Whether the sound is an effect or a voice, not music or ambience.</summary>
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

    /// <summary>Whether the sound follows the given object. Always true for null, which stands for any object.</summary>
    internal bool IsAt(Transform? target) => target is null || FollowTarget == target;

    public void Stop() => Playback.Stop();

    public void FadeOut(float seconds)
    {
        if (seconds <= 0) Stop();
        else Fade.StartFadeOut(seconds, Sound.Now);
    }

    /// <summary>Fades in from silence.</summary>
    public void FadeIn(float seconds) => Fade.StartFadeIn(seconds, Sound.Now);

    /// <summary>Changes the volume of one part of a tune during playback, from 0 to 1.</summary>
    public void SetPartVolume(string part, float volume) => Playback.Reader.SetPartVolume(part, volume);

    /// <summary>Updates the sound once per frame. Stops it if it has faded out or its scene has ended.</summary>
    internal void Step(double now)
    {
        Playback.Reader.OpenTune();
        if (HasSceneEnded || Fade.IsDone(now)) Stop();
        FollowObject();
    }

    /// <summary>Called when the player touches the screen. A short sound that is suppressed then remains silent.</summary>
    internal void OnTouch()
    {
        if (IsShort && IsSilencedByOthers) IsDismissedByTouch = true;
    }

    /// <summary>Sets the target volumes and playback speed, which the mixer approaches smoothly.</summary>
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
