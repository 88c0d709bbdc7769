namespace Mobbi;

public static partial class Utils
{
    /// <summary>The remainder with the sign of the modulo: counts down from 0 to the last place of a ring.</summary>
    public static int Mod(int value, int modulo)
    {
        if (modulo == 0) return value;
        // Asked for as a remainder, the lowest number by -1 would be an overflow.
        int rest = modulo == -1 ? 0 : value % modulo;
        return rest != 0 && rest < 0 != modulo < 0 ? rest + modulo : rest;
    }

    public static Vector2 Polar(float length, float angleInRadians)
    {
        var (sin, cos) = MathF.SinCos(angleInRadians);
        return new(length * cos, length * sin);
    }

    /// <summary>0 at the lower end and before it, 1 at the upper end and beyond it.</summary>
    public static float Normalize(float value, float min, float max) =>
        ((value < min ? min : value > max ? max : value) - min) / (max - min);

    /// <summary>Goes on beyond the new range where the value lies beyond the old one.</summary>
    public static float RemapValue(float oldValue, float oldMin, float oldMax, float newMin, float newMax) =>
        (oldValue - oldMin) * (newMax - newMin) / (oldMax - oldMin) + newMin;

    /// <summary>A wave that takes 2 / <paramref name="frequency"/> to come round.</summary>
    public static float Sin(float t, float frequency = 2, float amplitude = 1) => MathF.Sin(t * MathF.PI * frequency) * amplitude;

    /// <inheritdoc cref="Sin"/>
    public static float Sine(float t, float frequency = 2, float amplitude = 1) => Sin(t, frequency, amplitude);

    /// <summary>Begins again at 0 when it reaches the length; from below it comes in at the length, which it may then hold.</summary>
    public static float Loop(float t, float length)
    {
        if (t < 0) return length - Loop(-t, length);
        return MathF.Min(MathF.Max(t.Wrapped(length), 0), length);
    }

    /// <summary>A soft curve through a sine between 0 and 1.</summary>
    /// <param name="iterations">From one key to the next, so that there is one key more.</param>
    /// <param name="decay">Whether it fades toward its end.</param>
    /// <param name="positive">Lifts a wave of amplitude 1 into 0..1.</param>
    public static KeyCurve SineCurve(int iterations, float frequency, float amplitude, bool decay = false, bool positive = false)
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

    /// <summary>-1 to 1 along each axis.</summary>
    public static Vector3 RandomVector() => new(SignedRandomValue(), SignedRandomValue(), SignedRandomValue());

    /// <summary>-1 to 1.</summary>
    public static float SignedRandomValue() => (Chance.Value - .5f) * 2;
}
