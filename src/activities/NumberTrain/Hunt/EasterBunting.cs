namespace Mobbi.SeasonalHunt;

/// <summary>Component for bunting: strings of flags that drop onto the screen when the player has found all hidden items.</summary>
public sealed class EasterBunting : Component
{
    /// <summary>
    /// Strings of bunting, each with its anchored position while hidden. Each string is anchored to the edge of the screen from which it
    /// hangs.
    /// </summary>
    public (UiRect Flags, Vector2 HiddenPosition)[] flagLines = [];

    public SeasonalHuntController seasonalHuntController = null!;

    /// <summary>Range of the random delay before a string of flags drops, in seconds.</summary>
    public FloatRange minMaxRandom = (.3f, .6f);

    public void ShowBunting()
    {
        foreach (var (flags, hiddenPosition) in flagLines)
        {
            After(minMaxRandom.Lerp(GameRandom.NextValue), () => Drop(flags, hiddenPosition));
            After(.4f, () => Unfold(flags));
        }
    }

    public void HideBunting()
    {
        foreach (var (flags, hiddenPosition) in flagLines) After(.8f, () => PullUp(flags, hiddenPosition));
    }

    void Drop(UiRect flags, Vector2 hiddenPosition) =>
        Over(1, progress => flags.AnchoredPosition = Vector2.Lerp(hiddenPosition, default, Easing.Back.Out(progress)));

    void Unfold(UiRect flags) => Over(.8f, progress =>
    {
        float height = MathF.Max(Easing.Back.Out(progress), .01f);
        flags.Transform.LocalScale = new(1, height, 1);
    });

    void PullUp(UiRect flags, Vector2 hiddenPosition) =>
        Over(.6f, progress => flags.AnchoredPosition = Vector2.Lerp(default, hiddenPosition, Easing.Back.In(progress)));

    protected override void OnStarted()
    {
        foreach (var (flags, hiddenPosition) in flagLines) flags.AnchoredPosition = hiddenPosition;
        seasonalHuntController.OnCelebrating += ShowBunting;
        seasonalHuntController.OnFinishedCelebrating += HideBunting;
    }
}
