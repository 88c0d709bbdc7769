namespace Toybox;

/// <summary>Adds texts to a <see cref="UiBatch"/>.</summary>
static class TextQuads
{
    /// <summary>Adds the glyphs of a text, whose upper left corner is placed at that of the area.</summary>
    public static void AddText(this UiBatch batch, TextLayout text, UiArea area, RgbaColour tint)
    {
        if (tint.Alpha <= 0 || text.Glyphs.Count == 0) return;
        var toWorld = batch.ToWorld;
        float sizeInPixels = text.FontSize * toWorld.X.AsVector3().Length() * batch.PixelsPerUnit;
        if (sizeInPixels < 1) return;
        int rasterSize = text.RasterSize.Choose(sizeInPixels);
        // Size of a pixel in the rasterised glyphs, in units of the text.
        float unitsPerPixel = text.FontSize * TextRasterSize.StepsPerPixel / rasterSize;
        // If the glyphs are displayed in their exact rasterised size, they are aligned to screen pixels, which makes them sharp.
        const float MaxScaleDifference = .02f;
        bool isPixelAligned = batch.IsUpright && MathF.Abs(unitsPerPixel * toWorld.M11 - 1) < MaxScaleDifference;
        var corner = new Vector2(area.Min.X, area.Max.Y);
        foreach (var glyph in text.Glyphs)
        {
            var colour = glyph.Colour is { } own ? own * RgbaColour.White.WithAlpha(tint.Alpha) : tint;
            if (isPixelAligned) batch.AddPixelAlignedGlyph(glyph, corner + glyph.Position, rasterSize, colour);
            else batch.AddScaledGlyph(glyph, corner + glyph.Position, rasterSize, unitsPerPixel, colour);
        }
    }

    static void AddPixelAlignedGlyph(this UiBatch batch, in TextLayout.Glyph glyph, Vector2 position, int rasterSize, RgbaColour colour)
    {
        var toWorld = batch.ToWorld;
        float x = toWorld.M41 + position.X * toWorld.M11;
        float y = toWorld.M42 + position.Y * toWorld.M22;
        float left = MathF.Floor(x);
        int subpixel = (int)((x - left) * UiGlyph.SubpixelSteps);
        var region = batch.Atlas.GetGlyph(new(glyph.Face, glyph.Id, rasterSize, subpixel));
        if (region.Texture == 0) return;
        var lowerLeft = new Vector2(left, MathF.Round(y)) + region.Offset;
        batch.AddQuad(region, new(lowerLeft, lowerLeft + region.Pixels), colour, Matrix4x4.Identity);
    }

    /// <summary>Adds a glyph whose displayed size differs from its rasterised size.</summary>
    /// <param name="unitsPerPixel">Size of a pixel in the rasterised glyph, in units of the text.</param>
    static void AddScaledGlyph(this UiBatch batch, in TextLayout.Glyph glyph, Vector2 position, int rasterSize,
        float unitsPerPixel, RgbaColour colour)
    {
        var region = batch.Atlas.GetGlyph(new(glyph.Face, glyph.Id, rasterSize, Subpixel: 0));
        if (region.Texture == 0) return;
        var lowerLeft = position + region.Offset * unitsPerPixel;
        batch.AddQuad(region, new(lowerLeft, lowerLeft + region.Pixels * unitsPerPixel), colour);
    }
}
