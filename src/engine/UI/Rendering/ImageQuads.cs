namespace Toybox;

/// <summary>Adds images to a <see cref="UiBatch"/>. They can be partly filled, for example for a progress bar.</summary>
static class ImageQuads
{
    /// <summary>Adds an image, stretched over an area. Without a texture, adds a plain rectangle.</summary>
    public static void AddImage(this UiBatch batch, Texture? texture, UiArea area, RgbaColour tint) =>
        batch.AddImage(texture, area, tint, UiFilling.Full);

    /// <summary>Adds a partly filled image. Without a texture, adds a plain rectangle.</summary>
    public static void AddImage(this UiBatch batch, Texture? texture, UiArea area, RgbaColour tint, UiFilling filling)
    {
        // During a warm-up, transparent images are included, since they may be about to fade in.
        bool isInvisible = filling.IsEmpty || tint.Alpha <= 0 && !batch.IsWarmingUp;
        bool isPending = texture is { Source.IsPending: true };
        if (isInvisible || isPending) return;
        var region = batch.FindRegion(texture, area.Size);
        if (filling.IsSector) batch.AddRadialFill(region, area, tint, filling.Amount);
        else batch.AddCropped(region, area, filling.GetVisiblePart(area), tint);
    }

    /// <summary>Returns the atlas region of a texture, or a white region for null.</summary>
    /// <param name="size">Display size, in units.</param>
    public static UiRegion FindRegion(this UiBatch batch, Texture? texture, Vector2 size)
    {
        if (texture is null) return batch.Atlas.White;
        var toWorld = batch.ToWorld;
        var scale = new Vector2(toWorld.X.AsVector3().Length(), toWorld.Y.AsVector3().Length());
        var displayedSize = size * scale * batch.PixelsPerUnit;
        return batch.Atlas.GetTexture(texture.Source, displayedSize / texture.SourceArea.Size).Part(texture.SourceArea);
    }

    /// <summary>Adds an image, cropped to the visible area.</summary>
    public static void AddCropped(this UiBatch batch, in UiRegion region, UiArea area, UiArea visibleArea, RgbaColour tint)
    {
        Vector2 min = Vector2.Max(area.Min, visibleArea.Min);
        Vector2 max = Vector2.Min(area.Max, visibleArea.Max);
        if (min.X >= max.X || min.Y >= max.Y) return;
        // Texture coordinates start at the upper left corner, but UI coordinates at the lower left.
        var perUnit = (region.LowerRight - region.UpperLeft) / area.Size;
        var upperLeft = region.UpperLeft + perUnit * new Vector2(min.X - area.Min.X, area.Max.Y - max.Y);
        batch.AddQuad(region with { UpperLeft = upperLeft, LowerRight = upperLeft + perUnit * (max - min) }, new(min, max), tint);
    }
}
