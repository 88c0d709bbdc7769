namespace Mobbi.SeasonalHunt;

/// <summary>Strings of flags that drop into the picture for a celebration.</summary>
public sealed class EasterBunting : Component
{
    /// <summary>Each tied to the edge where it hangs, and where it waits.</summary>
    public (UiRect String, Vector2 Hidden)[] strings = [];

    public SeasonalHuntController seasonalHuntController = null!;

    /// <summary>Seconds until a string begins to drop.</summary>
    public FloatRange minMaxRandom = (.3f, .6f);

    public void ShowBunting()
    {
        foreach (var (flags, hidden) in strings)
        {
            After(minMaxRandom.Lerp(Chance.Value), () =>
                Over(1, progress => flags.AnchoredPosition = Vector2.Lerp(hidden, default, Easing.Back.Out(progress))));
            After(.4f, () => Over(.8f, progress => flags.Transform.LocalScale = new(1, MathF.Max(Easing.Back.Out(progress), .01f), 1)));
        }
    }

    public void HideBunting()
    {
        foreach (var (flags, hidden) in strings)
            After(.8f, () => Over(.6f, progress => flags.AnchoredPosition = Vector2.Lerp(default, hidden, Easing.Back.In(progress))));
    }

    protected override void OnStarted()
    {
        foreach (var (flags, hidden) in strings) flags.AnchoredPosition = hidden;
        seasonalHuntController.OnCelebrating += ShowBunting;
        seasonalHuntController.OnFinishedCelebrating += HideBunting;
    }
}
