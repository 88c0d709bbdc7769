namespace Toybox;

/// <summary>Extension methods that create tweens for the colour and opacity of models.</summary>
public static class ModelTweens
{
    /// <summary>Creates a tween that changes the colour of a model.</summary>
    public static Tweener ColourTo(this ModelRenderer model, Colour to, float seconds) =>
        new ValueTweener<ModelRenderer, Colour>(model, seconds, static model => model.Colour,
            static (model, colour) => model.Colour = colour, (from, progress) => Blend.Lerp(from, to, progress));

    public static Tweener FadeTo(this ModelRenderer model, float opacity, float seconds) =>
        new ValueTweener<ModelRenderer, float>(model, seconds, static model => model.Opacity,
            static (model, value) => model.Opacity = value,
            (from, progress) => progress == 1 ? opacity : Blend.LerpUnclamped(from, opacity, progress));
}
