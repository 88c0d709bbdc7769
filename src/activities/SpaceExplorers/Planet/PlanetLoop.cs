namespace Mobbi.SpaceExplorers;

/// <summary>
/// Height profile of the planet's ground. Repeats every <see cref="Length"/> units, so that the player can travel all the way around the
/// planet.
/// </summary>
static class PlanetLoop
{
    /// <summary>Circumference of the planet, in units.</summary>
    public const float Length = 48;

    static readonly Wave hills = new(Amplitude: .3f, Count: 2, Phase: 0);
    static readonly Wave mounds = new(Amplitude: .13f, Count: 5, Phase: 1.3f);
    static readonly Wave bumps = new(Amplitude: .05f, Count: 9, Phase: .4f);

    /// <summary>Sine wave in the height profile, with a whole number of cycles around the planet.</summary>
    /// <param name="Amplitude">Maximum height, in units.</param>
    /// <param name="Phase">Phase at x = 0, in radians.</param>
    readonly record struct Wave(float Amplitude, int Count, float Phase)
    {
        /// <summary>Returns the height of the wave, in units.</summary>
        /// <param name="angle">Angle around the planet, in radians.</param>
        public float GetHeight(float angle) => Amplitude * MathF.Sin(Count * angle + Phase);
    }

    /// <summary>Returns the height of the ground along the explorers' path (z = 0), in units.</summary>
    public static float GetHeight(float x)
    {
        float angle = GetAngle(x);
        return hills.GetHeight(angle) + mounds.GetHeight(angle) + bumps.GetHeight(angle);
    }

    static float GetAngle(float x) => x / Length * MathF.Tau;

    /// <summary>Returns the height of the ground at any depth, in units. Level near the explorers, and hilly in the background.</summary>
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

    /// <summary>Returns the slope of the ground, in degrees. Positive if it rises to the right.</summary>
    public static float GetSlope(float x) => float.RadiansToDegrees(MathF.Atan(GetHeight(x + .6f) - GetHeight(x - .6f)) / 1.2f);

    /// <summary>Returns the world-space point on the ground at the given x and z coordinates.</summary>
    public static Vector3 GetPointOnGround(float x, float z = 0) => new(x, GetHeight(x, z), z);

    /// <summary>Wraps an x coordinate around the planet to its equivalent closest to a target.</summary>
    /// <param name="x">World-space x coordinate to wrap.</param>
    public static float GetNearestRepeat(float x, float targetX) => x + MathF.Round((targetX - x) / Length) * Length;
}
