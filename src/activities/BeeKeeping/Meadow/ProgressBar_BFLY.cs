namespace Mobbi.BeeKeeping;

/// <summary>Progress bar with one flower icon for each unit of pollen in the current goal. The icons light up one by one.</summary>
public sealed class ProgressBar_BFLY : Component
{
    const float DimmedAlpha = .4f;

    // Distance between two flower icons, in canvas units.
    const float Spacing = 70;

    static readonly RgbaColour completedColour = new(1, .5f, 0);

    public List<UiImage> progressImages = [];

    /// <summary>Index of the next flower icon to light up.</summary>
    int currentIndex;
    RgbaColour? originalColour;
    Coroutine? flash;

    protected override void OnEnabled()
    {
        Transform.LocalScale = default;
        Transform.ScaleTo(1, seconds: .3f).WithEase(Ease.OutBack);
    }

    protected override void OnDisabled()
    {
        if (originalColour is { } colour) Object.Require<UiImage>().Colour = colour;
    }

    public void AddFlower()
    {
        progressImages[currentIndex].Alpha = 1;
        currentIndex = Math.Min(currentIndex + 1, progressImages.Count - 1);
        Sound.PlayIfIdle(SFX.beee_mini_success);
    }

    public void ResetProgress()
    {
        currentIndex = 0;
        foreach (var image in progressImages) image.Alpha = DimmedAlpha;
    }

    /// <summary>Sets the number of visible flower icons, and adjusts the width of the progress bar.</summary>
    public void SetGoal(int count)
    {
        Object.Require<UiRect>().Width = (count + .5f) * Spacing;
        foreach (var (i, image) in progressImages.Index())
        {
            image.Object.IsActive = i < count;
            image.Rect.AnchoredPosition = new((i - (count - 1) / 2f) * Spacing, 0);
        }
    }

    public void FlashCompleted()
    {
        var bar = Object.Require<UiImage>();
        // Only stored the first time, because the bar may still be flashing.
        originalColour ??= bar.Colour;
        Restart(ref flash, Flash(bar, originalColour.Value));
    }

    IEnumerator<Wait> Flash(UiImage bar, RgbaColour endColour)
    {
        var startColour = bar.Colour;
        yield return Over(.2f, progress => bar.Colour = RgbaColour.Lerp(startColour, completedColour, progress));
        yield return Over(1, progress => bar.Colour = RgbaColour.Lerp(completedColour, endColour, progress));
    }
}
