namespace Toybox.Toys.Scenery;

/// <summary>3D models of the white road markings on road tiles.</summary>
static class RoadMarkings
{
    /// <summary>Height of the road surface, on which the markings lie, in units.</summary>
    public const float Height = .07f;

    const float HalfTile = TileBed.HalfTile;

    // Distances of the white lines from the edge of the road.
    const float LineOuterEdge = .2f;
    const float LineInnerEdge = LineOuterEdge + LineWidth;
    const float LineInset = LineOuterEdge + LineWidth / 2;

    const float LineWidth = .16f;
    const float DashWidth = .18f;

    public static void Draw(MeshBuilder mesh, TileShape shape)
    {
        switch (shape)
        {
            case TileShape.Bend:
                DrawBend(mesh);
                break;
            case TileShape.Crossing:
                DrawCorners(mesh);
                break;
            case TileShape.End:
                DrawDeadEnd(mesh);
                break;
            case TileShape.Stripes:
                DrawSideLines(mesh, HalfTile);
                DrawZebraCrossing(mesh);
                break;
            default:
                DrawSideLines(mesh, HalfTile);
                DrawDash(mesh, -HalfTile / 2);
                DrawDash(mesh, HalfTile / 2);
                break;
        }
    }

    /// <summary>Adds the markings of a bend to the mesh: a line along each edge, and two dashes in the middle.</summary>
    static void DrawBend(MeshBuilder mesh)
    {
        const float OuterRadius = Grid.TileSize;
        DrawArc(LineOuterEdge, LineInnerEdge, 0, 90, mesh.GetStepCount(4, min: 2));
        DrawArc(OuterRadius - LineInnerEdge, OuterRadius - LineOuterEdge, 0, 90, mesh.GetStepCount(12, min: 5));
        for (int i = 0; i < 2; i++)
            DrawArc(HalfTile - DashWidth / 2, HalfTile + DashWidth / 2, 14 + i * 40, 36 + i * 40, mesh.GetStepCount(4, min: 2));

        void DrawArc(float inner, float outer, float from, float to, int steps) =>
            DrawStrip(mesh, Angle.RingSector(inner, outer, from, to, steps), new(-HalfTile, -HalfTile));
    }

    /// <summary>Adds the markings of a crossing to the mesh: the corners where the edge lines of the two roads meet.</summary>
    static void DrawCorners(MeshBuilder mesh)
    {
        foreach (float x in Drawing.BothSides)
            foreach (float z in Drawing.BothSides)
                DrawLine(mesh, x * (HalfTile - LineInset), z * (HalfTile - LineInset), LineWidth, LineWidth);
    }

    /// <summary>Adds the markings of a dead end to the mesh: edge lines joined by a semicircle.</summary>
    static void DrawDeadEnd(MeshBuilder mesh)
    {
        const float ArcX = -.08f;
        DrawSideLines(mesh, ArcX);
        var arc = Angle.RingSector(HalfTile - LineInnerEdge, HalfTile - LineOuterEdge, -90, 90, mesh.GetStepCount(16, min: 6));
        DrawStrip(mesh, arc, new(ArcX, 0));
        DrawDash(mesh, -HalfTile / 2);
    }

    /// <summary>Draws the edge lines on both sides of a straight road.</summary>
    /// <param name="endX">X coordinate where the lines end.</param>
    static void DrawSideLines(MeshBuilder mesh, float endX)
    {
        foreach (float side in Drawing.BothSides)
            DrawLine(mesh, (endX - HalfTile) / 2, side * (HalfTile - LineInset), endX + HalfTile, LineWidth);
    }

    static void DrawDash(MeshBuilder mesh, float x) => DrawLine(mesh, x, z: 0, width: 1, DashWidth);

    static void DrawZebraCrossing(MeshBuilder mesh)
    {
        for (int i = -2; i <= 2; i++) DrawLine(mesh, x: 0, i * .62f, width: 2, depth: .34f);
    }

    static void DrawLine(MeshBuilder mesh, float x, float z, float width, float depth) =>
        mesh.AddBox(x, Height, z, size: new(width, .03f, depth), edgeRadius: .012f, steps: 1);

    static void DrawStrip(MeshBuilder mesh, Vector2[] shape, Vector2 position)
    {
        using (mesh.PushTransform(new Vector3(position.X, Height, position.Y), pitch: 90))
            mesh.AddExtruded(Outline.RoundedClosed(radius: .01f, steps: 0, shape), thickness: .03f, edgeRadius: .012f);
    }
}
