namespace Mobbi.WorldAnimals;

/// <summary>Star that slowly rotates while it grows and shrinks. When tapped, it spins.</summary>
public sealed class StarTwinkle : Component, IPointerClick
{
    /// <summary>Minimum scale of a star.</summary>
    const float MinSize = 1;

    /// <summary>Maximum scale of a star.</summary>
    const float MaxSize = 3;

    /// <summary>Drag of a spinning star, as a multiple of its drag during the slow rotation.</summary>
    const float SpinDrag = 3.5f;

    /// <summary>Duration of a scale change at the start of a spin, in seconds.</summary>
    const float MinSpinScaleSeconds = .5f;

    public StarController StarControllerRef = null!;
    public SoundSource aSource = null!;

    /// <summary>Sounds for taps on stars. They are played alternately.</summary>
    public SoundClip[] aClip = [];

    /// <summary>Determines the initial rotation speed of a spin: 2.5 to 4 times the square of this value, in degrees per second.</summary>
    public float maxSpinTime = 10;

    /// <summary>Duration of a scale change while the star is not spinning, in seconds.</summary>
    public float scaleSpeed = 4.5f;

    /// <summary>Maximum scale change while the star is not spinning.</summary>
    public float scaleAmount = .6f;

    /// <summary>Maximum scale change while the star is spinning.</summary>
    public float scaleGroupAmount = .9f;

    TwinkleStyle restingStyle;
    TwinkleStyle spinningStyle;
    ScaleChange scaleChange;

    /// <summary>Rotation direction of the star while it is not spinning: 1 or -1.</summary>
    float restingDirection;

    /// <summary>Remaining time until the star has slowed down, in seconds. The rotation speed is proportional to it.</summary>
    float spinTime;

    float spinSpeed;

    /// <summary>
    /// Time since the start of the spin, in seconds, up to <see cref="scaleSpeed"/>. Scale changes slow down as it increases.
    /// </summary>
    float spinAge;

    /// <summary>Whether the star is spinning on its own after a tap, rather than together with all stars.</summary>
    bool starClicked;

    bool IsSpinning => StarControllerRef.IsGroupSpinning || starClicked;

    // Sign of the star's current rotation speed. All spinning stars rotate in the same direction.
    float Direction => IsSpinning ? -1 : restingDirection;

    float Scale => Transform.LocalScale.X;

    protected override void OnStarted()
    {
        restingStyle = CreateStyle(scaleAmount, drag: 1);
        spinningStyle = CreateStyle(scaleGroupAmount, SpinDrag);
        restingDirection = GameRandom.NextValue < .5f ? -1 : 1;
        SetUpScaleChange();

        TwinkleStyle CreateStyle(float maxChange, float drag) =>
            new(maxChange, MathF.Max(MinSize, Scale - maxChange), MathF.Min(MaxSize, Scale + maxChange), drag);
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
        aSource.PlayOneShot(StarControllerRef.PickNextClip(aClip));
    }

    /// <summary>Ends the spin and resumes the slow rotation.</summary>
    public void SetUpScaleChange()
    {
        spinSpeed = GameRandom.Range(1, 1.5f);
        ChangeScale(restingStyle);
    }

    /// <summary>Makes the star spin.</summary>
    public void SetUpGroupScaleChange()
    {
        spinAge = 0;
        spinTime = maxSpinTime;
        spinSpeed = maxSpinTime * GameRandom.Range(2.5f, 4);
        ChangeScale(spinningStyle);
    }

    void ChangeScale(TwinkleStyle style)
    {
        if (!IsSpinning) ReverseRotation();
        scaleChange = new(Scale, style.PickNextScale(Scale), Time.Now);
    }

    void ReverseRotation()
    {
        spinTime = GameRandom.Range(maxSpinTime / 2.5f, maxSpinTime);
        restingDirection = -restingDirection;
    }

    protected override void OnUpdate()
    {
        if (!IsSpinning)
        {
            Twinkle(restingStyle, scaleSpeed);
            return;
        }
        if (spinAge < scaleSpeed) spinAge += Time.Delta;
        Twinkle(spinningStyle, spinAge + MinSpinScaleSeconds);
    }

    /// <summary>Updates the star's scale and rotation for one frame. Picks a new target scale when the current one is reached.</summary>
    /// <param name="changeSeconds">Duration of a scale change, in seconds.</param>
    void Twinkle(TwinkleStyle style, float changeSeconds)
    {
        Transform.LocalScale = new(scaleChange.GetScale(changeSeconds));
        Transform.Rotate(z: Direction * spinTime * spinSpeed * Time.Delta);
        SlowDown(style.Drag);
        if (scaleChange.IsCompleteAt(Scale)) ChangeScale(style);
    }

    void SlowDown(float drag)
    {
        bool isFast = spinTime > 1;
        if (isFast) spinTime -= drag * Time.Delta;
        else if (starClicked) EndTapSpin();
    }

    void EndTapSpin()
    {
        starClicked = false;
        SetUpScaleChange();
    }
}
