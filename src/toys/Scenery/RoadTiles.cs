namespace Toybox.Toys.Scenery;

/// <summary>Models of square ground tiles with a section of a road, a river or a garden path.</summary>
static class RoadTiles
{
    const float TileSize = Grid.TileSize;
    const float HalfTile = TileSize / 2;
    const float Thickness = .07f;

    static readonly Colour asphalt = Palette.Night.Mix(Palette.Milk, .42f);

    // Distances of the white lines from the edge of the road.
    const float LineOuterEdge = .2f;
    const float LineInnerEdge = .36f;
    const float LineInset = .28f;

    const float LineWidth = .16f;
    const float DashWidth = .18f;

    public static void DrawRoad(MeshBuilder mesh, TileShape shape)
    {
        mesh.Paint = asphalt.WithGloss(.25f);
        DrawRoadBed(mesh, shape, HalfTile - .02f, 0, Thickness);
        mesh.Paint = Palette.Milk.WithGloss(.4f);
        switch (shape)
        {
            case TileShape.Bend:
                DrawBendMarkings(mesh);
                break;
            case TileShape.Crossing:
                DrawCrossingMarkings(mesh);
                break;
            case TileShape.End:
                DrawEndMarkings(mesh);
                break;
            case TileShape.Stripes:
                DrawZebraCrossing(mesh);
                break;
            default:
                DrawSideLines(mesh, HalfTile);
                foreach (float x in stackalloc[] { -HalfTile / 2, HalfTile / 2 }) DrawRoadMarking(mesh, x, 0, width: 1, depth: DashWidth);
                break;
        }
    }

    /// <summary>Draws the road markings of a crossing: the corners at which the side lines of the two roads meet.</summary>
    static void DrawCrossingMarkings(MeshBuilder mesh)
    {
        foreach (float x in stackalloc[] { -1f, 1f })
            foreach (float z in stackalloc[] { -1f, 1f })
                DrawRoadMarking(mesh, x * (HalfTile - LineInset), z * (HalfTile - LineInset), LineWidth, LineWidth);
    }

    /// <summary>Draws the road markings of a dead end, whose lines meet in a semicircle.</summary>
    static void DrawEndMarkings(MeshBuilder mesh)
    {
        const float ArcX = -.08f;
        DrawSideLines(mesh, ArcX);
        var arc = Angle.RingSector(HalfTile - LineInnerEdge, HalfTile - LineOuterEdge, -90, 90, mesh.GetStepCount(16, min: 6));
        DrawStrip(mesh, arc, new(ArcX, 0));
        DrawRoadMarking(mesh, -HalfTile / 2, 0, width: 1, DashWidth);
    }

    static void DrawZebraCrossing(MeshBuilder mesh)
    {
        DrawSideLines(mesh, HalfTile);
        for (int i = 0; i < 5; i++) DrawRoadMarking(mesh, 0, (i - 2) * .62f, width: 2, depth: .34f);
    }

    /// <summary>Draws the road markings of a bend: lines at the inner and outer edge, and two dashes between them.</summary>
    static void DrawBendMarkings(MeshBuilder mesh)
    {
        Vector2 centre = new(-HalfTile, -HalfTile);
        DrawStrip(mesh, Angle.RingSector(LineOuterEdge, LineInnerEdge, 0, 90, mesh.GetStepCount(4, min: 2)), centre);
        DrawStrip(mesh, Angle.RingSector(TileSize - LineInnerEdge, TileSize - LineOuterEdge, 0, 90, mesh.GetStepCount(12, min: 5)), centre);
        for (int i = 0; i < 2; i++)
            DrawStrip(mesh,
                Angle.RingSector(HalfTile - .09f, HalfTile + .09f, 14 + i * 40, 36 + i * 40, mesh.GetStepCount(4, min: 2)), centre);
    }

    /// <summary>Draws a line along each side of a straight road.</summary>
    /// <param name="endX">X coordinate at which the lines end.</param>
    static void DrawSideLines(MeshBuilder mesh, float endX)
    {
        foreach (float side in stackalloc[] { -1f, 1f })
            DrawRoadMarking(mesh, (endX - HalfTile) / 2, side * (HalfTile - LineInset), endX + HalfTile, LineWidth);
    }

    public static void DrawRiver(MeshBuilder mesh, TileShape shape, Colour water)
    {
        mesh.Paint = Palette.Straw.Mix(Palette.Honey, .1f).WithGloss(.2f);
        DrawRoadBed(mesh, shape, HalfTile - .02f, 0, thickness: .1f);
        mesh.Paint = water.WithGloss(1);
        DrawRoadBed(mesh, shape, HalfTile - .45f, .03f, thickness: .1f);
        if (shape is TileShape.Straight or TileShape.Stripes) DrawRipplesAndStones(mesh, water);
    }

    static void DrawRipplesAndStones(MeshBuilder mesh, Colour water)
    {
        mesh.Paint = water.Mix(Palette.Milk, .5f).WithGloss(.8f);
        foreach (var (x, z, width) in new[] { (-1f, .7f, .9f), (.8f, .2f, .7f), (-.4f, -.5f, .8f), (1.1f, -.9f, .6f) })
            using (mesh.PushTransform(x, .13f, z)) mesh.AddSphere(default, new Vector3(width / 2, .025f, .07f), detail: 3);
        mesh.Paint = Palette.Milk.Mix(Palette.Night, .3f).WithGloss(.3f);
        foreach (var (x, z) in new[] { (-1.5f, 1.72f), (.3f, 1.78f), (1.45f, -1.75f), (-.6f, -1.74f) })
            mesh.AddSphere(new(x, .08f, z), new Vector3(.24f, .14f, .17f), detail: 4);
    }

    /// <summary>Draws a path of flat stones that lie in sand.</summary>
    public static void DrawGardenPath(MeshBuilder mesh, TileShape shape, Colour sand)
    {
        mesh.Paint = sand.WithGloss(.15f);
        DrawRoadBed(mesh, shape, halfWidth: 1.15f, 0, thickness: .05f);
        var random = new Random(3);
        for (int i = 0; i < 5; i++)
        {
            float progress = (i + .5f) / 5;
            float sideOffset = i % 2 * .6f - .3f;
            Vector2 position = GetPointOnPath(shape, progress, sideOffset);
            mesh.Paint = Palette.Milk.Mix(Palette.Night, .16f + random.NextSingle() * .12f).WithGloss(.3f);
            mesh.AddSphere(new(position.X, .05f, position.Y), new Vector3(.36f + random.NextSingle() * .08f, .07f, .3f), detail: 5);
        }
    }

    // Returns a point on a path tile.
    // progress: Position along the path, from 0 to 1.
    static Vector2 GetPointOnPath(TileShape shape, float progress, float sideOffset)
    {
        if (shape == TileShape.Bend)
        {
            var direction = Angle.Direction(progress * 90);
            return new Vector2(-HalfTile, -HalfTile) + direction * HalfTile + direction * sideOffset;
        }
        float relativeLength = shape == TileShape.End ? .8f : 1;
        return new((progress - .5f) * TileSize * relativeLength, sideOffset);
    }

    // Draws the surface of a road, river or path tile, without its markings.
    static void DrawRoadBed(MeshBuilder mesh, TileShape shape, float halfWidth, float bottom, float thickness)
    {
        using var _ = mesh.PushTransform(new Vector3(0, bottom + thickness / 2, 0), pitch: 90);
        void DrawBoard(params ReadOnlySpan<Vector2> corners) =>
            mesh.AddExtruded(Outline.RoundedClosed(radius: .01f, steps: 0, corners), thickness, edgeRadius: .02f);
        switch (shape)
        {
            case TileShape.Bend:
                Vector2[] curve =
                    Angle.RingSector(MathF.Max(HalfTile - halfWidth, .02f), HalfTile + halfWidth, 0, 90, mesh.GetStepCount(14, min: 6));
                DrawBoard([.. curve.Select(p => p - new Vector2(HalfTile))]);
                break;
            case TileShape.End:
                var roundEnd = Angle.DirectionsBetween(-90, 90, mesh.GetStepCount(12, min: 5))
                    .Select(direction => direction * halfWidth + new Vector2(HalfTile - halfWidth - .1f, 0));
                DrawBoard([new(-HalfTile, -halfWidth), .. roundEnd, new(-HalfTile, halfWidth)]);
                break;
            case TileShape.Crossing:
                DrawBoard(new(-HalfTile, -halfWidth), new(-halfWidth, -halfWidth), new(-halfWidth, -HalfTile), new(halfWidth, -HalfTile),
                    new(halfWidth, -halfWidth), new(HalfTile, -halfWidth), new(HalfTile, halfWidth), new(halfWidth, halfWidth),
                    new(halfWidth, HalfTile), new(-halfWidth, HalfTile), new(-halfWidth, halfWidth), new(-HalfTile, halfWidth));
                break;
            default:
                DrawBoard(new(-HalfTile, -halfWidth), new(HalfTile, -halfWidth), new(HalfTile, halfWidth), new(-HalfTile, halfWidth));
                break;
        }
    }

    static void DrawRoadMarking(MeshBuilder mesh, float x, float z, float width, float depth) =>
        mesh.AddBox(x, Thickness, z, new(width, .03f, depth), edgeRadius: .012f, steps: 1);

    static void DrawStrip(MeshBuilder mesh, Vector2[] shape, Vector2 position)
    {
        using (mesh.PushTransform(new Vector3(position.X, Thickness, position.Y), pitch: 90))
            mesh.AddExtruded(Outline.RoundedClosed(radius: .01f, steps: 0, shape), thickness: .03f, edgeRadius: .012f);
    }
}
