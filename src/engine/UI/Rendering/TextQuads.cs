namespace Toybox;

/// <summary>Adds texts to a <see cref="UiBatch"/>.</summary>
static class TextQuads
{
    /// <summary>Adds the letters of a text, whose upper left corner is placed at that of the area.</summary>
    public static void AddText(this UiBatch batch, TextLayout text, UiArea area, RgbaColour tint)
    {
        if (tint.Alpha <= 0 || text.Letters.Count == 0) return;
        var toWorld = batch.ToWorld;
        float sizeInPixels = text.FontSize * toWorld.X.AsVector3().Length() * batch.PixelsPerUnit;
        if (sizeInPixels < 1) return;
        int quarterPixels = text.RasterSize.Update(sizeInPixels);
        // Size of a pixel in the rasterised letters, in units of the text.
        float unitsPerPixel = text.FontSize * TextRasterSize.StepsPerPixel / quarterPixels;
        // If the letters are displayed in their exact rasterised size, they are aligned to screen pixels, which makes them sharp.
        const float MaxScaleDifference = .02f;
        bool alignsToPixels = batch.IsUpright && MathF.Abs(unitsPerPixel * toWorld.M11 - 1) < MaxScaleDifference;
        var corner = new Vector2(area.Min.X, area.Max.Y);
        foreach (var letter in text.Letters)
        {
            var colour = letter.Colour is { } own ? own * RgbaColour.White.WithAlpha(tint.Alpha) : tint;
            if (alignsToPixels) batch.AddAlignedLetter(letter, corner + letter.Position, quarterPixels, colour);
            else batch.AddScaledLetter(letter, corner + letter.Position, quarterPixels, unitsPerPixel, colour);
        }
    }

    static void AddAlignedLetter(this UiBatch batch, in TextLayout.Letter letter, Vector2 position, int quarterPixels, RgbaColour colour)
    {
        var toWorld = batch.ToWorld;
        float x = toWorld.M41 + position.X * toWorld.M11;
        float y = toWorld.M42 + position.Y * toWorld.M22;
        float left = MathF.Floor(x);
        int subpixel = (int)((x - left) * UiGlyph.SubpixelSteps);
        var region = batch.Atlas.GetLetter(new(letter.Face, letter.Id, quarterPixels, subpixel));
        if (region.Texture == 0) return;
        var lowerLeft = new Vector2(left, MathF.Round(y)) + region.Offset;
        batch.AddQuad(region, new(lowerLeft, lowerLeft + region.Pixels), colour, Matrix4x4.Identity);
    }

    /// <summary>Adds a letter whose displayed size differs from its rasterised size.</summary>
    /// <param name="unitsPerPixel">Size of a pixel in the rasterised letter, in units of the text.</param>
    static void AddScaledLetter(this UiBatch batch, in TextLayout.Letter letter, Vector2 position, int quarterPixels,
        float unitsPerPixel, RgbaColour colour)
    {
        var region = batch.Atlas.GetLetter(new(letter.Face, letter.Id, quarterPixels, Subpixel: 0));
        if (region.Texture == 0) return;
        var lowerLeft = position + region.Offset * unitsPerPixel;
        batch.AddQuad(region, new(lowerLeft, lowerLeft + region.Pixels * unitsPerPixel), colour);
    }
}
