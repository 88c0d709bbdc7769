namespace Mobbi.Treehouse;

/// <summary>
/// Geometry of the half-pipe's cross-section, in world units: a flat bottom between two quarter-circle walls, with a deck on each side.
/// Shared by the model, the paths and the skaters.
/// </summary>
static class HalfPipe
{
    /// <summary>Half the width of the half-pipe's flat bottom, in units.</summary>
    public const float FlatHalfWidth = .95f;

    /// <summary>Radius of the half-pipe's curved walls, in units.</summary>
    public const float Radius = 1.95f;

    /// <summary>Height of the half-pipe's flat bottom above the ground, in units.</summary>
    public const float BottomHeight = .3f;

    /// <summary>Distance from the centre of the half-pipe to its lip, where the wall meets the deck, in units.</summary>
    public const float LipX = FlatHalfWidth + Radius;

    /// <summary>Height of the half-pipe's decks above the ground, in units.</summary>
    public const float DeckHeight = BottomHeight + Radius;

    /// <summary>Z coordinate of the half-pipe's front edge.</summary>
    public const float FrontZ = -1.3f;

    /// <summary>Z coordinate of the half-pipe's back edge.</summary>
    public const float BackZ = 2.6f;

    /// <summary>Number of lanes in the half-pipe, one per skater. They lie side by side along the z axis.</summary>
    public const int LaneCount = 6;

    /// <summary>Height of a skater's feet above the surface of the half-pipe, in units.</summary>
    public const float SkateboardHeight = .29f;

    /// <summary>Height of a skater's feet above the ground when standing on a deck, in units.</summary>
    public const float DeckFeetHeight = DeckHeight + SkateboardHeight;

    /// <summary>Length of the half-pipe's surface from the centre to a lip, in units.</summary>
    const float HalfLength = FlatHalfWidth + Radius * MathF.PI / 2;

    /// <summary>Radius of the arc that a skater's feet follow on the curved walls, in units.</summary>
    const float RideRadius = Radius - SkateboardHeight;

    public static float GetLaneZ(int lane)
    {
        const float FirstLaneOffset = .45f;
        const float LaneSpacing = .6f;
        return FrontZ + FirstLaneOffset + LaneSpacing * lane;
    }

    /// <summary>Returns the height of a skater's feet above the ground at an x coordinate, in units.</summary>
    public static float GetFeetHeight(float x) => GetHeight(x) + SkateboardHeight;

    // Returns the height of the half-pipe's surface at an x coordinate, in units.
    static float GetHeight(float x)
    {
        float offsetFromBend = Math.Clamp(MathF.Abs(x) - FlatHalfWidth, 0, Radius);
        return MathF.Abs(x) >= LipX ? DeckHeight : DeckHeight - MathF.Sqrt(Radius * Radius - offsetFromBend * offsetFromBend);
    }

    /// <summary>
    /// Returns the position along the half-pipe's curve at an x coordinate, from -1 at the left lip to 1 at the right lip.
    /// </summary>
    public static float GetProgressAt(float x)
    {
        float offsetX = MathF.Min(MathF.Abs(x), LipX - SkateboardHeight);
        float sine = MathF.Max(offsetX - FlatHalfWidth, 0) / RideRadius;
        return MathF.Sign(x) * (MathF.Min(offsetX, FlatHalfWidth) + Radius * MathF.Asin(sine)) / HalfLength;
    }

    /// <summary>Returns the position of a skater's feet in the half-pipe, and the skater's lean in degrees.</summary>
    /// <param name="progress">Position along the curve, from -1 at the left lip to 1 at the right lip. 0 is the centre.</param>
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
    /// Returns the Bézier control points for a ride from one wall to the other, which slows down at both ends like a pendulum.
    /// </summary>
    /// <param name="startSide">Side where the ride starts: -1 for left, 1 for right.</param>
    /// <param name="reach">Fraction of the half-pipe's curve that the ride covers, from 0 to 1.</param>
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
