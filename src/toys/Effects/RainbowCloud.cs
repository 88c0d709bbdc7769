using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>Cloud at one end of a <see cref="CloudRainbow"/>.</summary>
readonly record struct RainbowCloud(ModelRenderer Renderer)
{
    public bool IsVisible => Renderer.Opacity >= .5f;

    /// <summary>Parent of the cloud. Lets the cloud's position and scale be animated independently of its wobble.</summary>
    public Transform Anchor => Renderer.Transform.Parent!;

    /// <summary>Sets the cloud's opacity, clamped to between 0 and 1.</summary>
    public void SetOpacity(float opacity)
    {
        Renderer.Opacity = Math.Clamp(opacity, 0, 1);
        Renderer.Role = opacity < 1 ? RenderRole.Transparent : RenderRole.Backdrop;
        Renderer.Object.IsActive = opacity > 0;
    }

    /// <summary>Shrinks the cloud to half its size, with back easing: it first grows slightly.</summary>
    /// <param name="progress">Progress of the animation, from 0 to 1.</param>
    public void Shrink(float progress) => Anchor.LocalScale = new(1 - .5f * Easing.Back.In(progress));

    public void Stretch(float scale) => Renderer.Transform.LocalScale = new(scale);
}
