namespace Mobbi.PlayHouse;

/// <summary>
/// Wobbling soap foam behind the hands. Each rub swells the foam, and it shrinks back when the player stops rubbing for a while.
/// </summary>
sealed class SoapFoam(BubbleSpawner spawner)
{
    const float FoamSize = 5.2f;
    const float BaseWobbleSize = .3f;
    const float SwollenWobbleSize = 2;

    /// <summary>Time after the last rub at which the foam shrinks back, in seconds.</summary>
    const float CalmDownDelay = 2.5f;

    Coroutine? calmingDown;
    Coroutine? sizeChange;

    /// <summary>Scale that is added to <see cref="FoamSize"/>.</summary>
    float wobbleIncrease = BaseWobbleSize;

    /// <summary>Period of the wobble, in seconds.</summary>
    float wobbleLoopDuration = 3;

    bool IsSwollen => calmingDown is { IsRunning: true };

    HandwashingController Game => spawner.game;

    UiImage Image => spawner.bubbleSpawnerBackground;

    /// <summary>Coroutine that lets the foam appear, and then makes it wobble.</summary>
    public IEnumerator<Wait> GrowBackgroundBubbles()
    {
        yield return spawner.Over(.6f, progress => Image.SetScale(FoamSize * progress));
        spawner.RunCoroutine(BackgroundBubblesWobble());
    }

    IEnumerator<Wait> BackgroundBubblesWobble()
    {
        float phase = 0;
        while (Game.InteractionWaiting || Game.InteractionBubbles)
        {
            Image.SetScale(wobbleIncrease + FoamSize + 2 * spawner.backgroundBubblesWobbleAnimation.Evaluate(phase));
            yield return Wait.NextFrame;
            phase = (phase + Time.Delta / wobbleLoopDuration) % 1;
        }
    }

    /// <summary>Called when the player rubs the hands: makes the foam larger for a while.</summary>
    public void Swell()
    {
        if (!IsSwollen) WobbleChanger(SwollenWobbleSize, period: 3);
        spawner.After(ref calmingDown, CalmDownDelay, WobbleDecrease);
    }

    void WobbleChanger(float newValue, float period)
    {
        float startValue = wobbleIncrease;
        wobbleLoopDuration = period;
        spawner.Over(ref sizeChange, seconds: 1, progress => wobbleIncrease = float.Lerp(startValue, newValue, progress));
    }

    void WobbleDecrease()
    {
        if (Game.InteractionBubbles) WobbleChanger(BaseWobbleSize, period: 5);
    }
}
