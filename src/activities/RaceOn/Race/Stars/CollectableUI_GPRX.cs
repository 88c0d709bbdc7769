namespace Mobbi.RacingCars;

/// <summary>A row of ten stars, and the number of the one that has just been caught.</summary>
public sealed class CollectableUI_GPRX : Component
{
    const float Seconds = .6f;
    const float VisibleSeconds = 1;
    const float BackgroundOpacity = .2f;

    public UiImage numberImage = null!;
    public UiImage backgroundFadeImage = null!;

    /// <summary>From one to ten.</summary>
    public Texture[] numbers = [];

    public UiImage[] collectablesUi = [];
    public Tint inactiveColor = Tint.White;

    Coroutine? showing;

    /// <summary>Of two that come close together, the newer one is shown.</summary>
    public void Collect(int index)
    {
        collectablesUi[index].Colour = Tint.White;
        numberImage.Texture = numbers[index];
        Restart(ref showing, Show());
    }

    public void ResetUI()
    {
        foreach (var star in collectablesUi) star.Colour = inactiveColor;
    }

    public void Hide() => numberImage.Object.IsActive = backgroundFadeImage.Object.IsActive = false;

    protected override void OnDisabled() => Hide();

    IEnumerator<Wait> Show()
    {
        backgroundFadeImage.Object.IsActive = true;
        numberImage.Object.IsActive = true;
        yield return Over(Seconds, SetProgress);
        yield return Wait.Seconds(VisibleSeconds - Seconds);
        yield return Over(Seconds, progress => SetProgress(1 - progress));
        Hide();
    }

    void SetProgress(float progress)
    {
        numberImage.Transform.LocalScale = new(Ease.Default.Evaluate(progress));
        backgroundFadeImage.Colour = Tint.White.WithAlpha(BackgroundOpacity * progress);
    }
}
