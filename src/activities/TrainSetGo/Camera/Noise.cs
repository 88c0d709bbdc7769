namespace Mobbi.TrainSetGo;

/// <summary>Soft random movement that comes round after one unit.</summary>
public static class Noise
{
    public static float Mod(float value, float modulo) => (value % modulo + modulo) % modulo;

    /// <param name="steps">How many random values it goes through.</param>
    public sealed class D1(int steps) : Keys<float>(steps, static () => Chance.Value, float.Lerp);

    /// <inheritdoc cref="D1"/>
    public sealed class D2(int steps) : Keys<Vector2>(steps, static () => new(Chance.Value, Chance.Value), Vector2.Lerp);

    /// <inheritdoc cref="D1"/>
    public sealed class D3(int steps) : Keys<Vector3>(steps, static () => new(Chance.Value, Chance.Value, Chance.Value), Vector3.Lerp);

    public abstract class Keys<T>(int steps, Func<T> draw, Func<T, T, float, T> mix)
    {
        public T[] keyValues = [.. Enumerable.Range(0, steps).Select(_ => draw())];

        public T Evaluate(float t)
        {
            float at = Mod(t, 1) * keyValues.Length;
            int from = Math.Min((int)at, keyValues.Length - 1);
            return mix(keyValues[from], keyValues[(from + 1) % keyValues.Length], Math.Clamp(Easing.Quadratic.InOut(at - from), 0, 1));
        }
    }
}
