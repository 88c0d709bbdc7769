namespace Mobbi.SpaceExplorers;

/// <summary>
/// Height profile of the planet's ground. It repeats after <see cref="Length"/>, so that the player can travel around the planet and return
/// to the start.
/// </summary>
static class PlanetLoop
{
    /// <summary>Circumference of the planet, in units.</summary>
    public const float Length = 48;

    static readonly Wave hills = new(Amplitude: .3f, Count: 2, Phase: 0);
    static readonly Wave mounds = new(Amplitude: .13f, Count: 5, Phase: 1.3f);
    static readonly Wave bumps = new(Amplitude: .05f, Count: 9, Phase: .4f);

    /// <summary>Sine wave that repeats a whole number of times around the planet.</summary>
    /// <param name="Amplitude">Maximum height, in units.</param>
    /// <param name="Phase">Phase at x = 0, in radians.</param>
    readonly record struct Wave(float Amplitude, int Count, float Phase)
    {
        /// <summary>Returns the height of the wave, in units.</summary>
        /// <param name="angle">Angle around the planet, in radians.</param>
        public float GetHeight(float angle) => Amplitude * MathF.Sin(Count * angle + Phase);
    }

    /// <summary>Returns the height of the planet's ground at z = 0, where the explorers move, in units.</summary>
    public static float GetHeight(float x)
    {
        float angle = GetAngle(x);
        return hills.GetHeight(angle) + mounds.GetHeight(angle) + bumps.GetHeight(angle);
    }

    static float GetAngle(float x) => x / Length * MathF.Tau;

    /// <summary>
    /// Returns the height of the ground at any depth, in units. The ground is level near the explorers and hilly in the background.
    /// </summary>
    public static float GetHeight(float x, float z)
    {
        const float LevelGroundFront = -2.2f;
        const float LevelGroundBack = 1.6f;
        const float FrontCurvature = .06f;
        float angle = GetAngle(x);
        float distanceBehind = MathF.Max(z - LevelGroundBack, 0);
        float distanceInFront = MathF.Min(z - LevelGroundFront, 0);
        float hillSlope = .05f + .03f * MathF.Sin(7 * angle + .5f * z) + .05f * MathF.Sin(4 * angle - .3f * z);
        return GetHeight(x) + distanceBehind * hillSlope - FrontCurvature * distanceInFront * distanceInFront;
    }

    /// <summary>Returns the slope of the planet's ground, in degrees. Positive if the ground rises to the right.</summary>
    public static float GetSlope(float x) => float.RadiansToDegrees(MathF.Atan(GetHeight(x + .6f) - GetHeight(x - .6f)) / 1.2f);

    /// <summary>Returns the point on the planet's ground at the given x and z coordinates, in world space.</summary>
    public static Vector3 GetPointOnGround(float x, float z = 0) => new(x, GetHeight(x, z), z);

    /// <summary>Returns the x coordinate that is equivalent to a position on the looping ground and closest to a target.</summary>
    /// <param name="x">X coordinate of the position, in world space.</param>
    public static float GetNearestRepeat(float x, float targetX) => x + MathF.Round((targetX - x) / Length) * Length;
}
