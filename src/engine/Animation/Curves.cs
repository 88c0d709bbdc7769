namespace Toybox;

/// <summary>Curves over time that clips are written with. Times are seconds.</summary>
public static class Curves
{
    /// <summary>Runs softly through pairs of time and value, and rests at both ends.</summary>
    public static float Keys(float time, params ReadOnlySpan<float> pairs)
    {
        if (time <= pairs[0]) return pairs[1];
        for (int i = 2; i < pairs.Length; i += 2)
        {
            if (time > pairs[i]) continue;
            float progress = (time - pairs[i - 2]) / (pairs[i] - pairs[i - 2]);
            return float.Lerp(pairs[i - 1], pairs[i + 1], progress * progress * (3 - 2 * progress));
        }
        return pairs[^1];
    }

    /// <summary>Goes from 0 to 1, shoots over by a tenth and comes back.</summary>
    public static float Pop(float time, float duration)
    {
        float progress = Math.Clamp(time / duration, 0, 1) - 1;
        return 1 + progress * progress * (2.7f * progress + 1.7f);
    }

    /// <summary>What is left of a knock: starts at 1, swings and dies away.</summary>
    public static float Settle(float time, float beats = 3.5f, float calm = 6) =>
        time < 0 ? 0 : MathF.Cos(time * beats * MathF.Tau) * MathF.Exp(-time * calm);

    /// <summary>To and fro between -1 and 1, so many times a second.</summary>
    public static float Swing(float time, float beats, float start = 0) => MathF.Sin((time * beats + start) * MathF.Tau);

    /// <summary>The height of a throw: 0 at both ends, 1 in the middle.</summary>
    public static float Arc(float time, float from, float to)
    {
        float progress = Math.Clamp((time - from) / (to - from), 0, 1);
        return Arc(progress);
    }

    /// <summary>The same by the share of its time.</summary>
    public static float Arc(float progress) => 4 * progress * (1 - progress);

    /// <summary>Where a thrown thing is at a share of its time.</summary>
    /// <example when="For every scene" seen="FoodFun/Park">`Curves.Throw(from, to, height, share)`</example>
    public static Vector3 Throw(Vector3 from, Vector3 to, float height, float progress) =>
        Vector3.Lerp(from, to, progress) + new Vector3(0, height * Arc(progress), 0);
}
