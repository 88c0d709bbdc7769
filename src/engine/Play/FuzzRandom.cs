namespace Toybox;

/// <summary>Extension methods for random decisions and positions in a <see cref="TouchFuzzer"/>.</summary>
static class FuzzRandom
{
    /// <summary>Returns true with a probability of 1 / <paramref name="times"/>.</summary>
    public static bool HappensOnceIn(this Random random, int times) => random.Next(times) == 0;

    /// <summary>Returns a random offset with components from -0.5 to 0.5.</summary>
    public static Vector2 NextOffset(this Random random) => new(random.NextSingle() - .5f, random.NextSingle() - .5f);

    /// <summary>Returns a random position on the screen, in pixels.</summary>
    public static Vector2 NextScreenPosition(this Random random) => new Vector2(random.NextSingle(), random.NextSingle()) * Screen.Size;
}
