namespace Toybox.Toys.Playthings;

/// <summary>Model of a football with dark pentagons.</summary>
static class FootballModel
{
    // Corners of an icosahedron. They are the centres of the dark pentagons on a football.
    static readonly Vector3[] corners = [.. CreateIcosahedron().Select(Vector3.Normalize)];

    /// <summary>Creates the model of a football with dark pentagons.</summary>
    public static Model Create(Colour patchColour) =>
        BallModels.Create(Palette.Milk, cellSize: .08f, [new(GetPentagonDistance, patchColour)]);

    // The corners of an icosahedron are the corners of three rectangles in the golden ratio, one in each plane between two axes.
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

    // Returns the signed distance from the nearest pentagon on a football.
    static float GetPentagonDistance(Vector3 position)
    {
        // The angle between neighbouring corners of an icosahedron has a cosine of about .447.
        const float MinNeighbourCosine = .4f;
        const float MaxNeighbourCosine = .5f;

        // Distance from the centre of a pentagon to its edges, on a ball with a radius of 1.
        const float PentagonSize = .27f;
        var direction = Vector3.Normalize(position);
        var centre = corners.MaxBy(corner => Vector3.Dot(corner, direction));
        float edge = -1;
        foreach (var corner in corners)
        {
            float cosine = Vector3.Dot(corner, centre);
            bool isNeighbour = cosine is > MinNeighbourCosine and < MaxNeighbourCosine;
            if (isNeighbour)
                edge = MathF.Max(edge, Vector3.Dot(direction, Vector3.Normalize(corner - centre * cosine)));
        }
        return edge - PentagonSize;
    }
}
