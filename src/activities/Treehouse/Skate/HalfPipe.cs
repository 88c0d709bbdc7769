namespace Mobbi.Treehouse;

/// <summary>
/// Cross section of the half-pipe, in world units: a flat bottom between two quarter circles, with a deck on each side. The model, the
/// paths and the skaters all use it.
/// </summary>
static class HalfPipe
{
    /// <summary>Half the width of the half-pipe's flat bottom, in units.</summary>
    public const float FlatHalfWidth = .95f;

    /// <summary>Radius of the half-pipe's quarter circles, in units.</summary>
    public const float Radius = 1.95f;

    /// <summary>Height of the half-pipe's flat bottom above the ground, in units.</summary>
    public const float BottomHeight = .3f;

    /// <summary>Distance from the centre of the half-pipe to the lip at the edge of each deck, in units.</summary>
    public const float LipX = FlatHalfWidth + Radius;

    /// <summary>Height of the decks on both sides of the half-pipe, in units.</summary>
    public const float DeckHeight = BottomHeight + Radius;

    /// <summary>Z coordinate of the half-pipe's front edge.</summary>
    public const float FrontZ = -1.3f;

    /// <summary>Z coordinate of the half-pipe's back edge.</summary>
    public const float BackZ = 2.6f;

    /// <summary>Number of lanes in the half-pipe, which are side by side in the z direction. Each skater has a lane.</summary>
    public const int LaneCount = 6;

    /// <summary>Distance from the surface of the half-pipe to the feet of a skater on a skateboard, in units.</summary>
    public const float SkateboardHeight = .29f;

    /// <summary>Height of the feet of a skater on a deck, in units.</summary>
    public const float DeckFeetHeight = DeckHeight + SkateboardHeight;

    /// <summary>Length of the half-pipe's curve from the centre to the edge of a deck, in units.</summary>
    const float HalfLength = FlatHalfWidth + Radius * MathF.PI / 2;

    /// <summary>Radius of the quarter circles on which the feet of a skater move, in units.</summary>
    const float RideRadius = Radius - SkateboardHeight;

    public static float GetLaneZ(int lane)
    {
        const float FirstLaneOffset = .45f;
        const float LaneSpacing = .6f;
        return FrontZ + FirstLaneOffset + LaneSpacing * lane;
    }

    /// <summary>Returns the height of a skater's feet at an x coordinate, in units.</summary>
    public static float GetFeetHeight(float x) => GetHeight(x) + SkateboardHeight;

    // Returns the height of the half-pipe's surface at an x coordinate, in units.
    static float GetHeight(float x)
    {
        float offsetFromBend = Math.Clamp(MathF.Abs(x) - FlatHalfWidth, 0, Radius);
        return MathF.Abs(x) >= LipX ? DeckHeight : DeckHeight - MathF.Sqrt(Radius * Radius - offsetFromBend * offsetFromBend);
    }

    /// <summary>
    /// Returns the progress along the half-pipe's curve at an x coordinate, from -1 at the left edge to 1 at the right edge.
    /// </summary>
    public static float GetProgressAt(float x)
    {
        float offsetX = MathF.Min(MathF.Abs(x), LipX - SkateboardHeight);
        float sine = MathF.Max(offsetX - FlatHalfWidth, 0) / RideRadius;
        return MathF.Sign(x) * (MathF.Min(offsetX, FlatHalfWidth) + Radius * MathF.Asin(sine)) / HalfLength;
    }

    /// <summary>Returns the position and the rotation in degrees of a skater on the half-pipe.</summary>
    /// <param name="progress">From -1 at the left edge to 1 at the right edge. 0 is the centre.</param>
    public static (Vector2 Feet, float Lean) GetPose(float progress)
    {
        float arcLength = MathF.Abs(progress) * HalfLength;
        float side = MathF.Sign(progress);
        if (arcLength <= FlatHalfWidth) return (new(side * arcLength, BottomHeight + SkateboardHeight), 0);
        float angle = (arcLength - FlatHalfWidth) / Radius;
        var (sin, cos) = MathF.SinCos(angle);
        Vector2 feet = new(side * (FlatHalfWidth + RideRadius * sin), DeckHeight - RideRadius * cos);
        return (feet, side * float.RadiansToDegrees(angle));
    }

    /// <summary>
    /// Returns the Bézier control points of a ride from one wall to the other. Like a pendulum, the ride is slow at both ends.
    /// </summary>
    /// <param name="startSide">Side on which the ride begins: -1 for the left, 1 for the right.</param>
    /// <param name="reach">Fraction of the curve that the ride covers.</param>
    public static Vector3[] CreatePath(float startSide, float reach)
    {
        const int Steps = 12;
        const float Epsilon = .01f;
        var points = new Vector3[3 * Steps + 1];
        for (int i = 0; i <= Steps; i++)
        {
            var handle = (PointAt(i + Epsilon) - PointAt(i - Epsilon)) / (6 * Epsilon);
            points[3 * i] = PointAt(i);
            if (i > 0) points[3 * i - 1] = points[3 * i] - handle;
            if (i < Steps) points[3 * i + 1] = points[3 * i] + handle;
        }
        return points;

        Vector3 PointAt(float step) => new(GetPose(startSide * reach * MathF.Cos(MathF.PI * step / Steps)).Feet, 0);
    }
}
