namespace Mobbi.RacingCars;

/// <summary>Display for collected stars: a row of ten stars, and a large number for the star just collected.</summary>
public sealed class CollectableUI_GPRX : Component
{
    const float FadeSeconds = .6f;
    const float VisibleSeconds = 1;
    const float BackgroundOpacity = .2f;

    public UiImage numberImage = null!;
    public UiImage backgroundFadeImage = null!;

    /// <summary>Textures of the numbers from 1 to 10, shown when the player collects a star.</summary>
    public Texture[] numbers = [];

    public UiImage[] collectablesUi = [];
    public RgbaColour inactiveColor = RgbaColour.White;

    Coroutine? showing;
    int litStarCount;

    /// <summary>Marks a star as collected and briefly shows its number, replacing any previous number.</summary>
    /// <param name="index">Zero-based index of the star.</param>
    public void Collect(int index)
    {
        LightStars(index + 1);
        numberImage.Texture = numbers[index];
        Restart(ref showing, Show());
    }

    public void ResetUI() => LightStars(0);

    /// <summary>Hides the number, and empties the row of stars if it is full.</summary>
    public void Hide()
    {
        backgroundFadeImage.Object.IsActive = false;
        numberImage.Object.IsActive = false;
        if (litStarCount == collectablesUi.Length) ResetUI();
    }

    protected override void OnDisabled() => Hide();

    /// <summary>Lights the first stars of the row, and dims the others.</summary>
    void LightStars(int count)
    {
        litStarCount = count;
        for (int i = 0; i < collectablesUi.Length; i++) collectablesUi[i].Colour = i < count ? RgbaColour.White : inactiveColor;
    }

    IEnumerator<Wait> Show()
    {
        backgroundFadeImage.Object.IsActive = true;
        numberImage.Object.IsActive = true;
        yield return Over(FadeSeconds, SetProgress);
        yield return Wait.Seconds(VisibleSeconds - FadeSeconds);
        yield return Over(FadeSeconds, progress => SetProgress(1 - progress));
        Hide();
    }

    void SetProgress(float progress)
    {
        numberImage.Transform.LocalScale = new(Ease.Default.Evaluate(progress));
        backgroundFadeImage.Colour = RgbaColour.White.WithAlpha(BackgroundOpacity * progress);
    }
}
