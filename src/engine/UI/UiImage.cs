namespace Toybox;

/// <summary>Shows a picture, or a plain colour where it has none.</summary>
public sealed class UiImage : UiGraphic
{
    public Texture? Texture { get; set; }

    /// <summary>Borders of the picture, in its pixels, that keep their thickness while the middle stretches.</summary>
    public UiInsets? Slices { get; set; }

    /// <summary>Units for one pixel of sliced borders.</summary>
    public float SliceScale { get; set; } = 1;

    /// <summary>Keeps the picture's proportions within the rectangle.</summary>
    public bool PreservesAspect { get; set; }

    /// <summary>How much of it is shown, from 0 to 1.</summary>
    public float FillAmount { get; set; } = 1;

    /// <summary>From which side it fills.</summary>
    public UiFill FillOrigin { get; set; }

    /// <summary>Its portrait has still to be drawn. Where nobody watches, nobody waits for that.</summary>
    public bool IsPending => Texture is { Source.IsPending: true } && !Scenes.LoadsImmediately;

    internal override void Draw(UiBatch batch)
    {
        var area = Rect.Area;
        if (PreservesAspect && Texture is not null)
        {
            float scale = MathF.Min(area.Width / Texture.Width, area.Height / Texture.Height);
            var half = new Vector2(Texture.Width, Texture.Height) * scale / 2;
            area = new(area.Centre - half, area.Centre + half);
        }
        float filled = Math.Clamp(FillAmount, 0, 1);
        if (Slices is { } slices && Texture is not null) batch.AddSliced(Texture, area, slices, SliceScale, Colour, filled, FillOrigin);
        else batch.Show(Texture, area, Colour, filled, FillOrigin);
    }
}
