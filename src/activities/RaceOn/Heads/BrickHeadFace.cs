namespace Mobbi.RacingCars;

/// <summary>The printed face of a brick head: it blinks by itself, now and then twice, and shows what it feels for a moment.</summary>
public sealed class BrickHeadFace : Component
{
    const float DoubleBlinkChance = .3f;
    const float DoubleBlinkGap = .1f;
    const float FirstWink = .4f;

    public Texture defaultDecal = null!;
    public Texture blinkDecal = null!;
    public Texture winkDecal = null!;
    public Texture screamDecal = null!;
    public Texture sadDecal = null!;

    public KiroPlasticMaterial faceMaterial = null!;

    /// <summary>Seconds from one blink to the next.⧉2</summary>
    public float minBlinkInterval = 3;
    public float maxBlinkInterval = 10;

    /// <summary>Seconds.⧉5</summary>
    public float blinkDuration = .1f;
    public float winkDuration = .3f;
    public float screamDuration = 1.5f;
    public float blissDuration = 1;
    public float sadDuration = 1;

    float blinkTimer;
    float blinkInterval = 1;
    float actionDuration = .3f;
    bool isBlinking;
    bool isDoubleBlink;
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
