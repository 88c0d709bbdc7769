namespace Mobbi.SpaceExplorers;

/// <summary>
/// Height profile of the planet's ground. It repeats after <see cref="Length"/>, so that the player can travel around the planet and return
/// to the start.
/// </summary>
static class PlanetLoop
{
    /// <summary>Circumference of the planet, in units.</summary>
    public const float Length = 48;

    /// <summary>Returns the height of the planet's ground at z = 0, where the explorers move, in units.</summary>
    public static float GetHeight(float x)
    {
        float angle = x / Length * MathF.Tau;
        return .3f * MathF.Sin(2 * angle) + .13f * MathF.Sin(5 * angle + 1.3f) + .05f * MathF.Sin(9 * angle + .4f);
    }

    /// <summary>
    /// Returns the height of the ground at any depth, in units. The ground is level near the explorers and hilly in the background.
    /// </summary>
    public static float GetHeight(float x, float z)
    {
        float angle = x / Length * MathF.Tau;
        float distanceBehind = MathF.Max(z - 1.6f, 0);
        float distanceInFront = MathF.Min(z + 2.2f, 0);
        float hillSlope = .05f + .03f * MathF.Sin(7 * angle + .5f * z) + .05f * MathF.Sin(4 * angle - .3f * z);
        return GetHeight(x) + distanceBehind * hillSlope - .06f * distanceInFront * distanceInFront;
    }

    /// <summary>Returns the slope of the planet's ground, in degrees. Positive if the ground rises to the right.</summary>
    public static float GetSlope(float x) => float.RadiansToDegrees(MathF.Atan(GetHeight(x + .6f) - GetHeight(x - .6f)) / 1.2f);

    /// <summary>Returns the point on the planet's ground at the given x and z coordinates, in world space.</summary>
    public static Vector3 GetPointOnGround(float x, float z = 0) => new(x, GetHeight(x, z), z);

    /// <summary>Returns the x coordinate that is equivalent to a position on the looping ground and closest to a target.</summary>
    /// <param name="x">X coordinate of the position, in world space.</param>
    public static float GetNearestRepeat(float x, float targetX) => x + MathF.Round((targetX - x) / Length) * Length;
}
