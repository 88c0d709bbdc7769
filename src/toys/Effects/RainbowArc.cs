namespace Toybox.Toys.Effects;

/// <summary>Semicircular rainbow with coloured bands. Can show any section of the arc.</summary>
public sealed class RainbowArc : Component
{
    public const float InnerRadius = 2.3f;
    public const float OuterRadius = 3.3f;

    /// <summary>Width of a band, relative to the spacing of the bands. Above 1, the bands overlap.</summary>
    const float BandOverlap = 1.3f;

    const int PointCount = 24;

    static readonly Colour[] colours = [Palette.Plum, Palette.Sky, Palette.Lime, Palette.Honey, Palette.Carrot, Palette.Poppy];

    /// <summary>Line renderers of the coloured bands, from the inside out.</summary>
    public LineRenderer[] bands = [];

    /// <summary>Collider of the rainbow, enabled while any section of the arc is visible. Null if the rainbow is not tappable.</summary>
    public Collider? shape;

    public bool IsShown => bands[0].IsEnabled;

    /// <summary>Adds an initially hidden rainbow to an object.</summary>
    public static RainbowArc AddTo(SceneObject sceneObject)
    {
        var arc = sceneObject.AddChild("Arc").Add<RainbowArc>();
        arc.bands = Array.ConvertAll(colours, colour => arc.Object.AddChild("Band").Add<LineRenderer>(band =>
        {
            band.Colour = colour;
            band.IsTube = true;
            band.IsEnabled = false;
            band.UsesWorldSpace = false;
        }));
        return arc;
    }

    /// <summary>Shows a section of the arc. Positions run from 0 at the right end to 1 at the left end.</summary>
    public void ShowSection(float start, float end)
    {
        bool isVisible = end > start;
        shape?.IsEnabled = isVisible;
        for (int i = 0; i < bands.Length; i++)
        {
            var band = bands[i];
            band.IsEnabled = isVisible;
            band.Count = PointCount;
            band.Width = BandOverlap * (OuterRadius - InnerRadius) / (bands.Length - 1) * Transform.Scale.Y;
            float radius = float.Lerp(InnerRadius, OuterRadius, i / (bands.Length - 1f));
            PlacePoints(band, radius, start, end);
        }
    }

    static void PlacePoints(LineRenderer band, float radius, float start, float end)
    {
        for (int point = 0; point < PointCount; point++)
        {
            float fraction = float.Lerp(start, end, point / (PointCount - 1f));
            band[point] = new(Angle.Direction(180 * fraction) * radius, 0);
        }
    }

    /// <summary>Scales the bands around the centre of the arc, interpolating from the innermost to the outermost band.</summary>
    public void SetEdgeScales(float inner, float outer)
    {
        for (int i = 0; i < bands.Length; i++)
        {
            float scale = float.Lerp(inner, outer, i / (bands.Length - 1f));
            bands[i].Transform.LocalScale = new(scale);
        }
    }
}
