namespace Toybox;

/// <summary>A picture that a camera draws. Sprites and all others that take a picture can show it while it changes.</summary>
public sealed class RenderTexture : IShared
{
    public RenderTexture(int width, int height)
    {
        Width = width;
        Height = height;
        Texture = Texture.FromRenderTexture(this);
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>What it shows now and in every later frame.</summary>
    public Texture Texture { get; }

    /// <summary>What it shows now, kept. Without a window it is empty.</summary>
    public Texture Read() => WorldRenderer.Current?.Read(this) ?? Texture.FromPixels(Width, Height, new byte[Width * Height * 4]);
}
