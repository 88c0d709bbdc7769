namespace Toybox;

/// <summary>Displays a texture, or a plain colour if there is none.</summary>
public sealed class UiImage : UiGraphic
{
    public Texture? Texture { get; set; }

    /// <summary>
    /// Nine-slice borders, in texture pixels. The corners keep their size while the rest is stretched. Null stretches the whole texture.
    /// </summary>
    public UiInsets? Slices { get; set; }

    /// <summary>Scale of the nine-slice corners, in units per texture pixel.</summary>
    public float SliceScale { get; set; } = 1;

    /// <summary>Whether the texture keeps its aspect ratio within the rectangle.</summary>
    public bool PreservesAspect { get; set; }

    /// <summary>Visible fraction of the image, from 0 to 1.</summary>
    public float FillAmount { get; set; } = 1;

    /// <summary>Side from which the image is filled.</summary>
    public UiFill FillOrigin { get; set; }

    /// <summary>
    /// Whether the texture is a portrait that has not been rendered yet. Always false if scenes load immediately, as in tests.
    /// </summary>
    public bool IsPending => Texture is { Source.IsPending: true } && !Scenes.LoadsImmediately;

    // Area in which the texture is drawn.
    UiArea DrawnArea => PreservesAspect && Texture is not null ? FitInto(Rect.Area, Texture) : Rect.Area;

    internal override bool IsOpaqueAt(Vector2 position) =>
        Texture is null || Slices is not null || Texture.IsOpaqueAt((position - DrawnArea.Min) / DrawnArea.Size);

    internal override void Draw(UiBatch batch)
    {
        var area = DrawnArea;
        var filling = new UiFilling(Math.Clamp(FillAmount, 0, 1), FillOrigin);
        if (Slices is { } edges && Texture is not null) batch.AddSliced(Texture, area, new(edges, SliceScale), Colour, filling);
        else batch.AddImage(Texture, area, Colour, filling);
    }

    // Returns the largest area with the aspect ratio of a texture that fits into another area, centred.
    static UiArea FitInto(UiArea area, Texture texture)
    {
        float scale = MathF.Min(area.Width / texture.Width, area.Height / texture.Height);
        var halfSize = new Vector2(texture.Width, texture.Height) * scale / 2;
        return new(area.Centre - halfSize, area.Centre + halfSize);
    }
}
