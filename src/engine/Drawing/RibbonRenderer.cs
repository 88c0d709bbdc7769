namespace Toybox;

/// <summary>Base class for lines and trails. Their width and colour can change along the length.</summary>
public abstract class RibbonRenderer : FlatRenderer
{
    private protected RibbonRenderer() { }

    /// <summary>Width at the start, in units.</summary>
    public float Width { get; set; }

    /// <summary>Multiplier for the width along the ribbon, at positions from 0 (start) to 1 (end).</summary>
    public KeyframeCurve? WidthCurve { get; set; }

    /// <summary>Colour at the end. If null, the default colour of the renderer.</summary>
    public RgbaColour? EndColour { get; set; }

    /// <summary>Colour gradient along the ribbon, which is multiplied by the ribbon's colour. Null for a single colour.</summary>
    public Gradient? Gradient { get; set; }

    /// <summary>Texture that is stretched along the ribbon. Its left edge is at the start.</summary>
    public Texture? Texture { get; set; }

    /// <summary>Returns a ribbon through the given points, with the width, colours and texture of the renderer.</summary>
    private protected Ribbon CreateRibbon(ReadOnlySpan<Vector3> points) => new()
    {
        Points = points,
        ToWorld = Matrix4x4.Identity,
        Width = Width,
        EndWidth = Width,
        WidthCurve = WidthCurve,
        Colour = FinalColour,
        EndColour = EndColour ?? FinalColour,
        Gradient = Gradient,
    };
}
