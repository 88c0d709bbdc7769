namespace Mobbi.WorldAnimals;

/// <summary>Component for a star that slowly rotates and changes its size. When tapped, it spins.</summary>
public sealed class StarTwinkle : Component, IPointerClick
{
    /// <summary>Minimum scale of a star.</summary>
    const float MinSize = 1;

    /// <summary>Maximum scale of a star.</summary>
    const float MaxSize = 3;

    /// <summary>Deceleration of a spin, relative to that of the slow rotation.</summary>
    const float SpinDrag = 3.5f;

    /// <summary>Time that the star takes to grow or shrink at the start of a spin, in seconds.</summary>
    const float MinSpinScaleSeconds = .5f;

    double timeStartedLerping;
    float startScale;
    float newScale;

    /// <summary>Direction of the star's slow rotation: 1 or -1.</summary>
    float rotationDirection;

    /// <summary>
    /// Time since the start of the spin, in seconds, up to <see cref="scaleSpeed"/>. The longer it is, the more slowly the star changes its
    /// size.
    /// </summary>
    float scaleSpeedChange;

    float spinSpeed;
    float spinTime;
    TwinkleStyle resting;
    TwinkleStyle spinning;
    bool starClicked;

    public StarController StarControllerRef = null!;
    public SoundSource aSource = null!;

    /// <summary>The two sounds that taps on stars play alternately.</summary>
    public SoundClip[] aClip = [];

    /// <summary>
    /// Determines the rotation speed at the start of a spin, which is 2.5 to 4 times the square of this value, in degrees per second.
    /// </summary>
    public float maxSpinTime = 10;

    /// <summary>Time that the star takes to grow or shrink while it is not spinning, in seconds.</summary>
    public float scaleSpeed = 4.5f;

    /// <summary>Maximum change of the star's scale while it is not spinning.</summary>
    public float scaleAmount = .6f;

    /// <summary>Maximum change of the star's scale while it is spinning.</summary>
    public float scaleGroupAmount = .9f;

    bool IsSpinning => StarControllerRef.IsGroupSpinning || starClicked;

    // Direction in which the star rotates: 1 or -1. All spinning stars rotate in the same direction.
    float Direction => IsSpinning ? -1 : rotationDirection;

    float Scale => Transform.LocalScale.X;

    /// <summary>Ends the spin, and lets the star rotate slowly again.</summary>
    public void SetUpScaleChange()
    {
        spinSpeed = GameRandom.Range(1, 1.5f);
        ChangeScale(resting);
    }

    /// <summary>Makes the star spin.</summary>
    public void SetUpGroupScaleChange()
    {
        scaleSpeedChange = 0;
        spinTime = maxSpinTime;
        spinSpeed = maxSpinTime * GameRandom.Range(2.5f, 4);
        ChangeScale(spinning);
    }

    protected override void OnStarted()
    {
        resting = CreateStyle(scaleAmount, drag: 1);
        spinning = CreateStyle(scaleGroupAmount, SpinDrag);
        rotationDirection = GameRandom.NextValue < .5f ? -1 : 1;
        SetUpScaleChange();

        TwinkleStyle CreateStyle(float maxChange, float drag) =>
            new(maxChange, MathF.Max(MinSize, Scale - maxChange), MathF.Min(MaxSize, Scale + maxChange), drag);
    }

    protected override void OnUpdate()
    {
        float elapsed = (float)(Time.Now - timeStartedLerping);
        if (IsSpinning)
        {
            if (scaleSpeedChange < scaleSpeed) scaleSpeedChange += Time.Delta;
            UpdateTwinkle(elapsed / (scaleSpeedChange + MinSpinScaleSeconds), spinning);
        }
        else UpdateTwinkle(elapsed / scaleSpeed, resting);
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (StarControllerRef.IsGroupSpinning) return;
        StarControllerRef.HandleTap(this);
        starClicked = true;
        SetUpGroupScaleChange();
        // The tap on the last star plays no sound of its own, because it starts the melody.
        if (StarControllerRef.IsComplete) return;
        aSource.Volume = .6f;
        aSource.PlayOneShot(aClip[StarControllerRef.PickNextClipIndex()]);
    }

    /// <summary>Updates the scale and rotation of the star, and starts the next change of size when the current one is complete.</summary>
    void UpdateTwinkle(float progress, TwinkleStyle style)
    {
        Transform.LocalScale = new(Blend.Lerp(startScale, newScale, progress));
        UpdateRotation(style.Drag);
        if (HasReachedNewScale()) ChangeScale(style);
    }

    void UpdateRotation(float drag)
    {
        Transform.Rotate(z: Direction * spinTime * spinSpeed * Time.Delta);
        if (spinTime > 1) spinTime -= drag * Time.Delta;
        else if (starClicked) EndSpinAfterTap();
    }

    void EndSpinAfterTap()
    {
        starClicked = false;
        SetUpScaleChange();
    }

    bool HasReachedNewScale()
    {
        bool isShrinking = newScale <= startScale;
        return isShrinking ? Scale <= newScale : Scale >= newScale;
    }

    void ChangeScale(TwinkleStyle style)
    {
        if (!IsSpinning)
        {
            spinTime = GameRandom.Range(maxSpinTime / 2.5f, maxSpinTime);
            rotationDirection = -rotationDirection;
        }
        timeStartedLerping = Time.Now;
        float change = GameRandom.Range(style.MaxChange / 3, style.MaxChange) * (GameRandom.NextValue < .5f ? -1 : 1);
        startScale = Scale;
        newScale = startScale + change;
        if (newScale < style.MinScale || newScale > style.MaxScale) newScale = startScale - change;
        // After a spin, both possible scales may be outside the range. Without the clamp, the star would grow forever.
        newScale = Math.Clamp(newScale, style.MinScale, style.MaxScale);
    }

    /// <summary>Settings for the changes of a star's size, which are larger while the star is spinning.</summary>
    /// <param name="MaxChange">Maximum change of the scale at a time.</param>
    /// <param name="Drag">Deceleration of the rotation.</param>
    readonly record struct TwinkleStyle(float MaxChange, float MinScale, float MaxScale, float Drag);
}
