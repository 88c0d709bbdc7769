namespace Toybox;

/// <summary>Base class for lines and trails, whose width and colour can change along their length.</summary>
public abstract class RibbonRenderer : FlatRenderer
{
    private protected RibbonRenderer() { }

    /// <summary>Width at the start, in units.</summary>
    public float Width { get; set; }

    /// <summary>Multiplier for the width along the ribbon, at positions from 0 (start) to 1 (end).</summary>
    public KeyframeCurve? WidthCurve { get; set; }

    /// <summary>Colour at the end, or null for the default of the renderer.</summary>
    public RgbaColour? EndColour { get; set; }

    /// <summary>Colours along the ribbon, which are multiplied with its own colour, or null.</summary>
    public Gradient? Gradient { get; set; }

    /// <summary>Texture that runs along the ribbon, with its left edge at the start.</summary>
    public Texture? Texture { get; set; }

    /// <summary>Returns a ribbon through the given points, with the common settings.</summary>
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
