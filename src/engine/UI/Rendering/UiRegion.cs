namespace Toybox;

/// <summary>Texture region of a UI image or glyph.</summary>
/// <param name="Texture">OpenGL name of the texture, or 0 if there is nothing to draw.</param>
/// <param name="UpperLeft">Texture coordinates of the upper left corner.</param>
/// <param name="LowerRight">Texture coordinates of the lower right corner.</param>
/// <param name="Offset">For glyphs, the offset from the origin on the baseline to the lower left corner, in pixels.</param>
/// <param name="Pixels">Size, in pixels.</param>
readonly record struct UiRegion(uint Texture, Vector2 UpperLeft, Vector2 LowerRight, Vector2 Offset, Vector2 Pixels)
{
    /// <summary>Returns the region of a part of the image.</summary>
    public UiRegion Part(TextureArea area)
    {
        var size = LowerRight - UpperLeft;
        var upperLeft = UpperLeft + size * area.PointAt(0, 0);
        return this with { UpperLeft = upperLeft, LowerRight = upperLeft + size * area.Size };
    }
}
