namespace Toybox;

/// <summary>Texture that a camera can render to; see <see cref="Camera.RenderTarget"/>.</summary>
public sealed class RenderTexture : ISharedOnCopy
{
    public RenderTexture(int width, int height)
    {
        Width = width;
        Height = height;
        Texture = Texture.FromRenderTexture(this);
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Texture for sprites and materials, which always shows the latest rendered image.</summary>
    public Texture Texture { get; }

    /// <summary>Returns a snapshot of the current image. Without a window, it is transparent.</summary>
    public Texture CopyToTexture() => WorldRenderer.Current?.Read(this) ?? Texture.FromPixels(Width, Height, new byte[Width * Height * 4]);
}
