namespace Toybox.Toys.Scenery;

/// <summary>Draws the flat, upward-facing shapes of patterns. Draw the topmost shapes first to avoid overdraw.</summary>
static class PatternShapes
{
    /// <summary>Height of a motif above the background of the pattern.</summary>
    public const float MotifHeight = .012f;

    const float Side = Pattern.RepeatLength;

    public static void AddFlatRectangle(this MeshBuilder mesh, float x, float z, float width, float depth, float y = 0)
    {
        uint AddCorner(float right, float back) => mesh.AddVertex(new(x + right, y, z + back), Vector3.UnitY);
        mesh.AddQuad(AddCorner(0, 0), AddCorner(width, 0), AddCorner(width, depth), AddCorner(0, depth));
    }

    /// <summary>Adds the ground below a pattern of separate pieces, such as cobblestones. It shows in the gaps between them.</summary>
    public static void AddGroundBelow(this MeshBuilder mesh, Paint paint)
    {
        const float Depth = .03f;
        mesh.Paint = paint;
        mesh.AddFlatRectangle(0, 0, Side, Side, y: -Depth);
    }

    /// <summary>Adds a flat shape to a pattern, as a triangle fan around its centre.</summary>
    /// <param name="outline">Corners relative to the centre. The centre must be visible from all of them.</param>
    public static void AddMotif(this MeshBuilder mesh, Vector2 centre, IEnumerable<Vector2> outline, float y = MotifHeight)
    {
        uint hub = mesh.AddVertex(new(centre.X, y, centre.Y), Vector3.UnitY);
        uint[] ring = [.. outline.Select(corner => mesh.AddVertex(new(centre.X + corner.X, y, centre.Y + corner.Y), Vector3.UnitY))];
        for (int i = 0; i < ring.Length; i++) mesh.AddTriangle(hub, ring[i], ring[(i + 1) % ring.Length]);
    }

    /// <summary>Adds a blade of grass to the mesh: a thin stroke with pointed ends.</summary>
    public static void AddBlade(this MeshBuilder mesh, Vector2 centre, float degrees, float length, float width)
    {
        Vector2 along = Angle.Direction(degrees) * length / 2;
        Vector2 across = Angle.Direction(degrees + 90) * width / 2;
        uint AddCorner(Vector2 offset) => mesh.AddVertex(new(centre.X + offset.X, MotifHeight, centre.Y + offset.Y), Vector3.UnitY);
        mesh.AddQuad(AddCorner(along), AddCorner(across), AddCorner(-along), AddCorner(-across));
    }

    /// <summary>Adds flat ground to the mesh, shaded as if it were uneven, like a bump map.</summary>
    /// <param name="getHeight">Returns the apparent height at a position. The arguments are x and z as angles, with 2π radians for the
    /// length of the pattern.</param>
    public static void AddRelief(this MeshBuilder mesh, int columns, int rows, Func<float, float, float> getHeight)
    {
        const float Step = .01f;
        const float RadiansPerUnit = MathF.Tau / Side;
        var corners = new uint[columns + 1, rows + 1];
        for (int column = 0; column <= columns; column++)
            for (int row = 0; row <= rows; row++)
            {
                float x = Side * column / columns;
                float z = Side * row / rows;
                float centreHeight = getHeight(x * RadiansPerUnit, z * RadiansPerUnit);
                float slopeX = centreHeight - getHeight((x + Step) * RadiansPerUnit, z * RadiansPerUnit);
                float slopeZ = centreHeight - getHeight(x * RadiansPerUnit, (z + Step) * RadiansPerUnit);
                corners[column, row] = mesh.AddVertex(new(x, 0, z), normal: new(slopeX, Step, slopeZ));
                if (column > 0 && row > 0)
                    mesh.AddQuad(corners[column - 1, row - 1], corners[column, row - 1], corners[column, row], corners[column - 1, row]);
            }
    }
}
