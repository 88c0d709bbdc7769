namespace Mobbi.AirplaneAdventures;

/// <summary>The glow on the crate into which tapped luggage flies.</summary>
public sealed class TapOptionHighlight : Component
{
    const float offsetAmplitude = .03f, outlineOffsetAmplitude = .6f, FadeIn = .3f, Period = 2.6f;

    public LoadsOfLuggageController game = null!;

    /// <summary>The light that stands in the crate, and the ring around its rim.</summary>
    public ModelRenderer highlightEffect = null!, outlineEffect = null!;

    float time;

    public bool IsActive => Object.IsActive;

    public void SetTapOption(Transform selectedBox)
    {
        Transform.Hang(selectedBox, keepWorld: false);
        Object.IsActive = true;
        time = 0;
    }

    /// <summary>Goes on to the first cart that is not full, if there is one.</summary>
    public void DisableTapOption()
    {
        Object.IsActive = false;
        if (game.luggageCarts.Skip(1).FirstOrDefault(static cart => cart.IsActive && !cart.IsFull) is { } next)
            game.SetTapCartColorChoice(next);
    }

    protected override void OnLateUpdate()
    {
        time += Time.Delta;
        float shown = MathF.Min(time / FadeIn, 1), swell = MathF.Sin(MathF.Tau * MathF.Max(time - FadeIn, 0) / Period);
        highlightEffect.Transform.LocalScale = new(1, shown + 4 * offsetAmplitude * swell, 1);
        outlineEffect.Opacity = outlineOffsetAmplitude * shown + .4f * swell;
    }
}
