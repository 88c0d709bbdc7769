namespace Mobbi.SeasonalHunt;

/// <summary>Strings of bunting that drop onto the screen when the player has found all hidden items.</summary>
public sealed class EasterBunting : Component
{
    const float UnfoldDelay = .4f;
    const float UnfoldSeconds = .8f;
    const float DropSeconds = 1;
    const float HideDelay = .8f;
    const float PullUpSeconds = .6f;

    /// <summary>Strings of bunting with their hidden positions. Positions are relative to the anchor at the edge of the screen.</summary>
    public (UiRect Flags, Vector2 HiddenPosition)[] flagLines = [];

    public SeasonalHuntController seasonalHuntController = null!;

    /// <summary>Minimum and maximum random delay before a string of bunting drops, in seconds.</summary>
    public FloatRange minMaxRandom = (.3f, .6f);

    public void ShowBunting()
    {
        foreach (var (flags, hiddenPosition) in flagLines)
        {
            After(minMaxRandom.Lerp(GameRandom.NextValue), () => Drop(flags, hiddenPosition));
            After(UnfoldDelay, () => Unfold(flags));
        }
    }

    public void HideBunting()
    {
        foreach (var (flags, hiddenPosition) in flagLines) After(HideDelay, () => PullUp(flags, hiddenPosition));
    }

    protected override void OnStarted()
    {
        foreach (var (flags, hiddenPosition) in flagLines) flags.AnchoredPosition = hiddenPosition;
        seasonalHuntController.OnCelebrating += ShowBunting;
        seasonalHuntController.OnFinishedCelebrating += HideBunting;
    }

    void Drop(UiRect flags, Vector2 hiddenPosition) =>
        Over(DropSeconds, progress => flags.AnchoredPosition = Vector2.Lerp(hiddenPosition, default, Easing.Back.Out(progress)));

    void Unfold(UiRect flags) => Over(UnfoldSeconds, progress =>
    {
        float height = MathF.Max(Easing.Back.Out(progress), .01f);
        flags.Transform.LocalScale = new(1, height, 1);
    });

    void PullUp(UiRect flags, Vector2 hiddenPosition) =>
        Over(PullUpSeconds, progress => flags.AnchoredPosition = Vector2.Lerp(default, hiddenPosition, Easing.Back.In(progress)));
}
