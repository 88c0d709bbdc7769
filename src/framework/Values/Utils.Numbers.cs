namespace Mobbi;

public static partial class Utils
{
    /// <summary>
    /// Floored modulo: the result has the sign of the divisor, so that negative indices wrap around to the end of a list. Returns the value
    /// itself if the divisor is 0.
    /// </summary>
    public static int Mod(int value, int modulo)
    {
        if (modulo == 0) return value;
        // The division of the smallest integer by -1 would overflow.
        int remainder = modulo == -1 ? 0 : value % modulo;
        bool hasWrongSign = remainder != 0 && (remainder < 0) != (modulo < 0);
        return hasWrongSign ? remainder + modulo : remainder;
    }

    /// <summary>Converts polar coordinates to Cartesian coordinates.</summary>
    public static Vector2 Polar(float length, float angleInRadians)
    {
        var (sin, cos) = MathF.SinCos(angleInRadians);
        return new(length * cos, length * sin);
    }

    /// <summary>Inverse linear interpolation: returns the position of a value within a range, clamped to 0 to 1.</summary>
    public static float Normalize(float value, float min, float max)
    {
        if (value < min) value = min;
        else if (value > max) value = max;
        return (value - min) / (max - min);
    }

    /// <summary>Remaps a value linearly from one range to another, without clamping.</summary>
    public static float RemapValue(float oldValue, float oldMin, float oldMax, float newMin, float newMax) =>
        (oldValue - oldMin) * (newMax - newMin) / (oldMax - oldMin) + newMin;

    /// <summary>Evaluates a sine wave at the time <paramref name="t"/>. The period is 2 / <paramref name="frequency"/>.</summary>
    public static float Sin(float t, float frequency = 2, float amplitude = 1) => MathF.Sin(t * MathF.PI * frequency) * amplitude;

    /// <summary>Evaluates a sine wave at the time <paramref name="t"/>. The period is 2 / <paramref name="frequency"/>.</summary>
    public static float Sine(float t, float frequency = 2, float amplitude = 1) => Sin(t, frequency, amplitude);

    /// <summary>Wraps a value into the range from 0 to a length. A negative value can result in the length itself.</summary>
    public static float Loop(float t, float length)
    {
        if (t < 0) return length - Loop(-t, length);
        return MathF.Min(MathF.Max(t.Wrapped(length), 0), length);
    }

    /// <summary>Creates a keyframe curve that approximates a sine wave over time 0 to 1.</summary>
    /// <param name="iterations">Number of segments between keys.</param>
    /// <param name="frequency">Number of half periods.</param>
    /// <param name="decay">Whether the amplitude decreases to 0.</param>
    /// <param name="positive">Whether to map the values from the range -1 to 1 to the range 0 to 1.</param>
    public static KeyframeCurve SineCurve(int iterations, float frequency, float amplitude, bool decay = false, bool positive = false)
    {
        var keys = new (float Time, float Value)[Math.Max(iterations + 1, 0)];
        for (int i = 0; i < keys.Length; i++)
        {
            float time = i / MathF.Max(iterations, 1);
            float value = Sin(time, frequency, amplitude);
            if (positive) value = (value + 1) * .5f;
            if (decay) value *= 1 - time;
            keys[i] = (time, value);
        }
        return new(keys);
    }

    /// <summary>Returns a vector with independent random components from -1 to 1.</summary>
    public static Vector3 RandomVector() => new(SignedRandomValue(), SignedRandomValue(), SignedRandomValue());

    /// <summary>Returns a random number from -1 to 1.</summary>
    public static float SignedRandomValue() => (GameRandom.NextValue - .5f) * 2;
}
