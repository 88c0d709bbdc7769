namespace Toybox;

/// <summary>Region of a texture that contains an image or a glyph of a user interface.</summary>
/// <param name="Texture">OpenGL texture, or 0 if there is nothing to draw.</param>
/// <param name="UpperLeft">Texture coordinates of the upper left corner.</param>
/// <param name="LowerRight">Texture coordinates of the lower right corner.</param>
/// <param name="Offset">For glyphs, the offset from the baseline to the lower left corner, in pixels.</param>
/// <param name="Pixels">Size in pixels.</param>
readonly record struct UiRegion(uint Texture, Vector2 UpperLeft, Vector2 LowerRight, Vector2 Offset, Vector2 Pixels)
{
    /// <summary>Returns the region of a part of this image.</summary>
    public UiRegion Part(TextureArea area)
    {
        var size = LowerRight - UpperLeft;
        var upperLeft = UpperLeft + size * area.PointAt(0, 0);
        return this with { UpperLeft = upperLeft, LowerRight = upperLeft + size * area.Size };
    }
}
