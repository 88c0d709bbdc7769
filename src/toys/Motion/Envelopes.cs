namespace Toybox.Toys.Motion;

/// <summary>
/// Envelope functions that fade the movements of an animation clip in and out. Each returns the envelope's value at a time within the clip,
/// mostly between 0 and 1. The other arguments are the times of its keyframes. All times are in seconds.
/// </summary>
public static class Envelopes
{
    /// <summary>Envelope that rises from 0 to 1 between the start and the end.</summary>
    public static float Rise(float time, float start, float end) => Curves.InterpolateKeys(time, (start, 0), (end, 1));

    /// <summary>Envelope that rises from 0, overshoots 1 and settles at 1.</summary>
    /// <param name="overshoot">Time and value of the peak.</param>
    public static float RiseWithOvershoot(float time, float start, (float Time, float Value) overshoot, float end) =>
        Curves.InterpolateKeys(time, (start, 0), overshoot, (end, 1));

    /// <summary>Envelope that falls from 1 to 0 between the start and the end.</summary>
    public static float Fall(float time, float start, float end) => Curves.InterpolateKeys(time, (start, 1), (end, 0));

    /// <summary>Envelope that rises from 0 to 1 and falls straight back to 0.</summary>
    public static float Peak(float time, float start, float top, float end) => Curves.InterpolateKeys(time, (start, 0), (top, 1), (end, 0));

    /// <summary>Envelope that rises from 0 to 1, holds, and falls back to 0.</summary>
    /// <param name="full">Time at which the value reaches 1.</param>
    /// <param name="fade">Time at which the value starts to fall back to 0.</param>
    public static float Plateau(float time, float start, float full, float fade, float end) =>
        Curves.InterpolateKeys(time, (start, 0), (full, 1), (fade, 1), (end, 0));

    /// <summary>
    /// Envelope with anticipation and overshoot. It dips below 0, rises above 1, settles at 1, and finally falls back to 0.
    /// </summary>
    /// <param name="windUp">Time and value of the lowest point, at the end of the anticipation.</param>
    /// <param name="overshoot">Time and value of the peak.</param>
    /// <param name="full">Time at which the value settles at 1.</param>
    /// <param name="fade">Time at which the value starts to fall back to 0.</param>
    public static float Gesture(float time, (float Time, float Value) windUp, (float Time, float Value) overshoot, float full, float fade,
        float end) => Curves.InterpolateKeys(time, (0, 0), windUp, overshoot, (full, 1), (fade, 1), (end, 0));

    /// <summary>
    /// Returns the recoil of a body part after an impact, such as a landing. It rises to 1 within .05 seconds, then oscillates and dies
    /// away.
    /// </summary>
    /// <param name="secondsSinceImpact">Time since the impact, in seconds.</param>
    public static float ImpactPulse(float secondsSinceImpact) =>
        Rise(secondsSinceImpact, 0, .05f) * Curves.DampedOscillation(MathF.Max(secondsSinceImpact - .05f, 0), frequency: 3, damping: 9);
}
