namespace Toybox.Toys.Scenery;

/// <summary>
/// What patterns are drawn with. They lie flat and look up; what is on top comes first, so that no pixel is painted twice.
/// </summary>
static class PatternShapes
{
    /// <summary>How far a motif lies above its ground.</summary>
    public const float MotifHeight = .012f;

    const float Side = Pattern.RepeatLength;

    /// <summary>A share from 0 to 1 for one of so many cells across, which is the same again in the next repeat.</summary>
    public static float Hash(int column, int row, int across, int salt = 0)
    {
        uint mixed = (uint)((column + across) % across * 7919 + (row + across) % across * 104729 + salt * 1299709 + 17);
        mixed = (mixed ^ mixed >> 7) * 0x9E3779B1;
        mixed = (mixed ^ mixed >> 15) * 0x85EBCA6B;
        return (mixed >> 8) / (float)(1 << 24);
    }

    /// <summary>Goes through a grid and the cells around it, with a spot somewhere in each and a share from 0 to 1.</summary>
    public static void Scatter(int across, int salt, Action<Vector2, float> draw)
    {
        for (int column = -1; column <= across; column++)
            for (int row = -1; row <= across; row++)
                draw(new Vector2(column + Hash(column, row, across, salt), row + Hash(column, row, across, salt + 1)) * Side / across,
                    Hash(column, row, across, salt + 2));
    }

    public static void FlatRectangle(this MeshBuilder mesh, float x, float z, float width, float depth, float y = 0)
    {
        uint Corner(float right, float ahead) => mesh.Add(new(x + right, y, z + ahead), Vector3.UnitY);
        mesh.AddQuad(Corner(0, 0), Corner(width, 0), Corner(width, depth), Corner(0, depth));
    }

    /// <summary>A flat shape whose whole rim can be seen from its middle.</summary>
    public static void Motif(this MeshBuilder mesh, Vector2 center, IEnumerable<Vector2> rim, float y = MotifHeight)
    {
        uint centre = mesh.Add(new(center.X, y, center.Y), Vector3.UnitY);
        uint[] ring = [.. rim.Select(direction => mesh.Add(new(center.X + direction.X, y, center.Y + direction.Y), Vector3.UnitY))];
        for (int i = 0; i < ring.Length; i++) mesh.AddTriangle(centre, ring[i], ring[(i + 1) % ring.Length]);
    }

    /// <summary>A thin pointed stroke.</summary>
    public static void Blade(this MeshBuilder mesh, Vector2 centre, float degrees, float length, float width)
    {
        Vector2 along = Angle.Direction(degrees) * length / 2;
        Vector2 across = Angle.Direction(degrees + 90) * width / 2;
        uint Corner(Vector2 direction) => mesh.Add(new(centre.X + direction.X, MotifHeight, centre.Y + direction.Y), Vector3.UnitY);
        mesh.AddQuad(Corner(along), Corner(across), Corner(-along), Corner(-across));
    }

    /// <summary>A ground that is flat to the feet, but takes the light as if it had these heights.</summary>
    /// <param name="height">For x and z in full turns of one repeat.</param>
    public static void Relief(this MeshBuilder mesh, int columns, int rows, Func<float, float, float> height)
    {
        const float Step = .01f;
        const float Turns = MathF.Tau / Side;
        var corners = new uint[columns + 1, rows + 1];
        for (int column = 0; column <= columns; column++)
            for (int row = 0; row <= rows; row++)
            {
                float x = Side * column / columns;
                float z = Side * row / rows;
                float here = height(x * Turns, z * Turns);
                corners[column, row] = mesh.Add(new(x, 0, z),
                    new(here - height((x + Step) * Turns, z * Turns), Step, here - height(x * Turns, (z + Step) * Turns)));
                if (column > 0 && row > 0)
                    mesh.AddQuad(corners[column - 1, row - 1], corners[column, row - 1], corners[column, row], corners[column - 1, row]);
            }
    }
}
