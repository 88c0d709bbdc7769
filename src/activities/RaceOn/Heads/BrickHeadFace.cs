namespace Mobbi.RacingCars;

/// <summary>Animated face decal of a brick head. Blinks at random intervals, sometimes twice, and shows temporary expressions.</summary>
public sealed class BrickHeadFace : Component
{
    const float DoubleBlinkChance = .3f;
    const float DoubleBlinkGap = .1f;

    /// <summary>Delay before the first wink, in seconds.</summary>
    const float FirstWink = .4f;

    public Texture defaultDecal = null!;
    public Texture blinkDecal = null!;
    public Texture winkDecal = null!;
    public Texture screamDecal = null!;
    public Texture sadDecal = null!;

    public KiroPlasticMaterial faceMaterial = null!;

    /// <summary>Minimum time between two blinks, in seconds.</summary>
    public float minBlinkInterval = 3;

    /// <summary>Maximum time between two blinks, in seconds.</summary>
    public float maxBlinkInterval = 10;

    public float blinkDuration = .1f;
    public float winkDuration = .3f;
    public float screamDuration = 1.5f;
    public float blissDuration = 1;
    public float sadDuration = 1;

    // Time since the last change of the face, in seconds.
    float blinkTimer;
    float blinkInterval = 1;
    float actionDuration = .3f;

    // Whether the face shows a blink or another temporary expression.
    bool isBlinking;

    // Whether the face has just blinked, and the next blink is the second one of a double blink.
    bool isSecondBlinkDue;
    Texture restingDecal = null!;

    public void Blink()
    {
        bool isFirstBlink = !isSecondBlinkDue;
        Show(blinkDecal, blinkDuration);
        if (isFirstBlink && GameRandom.NextValue < DoubleBlinkChance) ScheduleSecondBlink();
    }

    public void Wink() => Show(winkDecal, winkDuration);

    public void Scream() => Show(screamDecal, screamDuration);

    /// <summary>Briefly shows a blissful face with closed eyes.</summary>
    public void Bliss() => Show(blinkDecal, blissDuration);

    public void Sad() => Show(sadDecal, sadDuration);

    /// <summary>Winks, and then shows the default face until <see cref="EnterSadState"/> is called.</summary>
    public void EnterHappyState()
    {
        restingDecal = defaultDecal;
        Wink();
    }

    /// <summary>Shows a sad face until <see cref="EnterHappyState"/> is called.</summary>
    public void EnterSadState()
    {
        restingDecal = sadDecal;
        Sad();
    }

    protected override void OnCreated() => restingDecal = defaultDecal;

    protected override void OnStarted() => After(FirstWink, Wink);

    protected override void OnUpdate()
    {
        blinkTimer += Time.Delta;
        float duration = isBlinking ? actionDuration : blinkInterval;
        if (blinkTimer < duration) return;
        if (isBlinking) ReturnToRestingFace();
        else Blink();
    }

    // Shows an expression for a while. It also cancels the second blink of a double blink.
    void Show(Texture decal, float seconds)
    {
        if (faceMaterial.Decal != decal) faceMaterial.Decal = decal;
        isBlinking = true;
        blinkTimer = 0;
        actionDuration = seconds;
        ScheduleNextBlink();
    }

    void ReturnToRestingFace()
    {
        faceMaterial.Decal = restingDecal;
        isBlinking = false;
        blinkTimer = 0;
    }

    void ScheduleSecondBlink()
    {
        isSecondBlinkDue = true;
        blinkInterval = DoubleBlinkGap;
    }

    void ScheduleNextBlink()
    {
        isSecondBlinkDue = false;
        blinkInterval = GameRandom.Range(minBlinkInterval, maxBlinkInterval);
    }
}
