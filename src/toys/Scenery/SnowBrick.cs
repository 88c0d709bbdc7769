namespace Toybox.Toys.Scenery;

/// <summary>Curved snow brick in the round wall of an igloo.</summary>
/// <param name="Lower">Lower edge of the brick in the wall's profile, as distance from the axis and height.</param>
/// <param name="Upper">Upper edge of the brick in the wall's profile, in the same format.</param>
/// <param name="StartAngle">Angle around the axis where the brick begins, in degrees.</param>
/// <param name="Protrusion">Distance by which the brick sticks out of the wall.</param>
readonly record struct SnowBrick(Vector2 Lower, Vector2 Upper, float StartAngle, float EndAngle, float Protrusion)
{
    /// <summary>
    /// Profile of the brick's rounded front, from its lower to its upper edge. Each point has its progress between the two edges, its
    /// distance from the brick's surface (lift), and the upward tilt of its normal (lean).
    /// </summary>
    static readonly (float Progress, float Lift, float Lean)[] profile =
        [(.02f, -.06f, -1.5f), (.1f, .03f, -.3f), (.9f, .03f, .3f), (.98f, -.06f, 1.5f)];

    public void Draw(MeshBuilder mesh)
    {
        int parts = mesh.GetStepCount(3);
        uint[]? previousColumn = null;
        for (int i = 0; i <= parts; i++)
        {
            var column = AddColumn(mesh, Angle.Direction(StartAngle + (EndAngle - StartAngle) * i / parts));
            if (previousColumn is not null) ConnectColumns(mesh, previousColumn, column);
            previousColumn = column;
        }
    }

    /// <summary>Adds a column of vertices along the brick's profile, in a horizontal direction from the axis of the wall.</summary>
    uint[] AddColumn(MeshBuilder mesh, Vector2 direction)
    {
        var column = new uint[profile.Length];
        for (int i = 0; i < column.Length; i++)
        {
            var (progress, lift, lean) = profile[i];
            var wallPoint = Vector2.Lerp(Lower, Upper, progress);
            var normal = Vector2.Normalize(wallPoint + new Vector2(0, lean));
            var position = Vector2.Normalize(wallPoint) * (Lower.Length() + .03f + Protrusion + lift);
            column[i] = mesh.AddVertex(direction.AtRadius(position.X, position.Y), direction.AtRadius(normal.X, normal.Y));
        }
        return column;
    }

    static void ConnectColumns(MeshBuilder mesh, uint[] left, uint[] right)
    {
        for (int i = 1; i < left.Length; i++) mesh.AddQuad(left[i - 1], left[i], right[i], right[i - 1]);
    }
}
