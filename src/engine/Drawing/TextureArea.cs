namespace Toybox;

/// <summary>
/// Rectangular area of a texture, measured from its upper left corner, as fractions of the texture's size. A negative size mirrors the
/// image.
/// </summary>
readonly record struct TextureArea(float Left, float Top, float Width, float Height)
{
    public static readonly TextureArea Whole = new(0, 0, 1, 1);

    public Vector2 Size => new(Width, Height);

    /// <summary>Area with the same image, mirrored from left to right.</summary>
    public TextureArea MirroredHorizontally => new(Left + Width, Top, -Width, Height);

    /// <summary>Area with the same image, upside down.</summary>
    public TextureArea MirroredVertically => new(Left, Top + Height, Width, -Height);

    /// <summary>Returns the texture coordinates of a point within the area.</summary>
    /// <param name="x">0 is the left edge, 1 the right edge.</param>
    /// <param name="y">0 is the upper edge, 1 the lower edge.</param>
    public Vector2 PointAt(float x, float y) => new(Left + x * Width, Top + y * Height);

    /// <summary>Returns an area that is given as fractions of this area, as fractions of the whole texture.</summary>
    public TextureArea Part(TextureArea part) =>
        new(Left + part.Left * Width, Top + part.Top * Height, part.Width * Width, part.Height * Height);
}
