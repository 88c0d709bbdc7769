namespace Mobbi.PlayHouse;

/// <summary>
/// Wobbling soap foam behind the hands. Each rub swells the foam, and it shrinks back when the player stops rubbing for a while.
/// </summary>
sealed class SoapFoam(BubbleSpawner spawner)
{
    /// <summary>Base scale of the foam.</summary>
    const float FoamSize = 5.2f;

    /// <summary>Scale that is added to <see cref="FoamSize"/> while the player does not rub the hands.</summary>
    const float BaseWobbleSize = .3f;

    /// <summary>Scale that is added to <see cref="FoamSize"/> while the player rubs the hands.</summary>
    const float SwollenWobbleSize = 2;

    /// <summary>Multiplier for the values of the wobble animation curve.</summary>
    const float WobbleStrength = 2;

    const float CalmWobblePeriod = 5;
    const float SwollenWobblePeriod = 3;

    /// <summary>Time after the last rub at which the foam shrinks back, in seconds.</summary>
    const float CalmDownDelay = 2.5f;

    Coroutine? calmingDown;
    Coroutine? sizeChange;

    /// <summary>Scale that is added to <see cref="FoamSize"/>.</summary>
    float wobbleIncrease = BaseWobbleSize;

    /// <summary>Period of the wobble, in seconds.</summary>
    float wobbleLoopDuration = SwollenWobblePeriod;

    bool IsSwollen => calmingDown is { IsRunning: true };

    HandwashingController Game => spawner.game;

    UiImage Image => spawner.bubbleSpawnerBackground;

    /// <summary>Coroutine that lets the foam appear, and then makes it wobble.</summary>
    public IEnumerator<Wait> GrowBackgroundBubbles()
    {
        const float GrowthSeconds = .6f;
        yield return spawner.Over(GrowthSeconds, progress => Image.SetScale(FoamSize * progress));
        spawner.RunCoroutine(BackgroundBubblesWobble());
    }

    IEnumerator<Wait> BackgroundBubblesWobble()
    {
        float phase = 0;
        while (Game.InteractionWaiting || Game.InteractionBubbles)
        {
            float wobble = WobbleStrength * spawner.backgroundBubblesWobbleAnimation.Evaluate(phase);
            Image.SetScale(wobbleIncrease + FoamSize + wobble);
            yield return Wait.NextFrame;
            phase = (phase + Time.Delta / wobbleLoopDuration) % 1;
        }
    }

    /// <summary>Called when the player rubs the hands: makes the foam larger for a while.</summary>
    public void Swell()
    {
        if (!IsSwollen) WobbleChanger(SwollenWobbleSize, SwollenWobblePeriod);
        spawner.After(ref calmingDown, CalmDownDelay, WobbleDecrease);
    }

    /// <summary>Changes the size of the foam gradually, and the period of its wobble immediately.</summary>
    /// <param name="newValue">New value of <see cref="wobbleIncrease"/>.</param>
    void WobbleChanger(float newValue, float period)
    {
        const float ChangeSeconds = 1;
        float startValue = wobbleIncrease;
        wobbleLoopDuration = period;
        spawner.Over(ref sizeChange, ChangeSeconds, progress => wobbleIncrease = float.Lerp(startValue, newValue, progress));
    }

    void WobbleDecrease()
    {
        if (Game.InteractionBubbles) WobbleChanger(BaseWobbleSize, CalmWobblePeriod);
    }
}
