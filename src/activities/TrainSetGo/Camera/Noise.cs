namespace Mobbi.TrainSetGo;

/// <summary>Smooth random noise that repeats with a period of 1.</summary>
public static class Noise
{
    /// <summary>Returns the modulo of a value. Unlike with the % operator, the result is never negative for a positive divisor.</summary>
    /// <param name="modulo">Divisor.</param>
    public static float Mod(float value, float modulo) => (value % modulo + modulo) % modulo;

    /// <summary>One-dimensional noise, from 0 to 1.</summary>
    /// <param name="steps">Number of random key values per period.</param>
    public sealed class D1(int steps) : Keys<float>(steps, static () => GameRandom.NextValue, float.Lerp);

    /// <summary>Two-dimensional noise. Both components are from 0 to 1.</summary>
    /// <param name="steps">Number of random key values per period.</param>
    public sealed class D2(int steps) : Keys<Vector2>(steps, static () => new(GameRandom.NextValue, GameRandom.NextValue), Vector2.Lerp);

    /// <summary>Three-dimensional noise. All components are from 0 to 1.</summary>
    /// <param name="steps">Number of random key values per period.</param>
    public sealed class D3(int steps)
        : Keys<Vector3>(steps, static () => new(GameRandom.NextValue, GameRandom.NextValue, GameRandom.NextValue), Vector3.Lerp);

    /// <summary>Base class for noise that interpolates smoothly between random key values.</summary>
    /// <param name="steps">Number of random key values per period.</param>
    /// <param name="createKey">Creates a random key value.</param>
    /// <param name="lerp">Interpolates between two key values.</param>
    public abstract class Keys<T>(int steps, Func<T> createKey, Func<T, T, float, T> lerp)
    {
        public T[] keyValues = [.. Enumerable.Range(0, steps).Select(_ => createKey())];

        public T Evaluate(float t)
        {
            float position = Mod(t, 1) * keyValues.Length;
            int index = Math.Min((int)position, keyValues.Length - 1);
            float progress = Math.Clamp(Easing.Quadratic.InOut(position - index), 0, 1);
            return lerp(keyValues[index], keyValues[(index + 1) % keyValues.Length], progress);
        }
    }
}
