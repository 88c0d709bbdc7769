namespace Toybox.Toys.Scenery;

/// <summary>Ground pattern of cobblestones.</summary>
static class CobblePattern
{
    const int StonesPerSide = 6;
    const int RimVertexCount = 12;

    /// <summary>Depth of a cobblestone's rim below its centre, in units.</summary>
    const float RimDepth = .02f;

    /// <summary>Outward slope of the surface at a cobblestone's rim, which makes the flat stones look domed.</summary>
    const float RimSlope = .42f;

    public static void DrawCobbles(MeshBuilder mesh, Pattern pattern)
    {
        PatternGrid stones = new(StonesPerSide);
        for (int row = 0; row < stones.CellsPerSide; row++)
        {
            // Odd rows are shifted by half a stone, so all rows begin one stone further to the left.
            for (int column = -1; column < stones.CellsPerSide; column++)
            {
                mesh.Paint = pattern.MixPaints(stones.GetRandomFraction(column, row));
                AddStone(mesh, stones, column, row);
            }
        }
        mesh.AddGroundBelow(pattern.FirstColour.Mix(Palette.Night, .24f).WithGloss(pattern.Gloss));
    }

    static void AddStone(MeshBuilder mesh, PatternGrid stones, int column, int row)
    {
        float rowShift = row % 2 * .5f;
        Vector3 centre = new((column + .5f + rowShift) * stones.CellSize, 0, (row + .5f) * stones.CellSize);
        uint top = mesh.AddVertex(centre, Vector3.UnitY);
        var rim = new uint[RimVertexCount];
        foreach (var (i, direction) in Angle.Directions(RimVertexCount, startAngle: 15).Index())
        {
            float radius = stones.CellSize * GetRelativeRadius(direction, irregularity: stones.GetRandomFraction(column, row, seed: i / 2));
            Vector3 offset = direction.AtRadius(radius, -RimDepth);
            rim[i] = mesh.AddVertex(centre + offset, normal: direction.AtRadius(RimSlope, 1));
        }
        for (int i = 0; i < rim.Length; i++) mesh.AddTriangle(top, rim[i], rim[(i + 1) % rim.Length]);
    }

    // Returns the distance from the centre of a cobblestone to its rim, as a fraction of the cell size. The outline is between a circle and
    // a square, and slightly different for each stone.
    static float GetRelativeRadius(Vector2 direction, float irregularity)
    {
        float irregularRadius = .5f - .035f * irregularity;
        float roundedSquare = MathF.Sqrt(MathF.Max(MathF.Abs(direction.X), MathF.Abs(direction.Y)));
        return irregularRadius / roundedSquare;
    }
}
