namespace Toybox;

/// <summary>Animation curves that clips are composed of. All times are in seconds.</summary>
public static class Curves
{
    /// <summary>
    /// Interpolates between keyframes, easing in and out at each one. The value is constant before the first and after the last keyframe.
    /// </summary>
    /// <param name="keys">Keyframes, ordered by time.</param>
    public static float InterpolateKeys(float time, params ReadOnlySpan<(float Time, float Value)> keys)
    {
        if (time <= keys[0].Time) return keys[0].Value;
        for (int i = 1; i < keys.Length; i++)
        {
            var previous = keys[i - 1];
            var next = keys[i];
            if (time > next.Time) continue;
            float t = (time - previous.Time) / (next.Time - previous.Time);
            return float.Lerp(previous.Value, next.Value, Blend.SmoothStep(t));
        }
        return keys[^1].Value;
    }

    /// <summary>Ease-out curve from 0 to 1 with a 10% overshoot.</summary>
    public static float EaseOutBack(float time, float duration)
    {
        const float Overshoot = 1.7f;
        float t = Math.Clamp(time / duration, 0, 1) - 1;
        return 1 + t * t * ((Overshoot + 1) * t + Overshoot);
    }

    /// <summary>Damped oscillation, as after an impact: starts at 1 and settles at 0.</summary>
    /// <param name="frequency">Oscillations per second.</param>
    /// <param name="damping">Damping factor. Higher values end the oscillation sooner.</param>
    public static float DampedOscillation(float time, float frequency = 3.5f, float damping = 6) =>
        time < 0 ? 0 : MathF.Cos(time * frequency * MathF.Tau) * MathF.Exp(-time * damping);

    /// <summary>Sine wave between -1 and 1.</summary>
    /// <param name="frequency">Oscillations per second.</param>
    /// <param name="phase">Phase at time 0, in cycles. For example, 0.25 starts at the maximum.</param>
    public static float SineWave(float time, float frequency, float phase = 0) => MathF.Sin((time * frequency + phase) * MathF.Tau);

    /// <summary>Parabolic arc of a thrown object over time: its height is 0 at both ends and 1 in the middle.</summary>
    /// <param name="from">Start time, in seconds.</param>
    /// <param name="to">End time, in seconds.</param>
    public static float Arc(float time, float from, float to)
    {
        float progress = Math.Clamp((time - from) / (to - from), 0, 1);
        return Arc(progress);
    }

    /// <summary>Parabolic arc of a thrown object, for a progress from 0 to 1: its height is 0 at both ends and 1 in the middle.</summary>
    public static float Arc(float progress) => 4 * progress * (1 - progress);

    /// <summary>Returns the position of a thrown object on its parabolic arc, for a progress from 0 to 1.</summary>
    /// <example section="Any scene" seen="FoodFun/Park">`Curves.GetThrowPosition(from, to, height, progress)`</example>
    public static Vector3 GetThrowPosition(Vector3 from, Vector3 to, float height, float progress) =>
        Vector3.Lerp(from, to, progress) + new Vector3(0, height * Arc(progress), 0);
}
