namespace Mobbi.CreativeBuilding.Models;

/// <summary>One coloured piece of a <see cref="CutoutModel"/>.</summary>
/// <param name="FrontZ">The z of its face, in units of the world, as <paramref name="Back"/> is that of its other side.</param>
/// <param name="Rounding">How far its rounded edge swells beyond its form.</param>
sealed record CutoutPiece(FlatShape Shape, Colour Colour, float FrontZ, float Back, float Rounding)
{
    /// <summary>The piece with which it stays whole, which may be itself. Without one it is sawn wherever two bricks meet.</summary>
    public FlatShape? UncutShape { get; init; }

    /// <summary>It is as deep as a brick, and may carry pegs.</summary>
    public bool IsBody { get; init; }

    public bool IsBall { get; init; }

    /// <summary>It shines in its own colour, whatever the light.</summary>
    public bool IsUnlit { get; init; }

    /// <param name="origin">The point of the drawing at which the builder stands.</param>
    public void Draw(MeshBuilder mesh, Vector2 origin)
    {
        mesh.In(IsUnlit ? Colour.Unlit() : Colour);
        if (IsBall)
        {
            Vector3 centre = new((Shape.Middle - origin) * CutoutModel.Unit, Back);
            Vector3 radii = new((Shape.High - Shape.Middle) * CutoutModel.Unit, Back - FrontZ);
            mesh.AddSphere(centre, radii, radii.X > .3f ? 7 : 4);
            return;
        }
        Vector2[][] rings = [.. Shape.Rings.Select(ring => ring.Select(corner => (corner - origin) * CutoutModel.Unit).ToArray())];
        var triangles = Triangulator.Triangulate(rings);
        foreach (var (z, side) in new[] { (FrontZ, -1), (Back, 1) })
        {
            uint[] face = [.. rings.SelectMany(static ring => ring).Select(corner => mesh.Add(new(corner, z), new(0, 0, side)))];
            for (int i = 0; i < triangles.Count; i += 3) mesh.AddTriangle(face[triangles[i]], face[triangles[i + 1]],
                face[triangles[i + 2]]);
        }
        foreach (var ring in rings) DrawEdge(mesh, ring);
    }

    // Each corner with the way out of the form; a sharp one several times, so that the edge goes round it.
    static IEnumerable<(Vector2 At, Vector2 Out)> OutwardNormals(Vector2[] ring)
    {
        const float Sharp = 32;
        for (int i = 0; i < ring.Length; i++)
        {
            Vector2 previous = ring[i] - ring[(i + ring.Length - 1) % ring.Length];
            Vector2 after = ring[(i + 1) % ring.Length] - ring[i];
            float from = Heading(previous) - 90;
            float angle = Angle.Difference(from, Heading(after) - 90);
            int steps = (int)(MathF.Abs(angle) / Sharp);
            if (steps == 0) yield return (ring[i], Angle.Direction(from + angle * Share(previous, after)));
            else
                foreach (var direction in Angle.DirectionsBetween(from, from + angle, angle > 0 ? steps : 1)) yield return (ring[i],
                direction);
        }

        static float Heading(Vector2 direction) => float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));

        // A long straight side keeps its own direction.
        static float Share(Vector2 previous, Vector2 after) => after.Length() / (previous.Length() + after.Length());
    }

    // It swells outwards: an edge that was bevelled inwards would tear the face of a thin piece.
    void DrawEdge(MeshBuilder mesh, Vector2[] ring)
    {
        var rim = OutwardNormals(ring).ToArray();
        int steps = IsBody ? mesh.Steps(2) : 1;
        uint[]? last = null;
        foreach (var (direction, i) in Angle.DirectionsBetween(-90, 0,
            steps).Concat(Angle.DirectionsBetween(0, 90, 1)).Select(static (direction, i) => (direction, i)))
        {
            float z = (i <= steps ? FrontZ + Rounding : Back - Rounding) + direction.Y * Rounding;
            uint[] row =
                [.. rim.Select(point =>
                mesh.Add(new(point.At + point.Out * direction.X * Rounding, z), new(point.Out * direction.X, direction.Y)))];
            for (int k = 0; last is not null && k < row.Length; k++)
                mesh.AddQuad(last[k], last[(k + 1) % row.Length], row[(k + 1) % row.Length], row[k]);
            last = row;
        }
    }
}
