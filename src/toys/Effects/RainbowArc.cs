namespace Toybox.Toys.Effects;

/// <summary>Semicircle of coloured bands around its object. Any section of the arc can be shown.</summary>
public sealed class RainbowArc : Component
{
    public const float InnerRadius = 2.3f;
    public const float OuterRadius = 3.3f;

    const int Points = 24;

    static readonly Colour[] colours = [Palette.Plum, Palette.Sky, Palette.Lime, Palette.Honey, Palette.Carrot, Palette.Poppy];

    /// <summary>Coloured bands, from the inside out.</summary>
    public LineRenderer[] bands = [];

    /// <summary>Collider of the arc, which is enabled while any of it is shown.</summary>
    public Collider? shape;

    public bool IsShown => bands[0].IsEnabled;

    /// <summary>Adds a hidden arc to an object.</summary>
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

    /// <summary>Shows the section between two fractions of the arc, from 0 on the right to 1 on the left.</summary>
    public void Show(float start, float end)
    {
        shape?.IsEnabled = end > start;
        for (int i = 0; i < bands.Length; i++)
        {
            var band = bands[i];
            band.IsEnabled = end > start;
            band.Count = Points;
            band.Width = 1.3f * (OuterRadius - InnerRadius) / (bands.Length - 1) * Transform.Scale.Y;
            float radius = float.Lerp(InnerRadius, OuterRadius, i / (bands.Length - 1f));
            for (int point = 0; point < Points; point++)
                band[point] = new(Angle.Direction(180 * float.Lerp(start, end, point / (Points - 1f))) * radius, 0);
        }
    }

    /// <summary>Scales the bands, from the innermost to the outermost.</summary>
    public void Stretch(float inner, float outer)
    {
        for (int i = 0; i < bands.Length; i++) bands[i].Transform.LocalScale = new(float.Lerp(inner, outer, i / (bands.Length - 1f)));
    }
}
