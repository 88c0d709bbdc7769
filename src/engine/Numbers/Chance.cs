namespace Toybox;

/// <summary>
/// The one source of chance in play. A world that starts with the same seed draws the same numbers. It may be asked from any thread.
/// </summary>
public static class Chance
{
    static ulong state;

    /// <summary>Begins the numbers of a seed anew.</summary>
    public static void Seed(int seed) => Interlocked.Exchange(ref state, (ulong)(uint)seed * 0xD1342543DE82EF95);

    /// <summary>From 0 to 1, with both ends.</summary>
    public static float Value => (Next() >> 40) / (float)0xFFFFFF;

    /// <summary>With both ends.</summary>
    public static float Between(float low, float high) => Value is var share && share == 1 ? high : low + (high - low) * share;

    /// <summary>Without the top, so that it suits the length of a list. An empty range gives its low end.</summary>
    public static int Between(int low, int top) => low + (int)Math.BigMul(Next(), (ulong)Math.Max((long)top - low, 0), out _);

    /// <summary>True so often: never for 0, always for 1.</summary>
    public static bool Happens(float share) => (Next() >> 40) / (float)0x1000000 < share;

    public static T Pick<T>(IReadOnlyList<T> from) => from[Between(0, from.Count)];

    /// <summary>Puts a list in any order; all orders are equally likely.</summary>
    public static void Shuffle<T>(IList<T> list)
    {
        for (int i = list.Count - 1; i > 0; i--)
        {
            int other = Between(0, i + 1);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    /// <summary>Anywhere within 1 of the middle, evenly spread.</summary>
    public static Vector2 InCircle() => Angle.Direction(Between(0, 360f)) * MathF.Sqrt(Value);

    /// <inheritdoc cref="InCircle"/>
    public static Vector3 InSphere() => OnSphere() * MathF.Cbrt(Value);

    /// <summary>Any way, with length 1.</summary>
    public static Vector3 OnSphere()
    {
        float y = Between(-1, 1f);
        var around = Angle.Direction(Between(0, 360f)) * MathF.Sqrt(1 - y * y);
        return new(around.X, y, around.Y);
    }

    /// <summary>Any rotation.</summary>
    public static Quaternion Rotation()
    {
        // Two points in a circle make an even spread over all rotations.
        float share = Value, near = MathF.Sqrt(1 - share), far = MathF.Sqrt(share);
        Vector2 one = Angle.Direction(Between(0, 360f)) * near, two = Angle.Direction(Between(0, 360f)) * far;
        return new(one.X, one.Y, two.X, two.Y);
    }

    // Every step adds an odd number and then mixes the bits well, so that threads need no lock.
    static ulong Next()
    {
        ulong value = Interlocked.Add(ref state, 0x9E3779B97F4A7C15);
        value = (value ^ value >> 30) * 0xBF58476D1CE4E5B9;
        value = (value ^ value >> 27) * 0x94D049BB133111EB;
        return value ^ value >> 31;
    }
}
