namespace Mobbi.FireRescue;

/// <summary>
/// Landscape mesh below the helicopter: golden and green fields that rise towards distant hills, in world units. Tiles seamlessly from left
/// to right.
/// </summary>
static class Land
{
    /// <summary>Width of the landscape's repeating pattern, in world units.</summary>
    public const float PatternLength = 57;

    /// <summary>Z position where the level meadow ends and the fields begin.</summary>
    public const float MeadowDepth = 6.5f;

    static readonly Colour grass = new(0x8CC850);

    public static readonly Model Model = BackdropParts.CreateModel(static mesh =>
    {
        AddGrassStripes(mesh);
        WildFlowers.Draw(mesh);
        for (int row = 0; row < Field.RowCount; row++)
            for (int column = 0; column < Field.ColumnCount; column++) new Field(row, column).Draw(mesh);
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

    /// <summary>Adds a section of ground to the mesh, as a grid of cells.</summary>
    /// <param name="getPoint">Returns the x and z coordinates of a ground point from its normalised position (0 to 1) across the width and
    /// depth of the section.</param>
    /// <param name="width">Number of cells from left to right.</param>
    /// <param name="depth">Number of cells from front to back.</param>
    public static void AddSurface(MeshBuilder mesh, Func<float, float, Vector2> getPoint, int width, int depth)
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

    public static Vector3 GetGroundPosition(Vector2 position) => new(position.X, GetHeight(position.X, position.Y), position.Y);

    static Vector3 GetNormal(Vector3 position)
    {
        const float Step = .2f;
        return Vector3.Normalize(new(GetHeight(position.X - Step, position.Z) - GetHeight(position.X + Step, position.Z), 2 * Step,
            GetHeight(position.X, position.Z - Step) - GetHeight(position.X, position.Z + Step)));
    }
}
