namespace Mobbi.FireRescue;

/// <summary>
/// Mesh of the landscape below the helicopter: golden and green fields that rise towards distant hills, in world units. Its left and right
/// edges match, so that copies can be placed side by side.
/// </summary>
static class Land
{
    /// <summary>Width after which the pattern of the landscape repeats, in world units.</summary>
    public const float PatternLength = 48;

    /// <summary>Z position at which the landscape's level meadow ends and the fields begin.</summary>
    public const float MeadowDepth = 6.5f;

    const int Columns = 8;

    static readonly Colour grass = new(0x8CC850);

    static readonly Colour[] crops = [new(0xF2C744), new(0x7DBB46), new(0xE0AE3C), new(0x5CA34C), new(0xF5DC78), new(0xA8CC50)];

    static readonly float[] rowDepths = [MeadowDepth, 10.5f, 15.5f, 22, 30, 40, 52];

    public static readonly Model Model = BackdropParts.CreateModel(static mesh =>
    {
        AddGrassStripes(mesh);
        AddWildFlowers(mesh);
        for (int row = 0; row < rowDepths.Length - 1; row++)
            for (int column = 0; column < Columns; column++) AddField(mesh, row, column);
    });

    public static float GetHeight(float x, float z)
    {
        float back = MathF.Max(z - MeadowDepth, 0);
        float angle = x * MathF.Tau / PatternLength;
        float rise = back * back / (back + 9);
        float broadWaves = .075f * MathF.Sin(2 * angle + back * .13f);
        float fineWaves = .05f * MathF.Sin(3 * angle + 1.3f - back * .09f);
        return rise * (.085f + broadWaves + fineWaves);
    }

    // Adds wavy stripes of grass, which make the speed of the helicopter visible.
    static void AddGrassStripes(MeshBuilder mesh)
    {
        const int StripeCount = 24;
        for (int i = 0; i < StripeCount; i++)
        {
            float from = i / (float)StripeCount - .5f;
            mesh.Paint = (i % 2 == 0 ? grass : grass.Mix(Palette.Leaf, .2f)).WithGloss(.1f);
            AddSurface(mesh, (u, v) =>
            {
                float z = float.Lerp(-16, MeadowDepth, v);
                return new((from + u / StripeCount) * PatternLength + .9f * MathF.Sin(z * .4f), z);
            }, width: 1, depth: 14);
        }
    }

    // Adds groups of wild flowers at the edge of the fields.
    static void AddWildFlowers(MeshBuilder mesh)
    {
        const int GroupCount = 34;
        Colour[] petals = [Palette.Poppy, Palette.Milk, Palette.Ocean, Palette.Milk];
        for (int group = 0; group < GroupCount; group++)
        {
            var position = GetGroupPosition(group);
            bool isInFrontOfHangar = position is { X: > -7 and < -3, Z: > 4.4f };
            if (!isInFrontOfHangar) AddFlowerGroup(mesh, position, group, petals[group % petals.Length]);
        }
    }

    // Spreads the groups of flowers irregularly, but in the same way each time.
    static Vector3 GetGroupPosition(int group) =>
        new((group * 17.3f % PatternLength) - PatternLength / 2, 0, 3.4f + group * 7.7f % 2.7f);

    static void AddFlowerGroup(MeshBuilder mesh, Vector3 position, int group, Colour petals)
    {
        for (int i = 0; i < 5; i++)
        {
            var offset = Angle.Direction(i * 72 + group * 31) * (.16f + .05f * (i % 3));
            float height = .3f + .1f * ((i + group) % 3);
            Vector3 root = position + new Vector3(offset.X, -.02f, offset.Y);
            Vector3 top = position + new Vector3(offset.X * 1.6f, height, offset.Y * 1.6f);
            AddFlower(mesh, root, top, petals);
        }
    }

    static void AddFlower(MeshBuilder mesh, Vector3 root, Vector3 top, Colour petals)
    {
        mesh.Paint = Palette.Leaf.WithGloss(.2f);
        mesh.AddTube(radius: .025f, segments: 4, root, top);
        mesh.Paint = petals.WithGloss(.3f);
        mesh.AddSphere(top, new Vector3(.1f, .07f, .1f), detail: 3);
        mesh.Paint = Palette.Honey.WithGloss(.3f);
        mesh.AddSphere(top + new Vector3(0, .04f, -.05f), new Vector3(.04f, .04f, .04f), detail: 2);
    }

    // Adds the rows of crops in a field, which look like stripes from a distance.
    static void AddField(MeshBuilder mesh, int row, int column)
    {
        const int StripeCount = 6;
        var crop = ChooseCrop(row, column);
        bool stripesRunAway = (row + column) % 2 == 0;
        for (int i = 0; i < StripeCount; i++)
        {
            float from = i / (float)StripeCount;
            float to = (i + 1f) / StripeCount;
            mesh.Paint = (i % 2 == 0 ? crop : crop.Mix(Palette.Leaf, .16f)).WithGloss(.05f);
            if (stripesRunAway) AddSurface(mesh, (u, v) => GetPointInField(row, column, float.Lerp(from, to, u), v), width: 1, depth: 4);
            else AddSurface(mesh, (u, v) => GetPointInField(row, column, u, float.Lerp(from, to, v)), width: 4, depth: 1);
        }
        mesh.Paint = Palette.Leaf.Mix(Palette.Pine, .35f).WithGloss(.05f);
        AddHedge(mesh, t => GetPointInField(row, column, t, 0));
        AddHedge(mesh, t => GetPointInField(row, column, 0, t));
    }

    // Returns the colour of a field. The formula gives neighbouring fields different colours.
    static Colour ChooseCrop(int row, int column) => crops[(column * 5 + row * 3 + row * row) % crops.Length];

    static void AddHedge(MeshBuilder mesh, Func<float, Vector2> getPoint)
    {
        const int Steps = 5;
        Span<Vector3> points = stackalloc Vector3[Steps + 1];
        for (int i = 0; i <= Steps; i++) points[i] = GetGroundPosition(getPoint(i / (float)Steps)).Add(y: .06f);
        mesh.AddTube(.2f + .004f * points[0].Z, segments: 5, points);
    }

    // Returns the point in a field at the given fractions of its width (u) and depth (v).
    static Vector2 GetPointInField(int row, int column, float u, float v)
    {
        Vector2 front = Vector2.Lerp(GetFieldCorner(row, column), GetFieldCorner(row, column + 1), u);
        Vector2 back = Vector2.Lerp(GetFieldCorner(row + 1, column), GetFieldCorner(row + 1, column + 1), u);
        return Vector2.Lerp(front, back, v);
    }

    // Returns a corner of a field, with a constant random offset that makes the fields look irregular.
    static Vector2 GetFieldCorner(int row, int column)
    {
        int wrappedColumn = column % Columns;
        float offsetX = row == 0 ? 0 : 1.1f * MathF.Sin(wrappedColumn * 2.4f + row * 1.7f);
        float offsetZ = row == 0 ? 0 : .6f * MathF.Sin(wrappedColumn * 1.9f + row * 2.9f);
        return new((column / (float)Columns - .5f) * PatternLength + offsetX, rowDepths[row] + offsetZ);
    }

    static void AddSurface(MeshBuilder mesh, Func<float, float, Vector2> getPoint, int width, int depth)
    {
        var points = new uint[width + 1, depth + 1];
        for (int i = 0; i <= width; i++)
            for (int j = 0; j <= depth; j++)
            {
                var position = GetGroundPosition(getPoint(i / (float)width, j / (float)depth));
                points[i, j] = mesh.AddVertex(position, GetNormal(position));
            }
        for (int i = 0; i < width; i++)
            for (int j = 0; j < depth; j++) mesh.AddQuad(points[i, j], points[i + 1, j], points[i + 1, j + 1], points[i, j + 1]);
    }

    static Vector3 GetGroundPosition(Vector2 position) => new(position.X, GetHeight(position.X, position.Y), position.Y);

    static Vector3 GetNormal(Vector3 position)
    {
        const float Step = .2f;
        return Vector3.Normalize(new(GetHeight(position.X - Step, position.Z) - GetHeight(position.X + Step, position.Z), 2 * Step,
            GetHeight(position.X, position.Z - Step) - GetHeight(position.X, position.Z + Step)));
    }
}
