namespace Mobbi.PlayHouse;

/// <summary>Component for sparkles on the clean hands at the end of the hand-washing game.</summary>
sealed class HandShine : Component
{
    const float FadeSeconds = .2f;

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
            float fadeInTime = progress * duration;
            float fadeOutTime = FadeSeconds + (.8f - progress) * duration;
            shine.Alpha = Math.Clamp(MathF.Min(fadeInTime, fadeOutTime) / FadeSeconds, 0, 1);
            shine.SetScale(shineScaleAnimation.Evaluate(progress) * scaleMultiplier);
        });
    }
}
