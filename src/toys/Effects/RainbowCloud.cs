using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>Cloud at an end of a <see cref="CloudRainbow"/>.</summary>
readonly record struct RainbowCloud(ModelRenderer Renderer)
{
    public bool IsVisible => Renderer.Opacity >= .5f;

    /// <summary>Parent of the cloud, which moves and grows while the cloud itself wobbles.</summary>
    public Transform Anchor => Renderer.Transform.Parent!;

    /// <summary>Fades the cloud. An opacity outside the range from 0 to 1 has the same effect as the nearer limit.</summary>
    public void SetOpacity(float opacity)
    {
        Renderer.Opacity = Math.Clamp(opacity, 0, 1);
        Renderer.Role = opacity < 1 ? RenderRole.Transparent : RenderRole.Backdrop;
        Renderer.Object.IsActive = opacity > 0;
    }

    /// <summary>Shrinks the cloud to half its size, after it has grown a little.</summary>
    public void Shrink(float progress) => Anchor.LocalScale = new(1 - .5f * Easing.Back.In(progress));

    public void Stretch(float scale) => Renderer.Transform.LocalScale = new(scale);
}
