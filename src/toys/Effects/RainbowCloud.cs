using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>Cloud at one end of a <see cref="CloudRainbow"/>.</summary>
readonly record struct RainbowCloud(ModelRenderer Renderer)
{
    public bool IsVisible => Renderer.Opacity >= .5f;

    /// <summary>Parent object of the cloud. Its position and scale can be animated independently of the cloud's wobble.</summary>
    public Transform Anchor => Renderer.Transform.Parent!;

    /// <summary>Sets the opacity of the cloud, clamped to the range from 0 to 1.</summary>
    public void SetOpacity(float opacity)
    {
        Renderer.Opacity = Math.Clamp(opacity, 0, 1);
        Renderer.Role = opacity < 1 ? RenderRole.Transparent : RenderRole.Backdrop;
        Renderer.Object.IsActive = opacity > 0;
    }

    /// <summary>Shrinks the cloud to half its size, after it has grown slightly (back easing).</summary>
    /// <param name="progress">From 0 to 1.</param>
    public void Shrink(float progress) => Anchor.LocalScale = new(1 - .5f * Easing.Back.In(progress));

    public void Stretch(float scale) => Renderer.Transform.LocalScale = new(scale);
}
