namespace Mobbi.RacingCars;

/// <summary>Splashes on the screen: water from puddles, and pieces of banana that stick to the screen and slide down.</summary>
public sealed class ScreenSplatEffect_GPRX : Component
{
    /// <summary>Fraction of the banana images that are shown at once.</summary>
    const float ShownFraction = .75f;

    const float GrowSeconds = .2f;
    const float SlideSeconds = 1.25f;

    /// <summary>Time before a piece of banana slides down, in seconds.</summary>
    static readonly FloatRange stickSeconds = (.7f, .9f);

    static readonly FloatRange slideDistance = (25, 100);

    public ScreenSplat water = null!;
    public List<UiImage> bananaSplatImages = [];
    public FloatRange minMaxScale = (.8f, 1.4f);

    public void ShowSplat(Tint colour) => water.Splat(colour);

    public void ShowBananaSplats()
    {
        if (!IsActiveAndEnabled || bananaSplatImages.Exists(static splat => splat.Object.IsActive)) return;
        Chance.Shuffle(bananaSplatImages);
        int count = Math.Max((int)MathF.Round(bananaSplatImages.Count * ShownFraction), 1);
        foreach (var splat in bananaSplatImages.Take(count)) Run(Splat(splat));
    }

    protected override void OnCreated()
    {
        foreach (var splat in bananaSplatImages) splat.Object.IsActive = false;
    }

    IEnumerator<Wait> Splat(UiImage splat)
    {
        var start = splat.Rect.AnchoredPosition;
        float size = minMaxScale.Lerp(Chance.Value);
        float distance = slideDistance.Lerp(Chance.Value);
        splat.Object.IsActive = true;
        splat.Transform.LocalAngles = new(0, 0, Chance.Range(0, 360f));
        splat.Alpha = 1;
        try
        {
            yield return Over(GrowSeconds,
                progress => splat.Transform.LocalScale = new(size * float.Lerp(.5f, 1, Ease.Default.Evaluate(progress))));
            yield return Wait.Seconds(stickSeconds.Lerp(Chance.Value));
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
