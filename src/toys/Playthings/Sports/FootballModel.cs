namespace Toybox.Toys.Playthings;

/// <summary>3D model of a football with dark pentagons.</summary>
static class FootballModel
{
    static readonly Pentagon[] pentagons = CreatePentagons();

    /// <summary>Dark pentagon on a football with a radius of 1.</summary>
    /// <param name="Centre">Direction from the centre of the ball to the centre of the pentagon.</param>
    /// <param name="EdgeDirections">Unit vectors from the centre of the pentagon to its five edges.</param>
    readonly record struct Pentagon(Vector3 Centre, Vector3[] EdgeDirections);

    /// <summary>Creates the model of a football with dark pentagons.</summary>
    public static Model Create(Colour patchColour) =>
        BallModels.Create(Palette.Milk, cellSize: .08f, [new(GetPentagonDistance, patchColour)]);

    /// <summary>Returns the signed distance from a point on the football's surface to the edge of the nearest dark pentagon.</summary>
    static float GetPentagonDistance(Vector3 position)
    {
        const float DistanceFromCentreToEdge = .27f;
        var direction = Vector3.Normalize(position);
        var nearest = pentagons.MaxBy(pentagon => Vector3.Dot(pentagon.Centre, direction));
        return nearest.EdgeDirections.Max(edge => Vector3.Dot(direction, edge)) - DistanceFromCentreToEdge;
    }

    /// <summary>Returns the pentagons of a football, centred on the vertices of an icosahedron.</summary>
    static Pentagon[] CreatePentagons()
    {
        Vector3[] centres = [.. CreateIcosahedron().Select(Vector3.Normalize)];
        return [.. centres.Select(centre => new Pentagon(centre, [.. GetEdgeDirections(centre, centres)]))];
    }

    // Returns the directions from the centre of a pentagon to its edges. Each edge faces one of the neighbouring pentagons.
    static IEnumerable<Vector3> GetEdgeDirections(Vector3 centre, Vector3[] centres) =>
        from other in centres
        let cosine = Vector3.Dot(other, centre)
        where IsAngleBetweenNeighbours(cosine)
        select Vector3.Normalize(other - centre * cosine);

    // Returns whether a cosine is that of the angle between neighbouring corners of an icosahedron, which is about .447.
    static bool IsAngleBetweenNeighbours(float cosine) => cosine is > .4f and < .5f;

    // Returns the corners of an icosahedron. They are the corners of three rectangles in the golden ratio, one in each plane between two
    // axes.
    static IEnumerable<Vector3> CreateIcosahedron()
    {
        const float GoldenRatio = 1.618f;
        foreach (float unit in (float[])[1, -1])
            foreach (float golden in (float[])[GoldenRatio, -GoldenRatio])
            {
                yield return new(0, unit, golden);
                yield return new(unit, golden, 0);
                yield return new(golden, 0, unit);
            }
    }
}
