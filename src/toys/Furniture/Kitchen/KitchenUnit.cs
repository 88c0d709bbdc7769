namespace Toybox.Toys.Furniture;

/// <summary>
/// Shared dimensions and parts of kitchen cabinets and appliances. Floor-standing cabinets are three pegs wide, so that they fit side by
/// side.
/// </summary>
static class KitchenUnit
{
    /// <summary>Width of a floor-standing cabinet, in units.</summary>
    public const float Width = 3 * Grid.PegSpacing;

    /// <summary>Height of a floor-standing cabinet, including the worktop, in units.</summary>
    public const float Height = 1.9f;

    /// <summary>Depth of a floor-standing cabinet, in units.</summary>
    public const float Depth = 1.8f;

    /// <summary>Adds an open-fronted kitchen cabinet to the mesh, with or without a worktop.</summary>
    /// <param name="top">Colour of the worktop.</param>
    public static void DrawCabinet(MeshBuilder mesh, float width, Colour colour, Colour top, bool worktop = true)
    {
        mesh.Paint = colour;
        mesh.ForBothSides(width / 2 - .09f, x => mesh.AddStandingBox(x, 0, 0, size: new(.18f, Height - .16f, Depth), edgeRadius: .06f));
        mesh.AddStandingBox(0, .2f, Depth / 2 - .08f, size: new(width - .2f, Height - .4f, .12f), edgeRadius: .03f, steps: 1);
        mesh.AddStandingBox(0, 0, 0, size: new(width - .1f, .3f, Depth - .1f), edgeRadius: .05f);
        mesh.AddStandingBox(0, Height - .3f, 0, size: new(width - .1f, .16f, Depth - .06f), edgeRadius: .04f);
        if (worktop) mesh.SetPaint(top).AddStandingBox(0, Height - .18f, -.04f, size: new(width, .18f, Depth + .1f), edgeRadius: .08f);
    }
}
