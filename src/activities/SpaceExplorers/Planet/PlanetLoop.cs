namespace Mobbi.SpaceExplorers;

/// <summary>
/// The ground of the planet. It repeats after a while, so whoever goes on in one direction comes round: all that stands on it appears again
/// where the viewer gets to.
/// </summary>
static class PlanetLoop
{
    /// <summary>Once around, in units.</summary>
    public const float Length = 48;

    public static float HeightAt(float x)
    {
        float angle = x / Length * MathF.Tau;
        return .3f * MathF.Sin(2 * angle) + .13f * MathF.Sin(5 * angle + 1.3f) + .05f * MathF.Sin(9 * angle + .4f);
    }

    /// <summary>Degrees by which it rises to the right.</summary>
    public static float SlopeAt(float x) => float.RadiansToDegrees(MathF.Atan(HeightAt(x + .6f) - HeightAt(x - .6f)) / 1.2f);

    /// <summary>Level where one walks, and rolling behind.</summary>
    public static float HeightAt(float x, float z)
    {
        float angle = x / Length * MathF.Tau;
        float back = MathF.Max(z - 1.6f, 0);
        float front = MathF.Min(z + 2.2f, 0);
        float rolling = .05f + .03f * MathF.Sin(7 * angle + .5f * z) + .05f * MathF.Sin(4 * angle - .3f * z);
        return HeightAt(x) + back * rolling - .06f * front * front;
    }

    public static Vector3 On(float x, float z = 0) => new(x, HeightAt(x, z), z);

    /// <summary>The same place, a few times around the planet further on or back, where it is nearest to another.</summary>
    public static float NearestRepeat(float x, float to) => x + MathF.Round((to - x) / Length) * Length;
}
