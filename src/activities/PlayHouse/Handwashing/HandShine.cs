namespace Mobbi.PlayHouse;

/// <summary>Sparkles on the clean hands at the end of the hand-washing game.</summary>
sealed class HandShine : Component
{
    const float FadeSeconds = .2f;

    /// <summary>Progress of a sparkle's animation at which it starts to fade out, from 0 to 1.</summary>
    const float FadeOutStart = .8f;

    public UiImage[] shineImages = [];
    public KeyframeCurve shineScaleAnimation = new((0, .3f), (.15f, 1), (.3f, .5f), (.5f, 1), (.7f, .5f), (.85f, 1), (1, .3f));

    public void ToggleShine() => shineImages.Hide();

    public void StartShine()
    {
        foreach (var shine in shineImages) RunCoroutine(AnimateShine(shine));
    }

    IEnumerator<Wait> AnimateShine(UiImage shine)
    {
        float duration = GameRandom.Range(3, 4f);
        float scaleMultiplier = GameRandom.Range(1, 1.7f);
        shine.Alpha = 0;
        shine.Object.IsActive = true;
        yield return Wait.Seconds(GameRandom.Range(.1f, .4f));
        yield return Over(duration, progress =>
        {
            shine.Alpha = GetAlpha(progress, duration);
            shine.SetScale(shineScaleAnimation.Evaluate(progress) * scaleMultiplier);
        });
    }

    static float GetAlpha(float progress, float duration)
    {
        float secondsSinceStart = progress * duration;
        float secondsUntilInvisible = FadeSeconds + (FadeOutStart - progress) * duration;
        return Math.Clamp(MathF.Min(secondsSinceStart, secondsUntilInvisible) / FadeSeconds, 0, 1);
    }
}
