namespace Mobbi.BeeKeeping;

/// <summary>A flower for each pollen of the goal. They light up one by one.</summary>
public sealed class ProgressBar_BFLY : Component
{
    const float DimmedAlpha = .4f;
    const float Step = 70;

    static readonly Tint full = new(1, .5f, 0);

    public List<UiImage> progressImages = [];

    int currentIndex = -1;
    Tint? originalColour;
    Coroutine? flash;

    public void AddFlower()
    {
        currentIndex = Math.Min(currentIndex + 1, progressImages.Count - 1);
        progressImages[currentIndex].Alpha = 1;
        Sound.PlayIfIdle(SFX.beee_mini_success);
    }

    public void ResetProgress()
    {
        currentIndex = -1;
        foreach (var image in progressImages) image.Alpha = DimmedAlpha;
    }

    /// <summary>Shows that many of them, in the middle of a bar that is as wide.</summary>
    public void SetGoal(int count)
    {
        Object.Require<UiRect>().Width = (count + .5f) * Step;
        foreach (var (i, image) in progressImages.Index())
        {
            image.Object.IsActive = i < count;
            image.Rect.AnchoredPosition = new((i - (count - 1) / 2f) * Step, 0);
        }
    }

    public void FlashCompleted()
    {
        var bar = Object.Require<UiImage>();
        // Not when it flashes already.
        var own = originalColour ??= bar.Colour;
        Restart(ref flash, Flash());

        IEnumerator<Wait> Flash()
        {
            var from = bar.Colour;
            yield return Wait.For(Over(.2f, progress => bar.Colour = Tint.Lerp(from, full, progress)));
            yield return Wait.For(Over(1, progress => bar.Colour = Tint.Lerp(full, own, progress)));
        }
    }

    protected override void OnDisabled()
    {
        if (originalColour is { } own) Object.Require<UiImage>().Colour = own;
    }
}
