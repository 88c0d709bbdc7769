namespace Toybox;

/// <summary>
/// Rectangular area of a texture, in texture coordinates from 0 to 1, with the origin in the upper left corner. A negative width or height
/// mirrors the image.
/// </summary>
readonly record struct TextureArea(float Left, float Top, float Width, float Height)
{
    public static readonly TextureArea Whole = new(0, 0, 1, 1);

    public Vector2 Size => new(Width, Height);

    /// <summary>Copy of the area that shows the image flipped horizontally.</summary>
    public TextureArea MirroredHorizontally => new(Left + Width, Top, -Width, Height);

    /// <summary>Copy of the area that shows the image flipped vertically.</summary>
    public TextureArea MirroredVertically => new(Left, Top + Height, Width, -Height);

    /// <summary>Converts a position within the area to texture coordinates.</summary>
    /// <param name="x">Horizontal position, from 0 (left edge) to 1 (right edge).</param>
    /// <param name="y">Vertical position, from 0 (upper edge) to 1 (lower edge).</param>
    public Vector2 PointAt(float x, float y) => new(Left + x * Width, Top + y * Height);

    /// <summary>Returns a sub-area of this area.</summary>
    /// <param name="part">Position and size of the sub-area, as fractions of this area's size.</param>
    public TextureArea Part(TextureArea part) =>
        new(Left + part.Left * Width, Top + part.Top * Height, part.Width * Width, part.Height * Height);
}
