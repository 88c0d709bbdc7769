namespace Mobbi.RacingCars;

/// <summary>Screen splat effect: water splashes from puddles, and bits of banana that stick to the screen and slide down.</summary>
public sealed class ScreenSplatEffect_GPRX : Component
{
    /// <summary>Fraction of the banana images shown in a splat, from 0 to 1.</summary>
    const float ShownFraction = .75f;

    const float GrowSeconds = .2f;
    const float SlideSeconds = 1.25f;

    /// <summary>Range of the random time for which a bit of banana sticks to the screen before sliding down, in seconds.</summary>
    static readonly FloatRange stickSeconds = (.7f, .9f);

    static readonly FloatRange slideDistance = (25, 100);

    public ScreenSplat water = null!;
    public List<UiImage> bananaSplatImages = [];
    public FloatRange minMaxScale = (.8f, 1.4f);

    public void ShowSplat(RgbaColour colour) => water.TrySplat(colour);

    public void ShowBananaSplats()
    {
        if (!IsActiveAndEnabled || bananaSplatImages.Exists(static splat => splat.Object.IsActive)) return;
        GameRandom.Shuffle(bananaSplatImages);
        int count = Math.Max((int)MathF.Round(bananaSplatImages.Count * ShownFraction), 1);
        foreach (var splat in bananaSplatImages.Take(count)) RunCoroutine(AnimateSplat(splat));
    }

    protected override void OnCreated()
    {
        foreach (var splat in bananaSplatImages) splat.Object.IsActive = false;
    }

    IEnumerator<Wait> AnimateSplat(UiImage splat)
    {
        var start = splat.Rect.AnchoredPosition;
        float size = minMaxScale.Lerp(GameRandom.NextValue);
        float distance = slideDistance.Lerp(GameRandom.NextValue);
        splat.Object.IsActive = true;
        splat.Transform.LocalEulerAngles = new(0, 0, GameRandom.Range(0, 360f));
        splat.Alpha = 1;
        try
        {
            yield return Over(GrowSeconds,
                progress => splat.Transform.LocalScale = new(size * float.Lerp(.5f, 1, Ease.Default.Evaluate(progress))));
            yield return Wait.Seconds(stickSeconds.Lerp(GameRandom.NextValue));
            yield return Over(SlideSeconds, progress =>
            {
                splat.Alpha = 1 - progress;
                splat.Rect.AnchoredPosition = start - new Vector2(0, distance * progress);
            });
        }
        finally
        {
            splat.Rect.AnchoredPosition = start;
            splat.Object.IsActive = false;
        }
    }
}
