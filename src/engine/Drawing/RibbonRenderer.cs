namespace Toybox;

/// <summary>Base class for lines and trails, whose width and colour can vary along their length.</summary>
public abstract class RibbonRenderer : FlatRenderer
{
    private protected RibbonRenderer() { }

    /// <summary>Width at the start, in units.</summary>
    public float Width { get; set; }

    /// <summary>Width multiplier along the ribbon, from 0 (start) to 1 (end).</summary>
    public KeyframeCurve? WidthCurve { get; set; }

    /// <summary>Colour at the end. If null, lines keep their colour, and trails fade out.</summary>
    public RgbaColour? EndColour { get; set; }

    /// <summary>Colour multiplier along the ribbon, from 0 (start) to 1 (end). Null for none.</summary>
    public Gradient? Gradient { get; set; }

    /// <summary>Texture that is stretched along the ribbon, with its left edge at the start.</summary>
    public Texture? Texture { get; set; }

    /// <summary>Creates a ribbon through the given points, with the renderer's width and colours.</summary>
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
