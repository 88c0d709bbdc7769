namespace Toybox;

/// <summary>
/// What lies between two values. <c>Between</c> stays within the ends, <c>Beyond</c> goes on past them, as the Lerp and Slerp of the
/// platform do.
/// </summary>
public static class Blend
{
    public static float Between(float from, float to, float share) => Beyond(from, to, Within(share));

    public static float Beyond(float from, float to, float share) => from + (to - from) * share;

    public static Vector2 Between(Vector2 from, Vector2 to, float share) => Beyond(from, to, Within(share));

    public static Vector2 Beyond(Vector2 from, Vector2 to, float share) => from + (to - from) * share;

    public static Vector3 Between(Vector3 from, Vector3 to, float share) => Beyond(from, to, Within(share));

    public static Vector3 Beyond(Vector3 from, Vector3 to, float share) => from + (to - from) * share;

    /// <summary>The shortest way round, at an even pace.</summary>
    public static Quaternion Between(Quaternion from, Quaternion to, float share) => Beyond(from, to, Within(share));

    public static Quaternion Beyond(Quaternion from, Quaternion to, float share) => Quaternion.Normalize(Quaternion.Slerp(from, to, share));

    /// <summary>There is no colour beyond black and white, so it always stays within the ends.</summary>
    public static Colour Between(Colour from, Colour to, float share) => from.Mix(to, Within(share));

    /// <summary>Degrees, the shortest way round.</summary>
    public static float BetweenAngles(float from, float to, float share) => from + Angle.Difference(from, to) * Within(share);

    /// <summary>Swings from one way to another around the origin, and changes its length evenly.</summary>
    public static Vector3 Arc(Vector3 from, Vector3 to, float share) => ArcBeyond(from, to, Within(share));

    public static Vector3 ArcBeyond(Vector3 from, Vector3 to, float share)
    {
        Vector3 start = from.Unit(), end = to.Unit();
        if (start == Vector3.Zero || end == Vector3.Zero) return Beyond(from, to, share);
        var axis = Vector3.Cross(start, end);
        // Opposite ways have no plane of their own: any will do.
        if (axis.Length() < Numbers.Tiny) axis = Vector3.Cross(start, MathF.Abs(start.Y) < .9f ? Vector3.UnitY : Vector3.UnitX);
        float turn = MathF.Acos(Math.Clamp(Vector3.Dot(start, end), -1, 1));
        return Vector3.Transform(start, Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), turn * share))
            * Beyond(from.Length(), to.Length(), share);
    }

    static float Within(float share) => Math.Clamp(share, 0, 1);
}
