namespace Toybox;

/// <summary>Adds text to a <see cref="UiBatch"/>.</summary>
static class TextQuads
{
    /// <summary>Adds text to the batch, with one quad per glyph. Aligns it to the upper left corner of the area.</summary>
    public static void AddText(this UiBatch batch, TextLayout text, UiArea area, RgbaColour tint)
    {
        if (tint.Alpha <= 0 || text.Glyphs.Count == 0) return;
        float sizeInPixels = text.FontSize * batch.ToWorld.X.AsVector3().Length() * batch.PixelsPerUnit;
        if (sizeInPixels < 1) return;
        var glyphs = new GlyphQuads(batch, text.FontSize, rasterSize: text.RasterSize.Choose(sizeInPixels));
        var corner = new Vector2(area.Min.X, area.Max.Y);
        foreach (var glyph in text.Glyphs) glyphs.Add(glyph, corner + glyph.Position, GetColour(glyph, tint));
    }

    // The tint replaces the colour of glyphs without a colour of their own. For the others, only its opacity applies.
    static RgbaColour GetColour(in TextLayout.Glyph glyph, RgbaColour tint) =>
        glyph.Colour is { } colour ? colour * RgbaColour.White.WithAlpha(tint.Alpha) : tint;
}
