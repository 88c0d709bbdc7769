namespace Toybox.Toys.Playthings;

/// <summary>3D model of a gem cut like a diamond.</summary>
static class GemModel
{
    const int SideCount = 8;

    static readonly Vector3 centre = new(0, .6f, 0);

    /// <summary>
    /// Vertices of the gem in horizontal rings, from the lower tip to the centre of the flat top. The upper rings are rotated by half a
    /// side.
    /// </summary>
    static readonly Vector3[][] rings =
    [
        CreateRing(radius: 0, y: 0),
        CreateRing(radius: .62f, y: .62f),
        CreateRing(radius: .62f, y: .68f),
        CreateRing(radius: .38f, y: .92f, startAngle: 180f / SideCount),
        CreateRing(radius: 0, y: .92f, startAngle: 180f / SideCount),
    ];

    /// <summary>Draws a gem cut like a diamond, with facets of varying brightness.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        for (int row = 1; row < rings.Length; row++)
            for (int side = 0; side < SideCount; side++)
            {
                mesh.Paint = colour.Mix(Palette.Milk, (side + row) % 3 * .13f);
                DrawFacets(mesh, lower: rings[row - 1], upper: rings[row], side);
            }
    }

    static Vector3[] CreateRing(float radius, float y, float startAngle = 0) =>
        [.. GroundPlan.PointsOnCircle(SideCount, radius, y, startAngle)];

    /// <summary>Draws the two triangles on one side of the gem, between two rings of vertices.</summary>
    static void DrawFacets(MeshBuilder mesh, Vector3[] lower, Vector3[] upper, int side)
    {
        int next = (side + 1) % SideCount;
        DrawFacet(mesh, lower[side], lower[next], upper[side]);
        DrawFacet(mesh, lower[next], upper[side], upper[next]);
    }

    /// <summary>Draws a flat-shaded triangle. Skips degenerate triangles, such as those at the tip of the gem.</summary>
    static void DrawFacet(MeshBuilder mesh, Vector3 a, Vector3 b, Vector3 c)
    {
        const float MinSquaredArea = 1e-9f;
        var normal = Vector3.Cross(b - a, c - a);
        if (normal.LengthSquared() < MinSquaredArea) return;
        normal = Vector3.Normalize(normal);
        bool pointsInward = Vector3.Dot(normal, (a + b + c) / 3 - centre) < 0;
        if (pointsInward) normal = -normal;
        mesh.AddTriangle(mesh.AddVertex(a, normal), mesh.AddVertex(b, normal), mesh.AddVertex(c, normal));
    }
}
