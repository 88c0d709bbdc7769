namespace Toybox;

/// <summary>Adds glyphs of a single font size to a <see cref="UiBatch"/>.</summary>
readonly ref struct GlyphQuads
{
    // Maximum difference between the displayed scale and the rasterised scale at which glyphs are aligned to pixels.
    const float MaxScaleDifference = .02f;

    readonly UiBatch batch;
    readonly int rasterSize;

    // Size of a pixel in the rasterised glyphs, in units of the text.
    readonly float unitsPerPixel;

    // Whether the glyphs are displayed in their exact rasterised size. They are then aligned to screen pixels, which makes them sharp.
    readonly bool arePixelAligned;

    /// <param name="fontSize">Font size, in units.</param>
    /// <param name="rasterSize">Font size at which the glyphs are rasterised, in quarters of a pixel; see
    /// <see cref="TextRasterSize"/>.</param>
    public GlyphQuads(UiBatch batch, float fontSize, int rasterSize)
    {
        this.batch = batch;
        this.rasterSize = rasterSize;
        unitsPerPixel = fontSize * TextRasterSize.StepsPerPixel / rasterSize;
        arePixelAligned = batch.IsUpright && MathF.Abs(unitsPerPixel * batch.ToWorld.M11 - 1) < MaxScaleDifference;
    }

    /// <summary>Adds a quad for a glyph.</summary>
    /// <param name="position">Origin of the glyph on the baseline.</param>
    public void Add(in TextLayout.Glyph glyph, Vector2 position, RgbaColour colour)
    {
        if (arePixelAligned) AddPixelAligned(glyph, position, colour);
        else AddScaled(glyph, position, colour);
    }

    void AddPixelAligned(in TextLayout.Glyph glyph, Vector2 position, RgbaColour colour)
    {
        var toWorld = batch.ToWorld;
        float x = toWorld.M41 + position.X * toWorld.M11;
        float y = toWorld.M42 + position.Y * toWorld.M22;
        float left = MathF.Floor(x);
        int subpixel = (int)((x - left) * UiGlyph.SubpixelSteps);
        var region = FindRegion(glyph, subpixel);
        if (region.Texture == 0) return;
        var lowerLeft = new Vector2(left, MathF.Round(y)) + region.Offset;
        batch.AddQuad(region, new(lowerLeft, lowerLeft + region.Pixels), colour, Matrix4x4.Identity);
    }

    void AddScaled(in TextLayout.Glyph glyph, Vector2 position, RgbaColour colour)
    {
        var region = FindRegion(glyph, subpixel: 0);
        if (region.Texture == 0) return;
        var lowerLeft = position + region.Offset * unitsPerPixel;
        batch.AddQuad(region, new(lowerLeft, lowerLeft + region.Pixels * unitsPerPixel), colour);
    }

    UiRegion FindRegion(in TextLayout.Glyph glyph, int subpixel) =>
        batch.Atlas.GetGlyph(new(glyph.Face, glyph.Id, rasterSize, subpixel));
}
