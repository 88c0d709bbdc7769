namespace Toybox.Toys.Motion;

/// <summary>
/// Envelopes from 0 to 1 that fade the movements of an animation clip in and out. The first argument is the time within the clip, and the
/// others are the times at which the envelope changes its direction. All times are in seconds.
/// </summary>
public static class Envelopes
{
    /// <summary>Returns the value, at the given time, of an envelope that rises from 0 to 1 between start and end.</summary>
    public static float Rise(float time, float start, float end) => Curves.InterpolateKeys(time, (start, 0), (end, 1));

    /// <summary>Returns the value, at the given time, of an envelope that rises from 0, overshoots 1, and settles at 1.</summary>
    /// <param name="overshoot">Time and value of the highest point.</param>
    public static float RiseWithOvershoot(float time, float start, (float Time, float Value) overshoot, float end) =>
        Curves.InterpolateKeys(time, (start, 0), overshoot, (end, 1));

    /// <summary>Returns the value, at the given time, of an envelope that falls from 1 to 0 between start and end.</summary>
    public static float Fall(float time, float start, float end) => Curves.InterpolateKeys(time, (start, 1), (end, 0));

    /// <summary>Returns the value, at the given time, of an envelope that rises from 0 to 1 and immediately falls back to 0.</summary>
    public static float Peak(float time, float start, float top, float end) => Curves.InterpolateKeys(time, (start, 0), (top, 1), (end, 0));

    /// <summary>
    /// Returns the value, at the given time, of an envelope that rises from 0 to 1, holds this value, and falls back to 0.
    /// </summary>
    public static float Plateau(float time, float start, float full, float fade, float end) =>
        Curves.InterpolateKeys(time, (start, 0), (full, 1), (fade, 1), (end, 0));

    /// <summary>
    /// Returns the value, at the given time, of an envelope with anticipation and overshoot: it dips below 0, rises above 1, settles at 1,
    /// and finally falls back to 0.
    /// </summary>
    /// <param name="windUp">Time and value of the lowest point, at the end of the anticipation.</param>
    /// <param name="overshoot">Time and value of the highest point.</param>
    /// <param name="full">Time at which the value has settled at 1.</param>
    /// <param name="fade">Time at which the value starts to fall back to 0.</param>
    public static float Gesture(float time, (float Time, float Value) windUp, (float Time, float Value) overshoot, float full, float fade,
        float end) => Curves.InterpolateKeys(time, (0, 0), windUp, overshoot, (full, 1), (fade, 1), (end, 0));

    /// <summary>
    /// Returns the deflection of a body part after an impact, such as a landing. The deflection rises to 1 within three frames, then
    /// oscillates and dies away.
    /// </summary>
    /// <param name="secondsSinceImpact">Time since the impact, in seconds.</param>
    public static float ImpactPulse(float secondsSinceImpact) =>
        Rise(secondsSinceImpact, 0, .05f) * Curves.DampedOscillation(MathF.Max(secondsSinceImpact - .05f, 0), frequency: 3, damping: 9);
}
