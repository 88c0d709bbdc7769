namespace Mobbi.NumberTrain;

/// <summary>Half of a cargo box, with a lid that follows what is held above it, and a seat inside.</summary>
public sealed class Cabin : Component
{
    /// <summary>Degrees that the lid opens, and over the head of somebody who sits there.⧉2</summary>
    const float OpenAngle = -95;
    const float OccupiedOpenAngle = -65;

    /// <summary>Half-open is where it is heard.</summary>
    const float AudibleOpenFraction = .25f;

    public Transform flapTransform = null!;

    public BaseSnapPeg snapPegForHuman = null!;

    /// <summary>What takes the colour of the cargo.</summary>
    public ModelRenderer[] painted = [];

    public SoundClip openClip = null!;
    public SoundClip closeClip = null!;
    public SoundClip promptClip = null!;

    public SoundSource aSource = null!;

    Flap flap = null!;
    float targetOpenProgress;
    float currentOpenPreogress;
    float smoothOpenVelocity;
    bool soundsOpen;

    // Of the two boxes of a carriage, one is heard.
    bool IsHeard => Transform.LocalPosition.Z > 0;

    Quaternion FullyOpen =>
        Angle.Euler(snapPegForHuman.AttachedItemAsAnimal is { IsDragged: false } ? OccupiedOpenAngle : OpenAngle, 0, 0);

    public void SetColor(Colour colour)
    {
        foreach (var renderer in painted) renderer.Colour = colour;
    }

    /// <summary>From 0, shut, to 1. The lid follows softly.</summary>
    public void SetOpenProgress(float progress) => targetOpenProgress = progress;

    public void Open()
    {
        if (currentOpenPreogress < AudibleOpenFraction) Play(openClip);
        soundsOpen = true;
        flap.Open(FullyOpen);
        targetOpenProgress = 1;
        currentOpenPreogress = 1;
    }

    public void Close()
    {
        if (currentOpenPreogress > AudibleOpenFraction) Play(closeClip);
        soundsOpen = false;
        flap.Close();
        targetOpenProgress = 0;
        currentOpenPreogress = 0;
    }

    public void ToggleOpenClose()
    {
        if (currentOpenPreogress > AudibleOpenFraction) Close();
        else Open();
    }

    public void DoPrompt()
    {
        Play(openClip);
        Play(promptClip);
        flap.Wiggle(FullyOpen);
    }

    protected override void OnCreated() => flap = new(this, flapTransform, Quaternion.Identity);

    protected override void OnUpdate()
    {
        if (flap.IsSwinging) return;
        currentOpenPreogress = Smooth.Damp(currentOpenPreogress, targetOpenProgress, ref smoothOpenVelocity, .15f);
        flapTransform.LocalRotation = Blend.Lerp(Quaternion.Identity, FullyOpen, currentOpenPreogress);
        if (currentOpenPreogress is <= AudibleOpenFraction or >= .5f || MathF.Abs(smoothOpenVelocity) < .5f
            || smoothOpenVelocity > 0 == soundsOpen) return;
        soundsOpen = smoothOpenVelocity > 0;
        Play(soundsOpen ? openClip : closeClip);
    }

    void Play(SoundClip clip)
    {
        if (IsHeard) aSource.PlayOneShot(clip);
    }
}
