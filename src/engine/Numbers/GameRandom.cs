namespace Toybox;

/// <summary>Random number generator for gameplay. It is deterministic for a given seed, and thread-safe.</summary>
public static class GameRandom
{
    const ulong SeedMultiplier = 0xD1342543DE82EF95;

    // Fractional part of the golden ratio, as a 64-bit number.
    const ulong Increment = 0x9E3779B97F4A7C15;

    // A random number has 24 bits, all of which fit into a float. Divided by the highest one, it can be exactly 1;
    // by their count, it cannot.
    const int Highest24BitNumber = 0xFFFFFF;
    const int Count24BitNumbers = 0x1000000;

    static ulong state;

    /// <summary>Sets the seed, which restarts the sequence of random numbers.</summary>
    public static void Seed(int seed) => Interlocked.Exchange(ref state, (ulong)(uint)seed * SeedMultiplier);

    /// <summary>Random number from 0 to 1, inclusive. Each access returns a new one.</summary>
    public static float NextValue => Next24Bits() / (float)Highest24BitNumber;

    /// <summary>Returns a random number between two limits, inclusive.</summary>
    public static float Range(float min, float max)
    {
        float value = NextValue;
        return value == 1 ? max : min + (max - min) * value;
    }

    /// <summary>
    /// Returns a random integer from <paramref name="min"/> up to, but not including, <paramref name="maxExclusive"/>. Returns
    /// <paramref name="min"/> if the range is empty.
    /// </summary>
    public static int Range(int min, int maxExclusive) =>
        min + (int)Math.BigMul(Next(), (ulong)Math.Max((long)maxExclusive - min, 0), out _);

    /// <summary>Returns true with the given probability, from 0 (never) to 1 (always).</summary>
    public static bool Happens(float probability) => Next24Bits() / (float)Count24BitNumbers < probability;

    /// <summary>Returns a random element of a list.</summary>
    public static T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];

    /// <summary>Shuffles a list in place. All orders are equally likely.</summary>
    public static void Shuffle<T>(IList<T> list)
    {
        for (int i = list.Count - 1; i > 0; i--)
        {
            int k = Range(0, i + 1);
            (list[i], list[k]) = (list[k], list[i]);
        }
    }

    /// <summary>Returns a random point inside the unit circle, uniformly distributed.</summary>
    public static Vector2 PointInCircle() => Angle.Direction(Range(0, 360f)) * MathF.Sqrt(NextValue);

    /// <summary>Returns a random point inside the unit sphere, uniformly distributed.</summary>
    public static Vector3 PointInSphere() => PointOnSphere() * MathF.Cbrt(NextValue);

    /// <summary>Returns a random unit vector, uniformly distributed.</summary>
    public static Vector3 PointOnSphere()
    {
        float y = Range(-1, 1f);
        var horizontal = Angle.Direction(Range(0, 360f)) * MathF.Sqrt(1 - y * y);
        return new(horizontal.X, y, horizontal.Y);
    }

    /// <summary>Returns a random rotation, uniformly distributed.</summary>
    public static Quaternion Rotation()
    {
        // Uniformly distributed rotations are given by two random points on circles whose squared radii add up to 1.
        float squaredRadius = NextValue;
        float radiusA = MathF.Sqrt(1 - squaredRadius);
        float radiusB = MathF.Sqrt(squaredRadius);
        Vector2 a = Angle.Direction(Range(0, 360f)) * radiusA;
        Vector2 b = Angle.Direction(Range(0, 360f)) * radiusB;
        return new(a.X, a.Y, b.X, b.Y);
    }

    static int Next24Bits() => (int)(Next() >> 40);

    // Returns the next 64 random bits. Needs no lock, since a single atomic addition changes the state.
    static ulong Next() => Mix(Interlocked.Add(ref state, Increment));

    // Output function of the SplitMix64 generator.
    static ulong Mix(ulong value)
    {
        value = (value ^ value >> 30) * 0xBF58476D1CE4E5B9;
        value = (value ^ value >> 27) * 0x94D049BB133111EB;
        return value ^ value >> 31;
    }
}
