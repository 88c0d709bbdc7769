namespace Mobbi;

/// <summary>Base class for characters that respond to taps and play sounds.</summary>
public abstract class TouchableCharacter : SeatableCharacter, IPointerDown, IPointerUp, IPointerClick, IClipEventListener
{
    // Name of the animation event that marks a footstep.
    const string StepEvent = "Step";

    /// <summary>Sound source that plays all sounds of the character. Optional.</summary>
    public SoundSource? aSource;

    public SoundClip? brickClickAudio;
    public SoundClip? brickUnclickAudio;
    public SoundClip? landAudio;

    /// <summary>Footstep sounds. Each step plays a random one.</summary>
    public SoundClip[] footStepAudioClips = [];

    /// <summary>Pointer that is holding the character, or null.</summary>
    protected PointerEvent? touchEventData;

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (touchEventData is not { IsDown: true }) touchEventData = pointer;
    }

    /// <summary>Whether a given pointer is still holding the character.</summary>
    protected bool IsHeldBy(PointerEvent pointer) => pointer == touchEventData && pointer.IsDown;

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        if (pointer == touchEventData) touchEventData = null;
    }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (touchEventData is null) OnTap(pointer);
    }

    public virtual void OnTap(PointerEvent pointer) { }

    protected override void OnFocus(bool hasFocus)
    {
        if (!hasFocus && touchEventData is { } pointer) OnPointerUp(pointer);
    }

    public void SetAudioSource(SoundSource? audioSource) => aSource = audioSource;

    /// <summary>Plays a one-shot sound through the character's sound source. Does nothing if it has none.</summary>
    public void PlayOnce(SoundClip? clip) => aSource.AliveOrNull()?.PlayOneShot(clip);

    public void PlayDelayed(SoundClip? clip, float delay) => After(delay, () => PlayOnce(clip));

    protected virtual void HandleLandAudio() => PlayOnce(landAudio);

    protected virtual void HandleBrickClickAudio() => PlayOnce(brickClickAudio);

    protected virtual void HandleBrickUnclickAudio() => PlayOnce(brickUnclickAudio);

    void IClipEventListener.OnClipEvent(string name)
    {
        if (name == StepEvent) PlayFootStepAudioClip();
    }

    /// <summary>Plays a random footstep sound for a step of the walk animation.</summary>
    public virtual void PlayFootStepAudioClip() => HandleFootStepAudio();

    protected virtual void HandleFootStepAudio()
    {
        if (footStepAudioClips.Length > 0) PlayOnce(GameRandom.Pick(footStepAudioClips));
    }
}
