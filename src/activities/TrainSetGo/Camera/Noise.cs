namespace Mobbi.TrainSetGo;

/// <summary>Soft random movement that comes round after one unit.</summary>
public static class Noise
{
    public static float Mod(float value, float modulo) => (value % modulo + modulo) % modulo;

    // Which two keys a moment lies between, and how near it is to the second.
    static (int From, int To, float Share) Find(float t, int steps)
    {
        float at = Mod(t, 1) * steps;
        int from = Math.Min((int)at, steps - 1);
        return (from, (from + 1) % steps, Math.Clamp(Easing.Quadratic.InOut(at - from), 0, 1));
    }

    public sealed class D1(int steps)
    {
        public float[] keyValues = [.. Enumerable.Range(0, steps).Select(static _ => Chance.Share)];

        public float Evaluate(float t) => Find(t, keyValues.Length) is var (from, to, share)
            ? float.Lerp(keyValues[from], keyValues[to], share) : 0;
    }

    public sealed class D2(int steps)
    {
        public Vector2[] keyValues = [.. Enumerable.Range(0, steps).Select(static _ => new Vector2(Chance.Share, Chance.Share))];

        public Vector2 Evaluate(float t) => Find(t, keyValues.Length) is var (from, to, share)
            ? Vector2.Lerp(keyValues[from], keyValues[to], share) : default;
    }

    public sealed class D3(int steps)
    {
        public Vector3[] keyValues =
            [.. Enumerable.Range(0, steps).Select(static _ => new Vector3(Chance.Share, Chance.Share, Chance.Share))];

        public Vector3 Evaluate(float t) => Find(t, keyValues.Length) is var (from, to, share)
            ? Vector3.Lerp(keyValues[from], keyValues[to], share) : default;
    }
}
