namespace Mobbi.FireRescue;

/// <summary>Field in the landscape below the helicopter, with striped crops and hedges along two sides.</summary>
sealed record Field(int Row, int Column)
{
    public const int ColumnCount = 8;

    static readonly Colour[] crops = [new(0xF2C744), new(0x7DBB46), new(0xE0AE3C), new(0x5CA34C), new(0xF5DC78), new(0xA8CC50)];

    // Z coordinates of the boundaries between the rows of fields, from front to back.
    static readonly float[] edges = [Land.MeadowDepth, 10.5f, 15.5f, 22, 30, 40, 52];

    public static int RowCount => edges.Length - 1;

    // Combines row and column so that neighbouring fields have different colours.
    Colour Crop => crops[(Column * 5 + Row * 3 + Row * Row) % crops.Length];

    public void Draw(MeshBuilder mesh)
    {
        DrawCrops(mesh);
        mesh.Paint = Palette.Leaf.Mix(Palette.Pine, .35f).WithGloss(.05f);
        AddHedge(mesh, t => GetPoint(t, 0));
        AddHedge(mesh, t => GetPoint(0, t));
    }

    // Adds striped crops to the mesh. The direction of the stripes alternates from field to field.
    void DrawCrops(MeshBuilder mesh)
    {
        const int StripeCount = 6;
        bool hasLengthwiseStripes = (Row + Column) % 2 == 0;
        for (int i = 0; i < StripeCount; i++)
        {
            float from = i / (float)StripeCount;
            float to = (i + 1f) / StripeCount;
            mesh.Paint = (i % 2 == 0 ? Crop : Crop.Mix(Palette.Leaf, .16f)).WithGloss(.05f);
            if (hasLengthwiseStripes) Land.AddSurface(mesh, (u, v) => GetPoint(float.Lerp(from, to, u), v), width: 1, depth: 4);
            else Land.AddSurface(mesh, (u, v) => GetPoint(u, float.Lerp(from, to, v)), width: 4, depth: 1);
        }
    }

    static void AddHedge(MeshBuilder mesh, Func<float, Vector2> getPoint)
    {
        const int Steps = 5;
        Span<Vector3> points = stackalloc Vector3[Steps + 1];
        for (int i = 0; i <= Steps; i++) points[i] = Land.GetGroundPosition(getPoint(i / (float)Steps)).Add(y: .06f);
        mesh.AddTube(.2f + .004f * points[0].Z, segments: 5, points);
    }

    // Returns the x and z coordinates of a point in the field.
    Vector2 GetPoint(float u, float v)
    {
        Vector2 front = Vector2.Lerp(GetCorner(Row, Column), GetCorner(Row, Column + 1), u);
        Vector2 back = Vector2.Lerp(GetCorner(Row + 1, Column), GetCorner(Row + 1, Column + 1), u);
        return Vector2.Lerp(front, back, v);
    }

    // Returns the front left corner of a field. Pseudo-random offsets make the fields look irregular.
    static Vector2 GetCorner(int row, int column)
    {
        int wrappedColumn = column % ColumnCount;
        float offsetX = row == 0 ? 0 : 1.1f * MathF.Sin(wrappedColumn * 2.4f + row * 1.7f);
        float offsetZ = row == 0 ? 0 : .6f * MathF.Sin(wrappedColumn * 1.9f + row * 2.9f);
        return new((column / (float)ColumnCount - .5f) * Land.PatternLength + offsetX, edges[row] + offsetZ);
    }
}
