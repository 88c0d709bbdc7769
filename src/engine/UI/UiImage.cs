namespace Toybox;

/// <summary>Shows a picture, or a plain colour where it has none.</summary>
public sealed class UiImage : UiGraphic
{
    public Picture? Picture { get; set; }

    /// <summary>Borders of the picture, in its pixels, that keep their thickness while the middle stretches.</summary>
    public UiEdges? Slices { get; set; }

    /// <summary>Units for one pixel of sliced borders.</summary>
    public float SliceScale { get; set; } = 1;

    /// <summary>Keeps the picture's proportions within the rectangle.</summary>
    public bool KeepsShape { get; set; }

    /// <summary>How much of it is shown, from 0 to 1.</summary>
    public float Filled { get; set; } = 1;

    /// <summary>From which side it fills.</summary>
    public UiFill FillsFrom { get; set; }

    /// <summary>Its portrait has still to be drawn. Where nobody watches, nobody waits for that.</summary>
    public bool IsBlank => Picture is { Source.IsAwaited: true } && !Scenes.LoadsAtOnce;

    internal override void Paint(UiBrush brush)
    {
        var area = Rect.Area;
        if (KeepsShape && Picture is not null)
        {
            float scale = MathF.Min(area.Width / Picture.Width, area.Height / Picture.Height);
            var half = new Vector2(Picture.Width, Picture.Height) * scale / 2;
            area = new(area.Centre - half, area.Centre + half);
        }
        float filled = Math.Clamp(Filled, 0, 1);
        if (Slices is { } slices && Picture is not null) brush.Slice(Picture, area, slices, SliceScale, Colour, filled, FillsFrom);
        else brush.Show(Picture, area, Colour, filled, FillsFrom);
    }
}
