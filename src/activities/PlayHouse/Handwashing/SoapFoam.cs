namespace Mobbi.PlayHouse;

/// <summary>
/// Wobbling soap foam behind the hands. Swells when the player rubs the hands, and shrinks back after a while without rubbing.
/// </summary>
sealed class SoapFoam(BubbleSpawner spawner)
{
    /// <summary>Base scale of the foam.</summary>
    const float FoamSize = 5.2f;

    /// <summary>Extra scale of the foam, on top of <see cref="FoamSize"/>, while the player is not rubbing the hands.</summary>
    const float BaseWobbleSize = .3f;

    /// <summary>Extra scale of the foam, on top of <see cref="FoamSize"/>, while the player is rubbing the hands.</summary>
    const float SwollenWobbleSize = 2;

    /// <summary>Multiplier for the strength of the foam's wobble.</summary>
    const float WobbleStrength = 2;

    const float CalmWobblePeriod = 5;
    const float SwollenWobblePeriod = 3;

    /// <summary>Delay between the last rub and the foam shrinking back, in seconds.</summary>
    const float CalmDownDelay = 2.5f;

    Coroutine? calmingDown;
    Coroutine? sizeChange;

    /// <summary>Current extra scale of the foam, on top of <see cref="FoamSize"/>.</summary>
    float wobbleIncrease = BaseWobbleSize;

    /// <summary>Current period of the foam's wobble, in seconds.</summary>
    float wobbleLoopDuration = SwollenWobblePeriod;

    bool IsSwollen => calmingDown is { IsRunning: true };

    HandwashingController Game => spawner.game;

    UiImage Image => spawner.bubbleSpawnerBackground;

    /// <summary>Coroutine that makes the foam grow, and then wobble.</summary>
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

    /// <summary>Makes the foam larger for a while. Called when the player rubs the hands.</summary>
    public void Swell()
    {
        if (!IsSwollen) WobbleChanger(SwollenWobbleSize, SwollenWobblePeriod);
        spawner.After(ref calmingDown, CalmDownDelay, WobbleDecrease);
    }

    /// <summary>Changes the size of the foam gradually, and its wobble period immediately.</summary>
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
