namespace Toybox;

/// <summary>Sample points around a touch that are hit-tested to find touchable objects nearby. They form a triangular grid.</summary>
static class TouchSamples
{
    /// <summary>Number of grid rows from the centre of the search area to its edge.</summary>
    public const int Rings = 6;

    // Row height of a triangular grid with a spacing of 1.
    const float RowHeight = .866f;

    /// <summary>Offsets of the sample points within the unit circle, from the centre outwards. The centre itself is excluded.</summary>
    public static Vector2[] Offsets { get; } = Create();

    static Vector2[] Create()
    {
        var points = new List<Vector2>();
        for (int row = -Rings; row <= Rings; row++)
            for (int column = -Rings; column <= Rings; column++)
            {
                float shift = row % 2 == 0 ? 0 : .5f;
                var point = new Vector2(column + shift, row * RowHeight) / Rings;
                if (point.Length() is > 0 and <= 1) points.Add(point);
            }
        return [.. points.OrderBy(static point => point.LengthSquared())];
    }
}
