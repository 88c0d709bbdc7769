namespace Toybox.Toys.Effects;

/// <summary>A half ring of coloured bands around its object, of which any stretch can be shown.</summary>
public sealed class RainbowArc : Component
{
    public const float InnerRadius = 2.3f;
    public const float OuterRadius = 3.3f;

    const int Points = 24;

    static readonly Colour[] colours = [Palette.Plum, Palette.Sky, Palette.Lime, Palette.Honey, Palette.Carrot, Palette.Poppy];

    /// <summary>From the inside out.</summary>
    public LineRenderer[] bands = [];

    /// <summary>Where it can be touched, while any of it is shown.</summary>
    public Collider? shape;

    public bool IsShown => bands[0].IsEnabled;

    /// <summary>Hangs one on a thing. None of it is shown yet.</summary>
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

    /// <summary>Between two shares of its way from the right to the left.</summary>
    public void Show(float start, float end)
    {
        shape?.IsEnabled = end > start;
        for (int i = 0; i < bands.Length; i++)
        {
            var band = bands[i];
            band.IsEnabled = end > start;
            band.Count = Points;
            band.Width = 1.3f * (OuterRadius - InnerRadius) / (bands.Length - 1) * Transform.Scale.Y;
            for (int point = 0; point < Points; point++)
                band[point] = new(Angle.Direction(180 * float.Lerp(start, end, point / (Points - 1f)))
                    * float.Lerp(InnerRadius, OuterRadius, i / (bands.Length - 1f)), 0);
        }
    }

    public void Stretch(float inner, float outer)
    {
        for (int i = 0; i < bands.Length; i++) bands[i].Transform.LocalScale = new(float.Lerp(inner, outer, i / (bands.Length - 1f)));
    }
}
