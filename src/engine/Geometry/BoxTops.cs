namespace Toybox;

/// <summary>Extension method that adds only the tops of boxes to a mesh, for tiles whose sides are never visible.</summary>
public static class BoxTops
{
    /// <summary>
    /// Adds only the top of a box with rounded edges, for adjacent tiles. The top face is centred at the builder's position.
    /// </summary>
    /// <param name="edgeRadius">Radius of the rounded edges.</param>
    public static void AddBoxTop(this MeshBuilder mesh, float width, float depth, float edgeRadius)
    {
        int steps = mesh.GetStepCount(2);
        uint[]? previousRing = null;
        for (int step = 0; step <= steps; step++)
        {
            uint[] ring = AddRing(mesh, width, depth, edgeRadius, Angle.Direction(90 - 90f * step / steps));
            if (previousRing is null) mesh.AddQuad(ring[0], ring[1], ring[2], ring[3]);
            else mesh.ConnectRows(previousRing, ring, isClosed: true);
            previousRing = ring;
        }
    }

    /// <summary>Adds a ring of four vertices around a box top, at one height of its rounded edge.</summary>
    /// <param name="direction">Direction from the centre of the edge's curvature to the ring. (0, 1) is the top face.</param>
    static uint[] AddRing(MeshBuilder mesh, float width, float depth, float edgeRadius, Vector2 direction)
    {
        float x = width / 2 - edgeRadius + edgeRadius * direction.X;
        float y = edgeRadius * (direction.Y - 1);
        float z = depth / 2 - edgeRadius + edgeRadius * direction.X;
        float tilt = MathF.Max(direction.X, Boxes.NormalTilt);
        return [AddVertex(-1, -1), AddVertex(1, -1), AddVertex(1, 1), AddVertex(-1, 1)];

        uint AddVertex(int signX, int signZ) =>
            mesh.AddVertex(new(signX * x, y, signZ * z), new(signX * tilt, direction.Y, signZ * tilt));
    }
}
