namespace Mobbi.NumberTrain;

/// <summary>Half of a carriage's cargo box, with a seat and a hinged lid. The lid opens while a brick is held above it.</summary>
public sealed class Cabin : Component
{
    /// <summary>Angle of the open lid, in degrees.</summary>
    const float OpenAngle = -95;

    /// <summary>Angle of the open lid when a character is sitting in the box, in degrees.</summary>
    const float OccupiedOpenAngle = -65;

    /// <summary>Opening fraction above which the lid counts as open for sounds and taps, from 0 (closed) to 1 (open).</summary>
    const float AudibleOpenFraction = .25f;

    /// <summary>Opening fraction from which a lid that follows a dragged brick is silent, from 0 (closed) to 1 (open).</summary>
    const float MaxAudibleFraction = .5f;

    /// <summary>
    /// Minimum speed for the lid to play its opening or closing sound. At a speed of 1, the lid opens fully in one second.
    /// </summary>
    const float MinAudibleSpeed = .5f;

    /// <summary>Hinge of the lid.</summary>
    public Transform flapTransform = null!;

    public BaseSnapPeg snapPegForHuman = null!;

    /// <summary>Renderers of the parts that take the cargo colour.</summary>
    public ModelRenderer[] tintedParts = [];

    public SoundClip openClip = null!;
    public SoundClip closeClip = null!;
    public SoundClip promptClip = null!;

    public SoundSource aSource = null!;

    Flap flap = null!;

    // Target opening of the lid, from 0 for closed to 1 for open.
    float targetOpenProgress;
    float currentOpenPreogress;

    float smoothOpenVelocity;

    // Whether the lid last played the sound of opening, rather than that of closing.
    bool isHeardOpen;

    // Both halves of the cargo box open together, and only the rear one is heard.
    bool IsRearHalf => Transform.LocalPosition.Z > 0;

    Quaternion OpenRotation =>
        Angle.Euler(snapPegForHuman.AttachedItemAsAnimal is { IsDragged: false } ? OccupiedOpenAngle : OpenAngle, 0, 0);

    public void SetColor(Colour colour)
    {
        foreach (var renderer in tintedParts) renderer.Colour = colour;
    }

    /// <summary>Sets how far the lid is open. The lid follows smoothly.</summary>
    /// <param name="progress">Opening fraction, from 0 (closed) to 1 (open).</param>
    public void SetOpenProgress(float progress) => targetOpenProgress = progress;

    /// <summary>Swings the lid open.</summary>
    public void Open()
    {
        if (currentOpenPreogress < AudibleOpenFraction) Play(openClip);
        isHeardOpen = true;
        flap.Open(OpenRotation);
        SetOpenProgressNow(1);
    }

    /// <summary>Swings the lid shut.</summary>
    public void Close()
    {
        if (currentOpenPreogress > AudibleOpenFraction) Play(closeClip);
        isHeardOpen = false;
        flap.Close();
        SetOpenProgressNow(0);
    }

    public void ToggleOpenClose()
    {
        if (currentOpenPreogress > AudibleOpenFraction) Close();
        else Open();
    }

    /// <summary>Briefly lifts the lid, to prompt the player to put a brick in the cargo box.</summary>
    public void DoPrompt()
    {
        Play(openClip);
        Play(promptClip);
        flap.Wiggle(OpenRotation);
    }

    protected override void OnCreated() => flap = new(this, flapTransform, Quaternion.Identity);

    protected override void OnUpdate()
    {
        const float SmoothTime = .15f;
        if (flap.IsSwinging) return;
        currentOpenPreogress = Smooth.Damp(currentOpenPreogress, targetOpenProgress, ref smoothOpenVelocity, SmoothTime);
        flapTransform.LocalRotation = Blend.Lerp(Quaternion.Identity, OpenRotation, currentOpenPreogress);
        PlaySoundOfMovement();
    }

    // Plays the sound of opening or closing when the lid follows a brick quickly enough.
    void PlaySoundOfMovement()
    {
        if (currentOpenPreogress is <= AudibleOpenFraction or >= MaxAudibleFraction) return;
        if (MathF.Abs(smoothOpenVelocity) < MinAudibleSpeed) return;
        bool isOpening = smoothOpenVelocity > 0;
        if (isOpening == isHeardOpen) return;
        isHeardOpen = isOpening;
        Play(isOpening ? openClip : closeClip);
    }

    void SetOpenProgressNow(float progress)
    {
        targetOpenProgress = progress;
        currentOpenPreogress = progress;
    }

    void Play(SoundClip clip)
    {
        if (IsRearHalf) aSource.PlayOneShot(clip);
    }
}
