namespace Mobbi.AirplaneAdventures;

/// <summary>Highlight of the selected cart, which tapped luggage flies into.</summary>
public sealed class TapOptionHighlight : Component
{
    /// <summary>Pulse amplitude of the light. Its height changes by <see cref="HeightPulseFactor"/> times this value.</summary>
    const float offsetAmplitude = .03f;

    /// <summary>Average opacity of the rim glow, from 0 to 1.</summary>
    const float outlineOffsetAmplitude = .6f;

    const float FadeSeconds = .3f;
    const float PulsePeriod = 2.6f;
    const float HeightPulseFactor = 4;

    /// <summary>Pulse amplitude of the rim glow's opacity.</summary>
    const float GlowPulseOpacity = .4f;

    public LoadsOfLuggageController game = null!;

    /// <summary>Renderer of the light inside the selected cart's crate.</summary>
    public ModelRenderer highlightEffect = null!;

    /// <summary>Renderer of the rim glow around the selected cart's crate.</summary>
    public ModelRenderer outlineEffect = null!;

    float elapsed;
    float visibility;

    /// <summary>Whether a cart is highlighted. The glow fades out when this becomes false.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Highlights a cart.</summary>
    /// <param name="selectedBox">Crate of the cart.</param>
    public void SetTapOption(Transform selectedBox)
    {
        Transform.SetParent(selectedBox, keepWorld: false);
        IsActive = true;
        Object.IsActive = true;
        elapsed = 0;
        visibility = 0;
    }

    /// <summary>Removes the highlight from a full cart, and moves it to the next cart with free space, if there is one.</summary>
    public void DisableTapOption()
    {
        IsActive = false;
        game.SelectNextCart();
    }

    protected override void OnLateUpdate()
    {
        elapsed += Time.Delta;
        visibility = visibility.MoveToward(IsActive ? 1 : 0, Time.Delta / FadeSeconds);
        float pulse = visibility * MathF.Sin(MathF.Tau * MathF.Max(elapsed - FadeSeconds, 0) / PulsePeriod);
        highlightEffect.Transform.LocalScale = new(1, visibility + HeightPulseFactor * offsetAmplitude * pulse, 1);
        outlineEffect.Opacity = outlineOffsetAmplitude * visibility + GlowPulseOpacity * pulse;
        if (!IsActive && visibility == 0) Object.IsActive = false;
    }
}
