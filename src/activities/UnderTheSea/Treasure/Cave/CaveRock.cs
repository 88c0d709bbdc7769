namespace Mobbi.UnderTheSea;

/// <summary>Dimensions and colours of the underwater cave's rock, which has a low-poly look with flat facets.</summary>
static class CaveRock
{
    /// <summary>Half the width and height of a cave cell, in units.</summary>
    public const float HalfCell = CaveGenerator.segmentScale / 2;

    /// <summary>Thickness of the rock between the tunnel and the edge of its cell, in units.</summary>
    public const float WallThickness = 2.05f;

    /// <summary>Height of the tunnel's floor relative to the centre of its cell, in units.</summary>
    public const float FloorY = WallThickness - HalfCell;

    /// <summary>Z coordinate of the rock's front face.</summary>
    public const float FrontZ = -HalfCell;

    public static readonly Colour Rim = new(0x1E6C7C);
    public static readonly Colour Stone = new(0x3C9CA4);

    /// <summary>Adds a quad that faces the camera to the mesh. The corners can be in clockwise or anticlockwise order.</summary>
    public static void AddFrontFacet(this MeshBuilder mesh, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Colour colour)
    {
        var normal = Vector3.Cross(c - a, d - b);
        if (normal.LengthSquared() < 1e-8f) return;
        normal = Vector3.Normalize(normal);
        if (normal.Z > 0)
        {
            (b, d) = (d, b);
            normal = -normal;
        }
        mesh.Paint = colour.WithGloss(0);
        mesh.AddQuad(mesh.AddVertex(a, normal), mesh.AddVertex(b, normal), mesh.AddVertex(c, normal), mesh.AddVertex(d, normal));
    }
}
