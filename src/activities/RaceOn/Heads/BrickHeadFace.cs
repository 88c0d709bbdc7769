namespace Mobbi.RacingCars;

/// <summary>The printed face of a brick head: it blinks by itself, now and then twice, and shows what it feels for a moment.</summary>
public sealed class BrickHeadFace : Component
{
    const float DoubleBlinkChance = .3f, DoubleBlinkGap = .1f, FirstWink = .4f;

    public Texture defaultDecal = null!, blinkDecal = null!, winkDecal = null!, screamDecal = null!, sadDecal = null!;

    public KiroPlasticMaterial faceMaterial = null!;

    /// <summary>Seconds from one blink to the next.</summary>
    public float minBlinkInterval = 3, maxBlinkInterval = 10;

    /// <summary>Seconds.</summary>
    public float blinkDuration = .1f, winkDuration = .3f, screamDuration = 1.5f, blissDuration = 1, sadDuration = 1;

    float blinkTimer, blinkInterval = 1, actionDuration = .3f;
    bool isBlinking, isDoubleBlink;
    Texture restingDecal = null!;

    public void Blink()
    {
        bool wasDouble = isDoubleBlink;
        Show(blinkDecal, blinkDuration);
        if (wasDouble || Chance.Value >= DoubleBlinkChance) return;
        isDoubleBlink = true;
        blinkInterval = DoubleBlinkGap;
    }

    public void Wink() => Show(winkDecal, winkDuration);

    public void Scream() => Show(screamDecal, screamDuration);

    /// <summary>Shuts its eyes with joy.</summary>
    public void Bliss() => Show(blinkDecal, blissDuration);

    public void Sad() => Show(sadDecal, sadDuration);

    public void EnterHappyState()
    {
        restingDecal = defaultDecal;
        Wink();
    }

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
        if (isBlinking)
        {
            if (blinkTimer < actionDuration) return;
            faceMaterial.Decal = restingDecal;
            isBlinking = false;
            blinkTimer = 0;
        }
        else if (blinkTimer >= blinkInterval) Blink();
    }

    void Show(Texture decal, float seconds)
    {
        if (faceMaterial.Decal != decal) faceMaterial.Decal = decal;
        isBlinking = true;
        isDoubleBlink = false;
        blinkTimer = 0;
        actionDuration = seconds;
        blinkInterval = Chance.Range(minBlinkInterval, maxBlinkInterval);
    }
}
