namespace Mobbi.AirplaneAdventures;

/// <summary>The glow on the crate into which tapped luggage flies.</summary>
public sealed class TapOptionHighlight : Component
{
    const float offsetAmplitude = .03f, outlineOffsetAmplitude = .6f, FadeSeconds = .3f, Period = 2.6f;

    public LoadsOfLuggageController game = null!;

    /// <summary>The light that stands in the crate, and the ring around its rim.</summary>
    public ModelRenderer highlightEffect = null!, outlineEffect = null!;

    float time, shown;

    /// <summary>There is such a crate. Without one it fades away.</summary>
    public bool IsActive { get; private set; }

    public void SetTapOption(Transform selectedBox)
    {
        Transform.SetParent(selectedBox, keepWorld: false);
        Object.IsActive = IsActive = true;
        time = shown = 0;
    }

    /// <summary>Goes on to the first cart that is not full, if there is one.</summary>
    public void DisableTapOption()
    {
        IsActive = false;
        if (game.luggageCarts.Skip(1).FirstOrDefault(static cart => cart.IsActive && !cart.IsFull) is { } next)
            game.SetTapCartColorChoice(next);
    }

    protected override void OnLateUpdate()
    {
        time += Time.Delta;
        shown = shown.MoveToward(IsActive ? 1 : 0, Time.Delta / FadeSeconds);
        float swell = shown * MathF.Sin(MathF.Tau * MathF.Max(time - FadeSeconds, 0) / Period);
        highlightEffect.Transform.LocalScale = new(1, shown + 4 * offsetAmplitude * swell, 1);
        outlineEffect.Opacity = outlineOffsetAmplitude * shown + .4f * swell;
        if (!IsActive && shown == 0) Object.IsActive = false;
    }
}
