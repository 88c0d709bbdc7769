namespace Mobbi;

/// <summary>
/// Easing functions that interpolate a value. The parameters are the elapsed time (t), the start value (b), the total change (c) and the
/// duration (d). If t exceeds the duration, the results are not clamped.
/// </summary>
public static class Tween
{
    const float Overshoot = 1.70158f;

    public static float Linear(float t, float b, float c, float d) => t * c / d + b;

    public static Vector3 Linear(float t, Vector3 b, Vector3 c, float d) => b + c * (t / d);

    public static float QuadIn(float time, float startValue, float changeInValue, float duration) =>
        startValue + changeInValue * Easing.Quadratic.In(time / duration);

    public static Vector3 QuadIn(float time, Vector3 startValue, Vector3 changeInValue, float duration) =>
        startValue + changeInValue * Easing.Quadratic.In(time / duration);

    public static float QuadOut(float t, float startValue, float changeInValue, float d) =>
        startValue + changeInValue * Easing.Quadratic.Out(t / d);

    public static Vector3 QuadOut(float t, Vector3 startValue, Vector3 changeInValue, float d) =>
        startValue + changeInValue * Easing.Quadratic.Out(t / d);

    public static float QuadInOut(float t, float b, float c, float d) => b + c * Easing.Quadratic.InOut(t / d);

    public static Vector3 QuadInOut(float t, Vector3 b, Vector3 c, float d) => b + c * Easing.Quadratic.InOut(t / d);

    public static float CubicIn(float t, float b, float c, float d) => b + c * Easing.Cubic.In(t / d);

    public static Vector3 CubicIn(float t, Vector3 b, Vector3 c, float d) => b + c * Easing.Cubic.In(t / d);

    public static float CubicOut(float t, float b, float c, float d) => b + c * Easing.Cubic.Out(t / d);

    public static Vector3 CubicOut(float t, Vector3 b, Vector3 c, float d) => b + c * Easing.Cubic.Out(t / d);

    public static float CubicInOut(float t) => Easing.Cubic.InOut(t);

    public static float BounceOut(float t, float b, float c, float d) => b + c * BounceOut(t / d);

    public static Vector3 BounceOut(float t, Vector3 b, Vector3 c, float d) => b + c * BounceOut(t / d);

    public static float BounceOut(float t) => Easing.Bounce.Out(t);

    /// <summary>Easing function that is fast at both ends and slow in the middle.</summary>
    public static float EaseMiddle(float t, float b, float c, float d)
    {
        float progress = t / d;
        return b + c * progress * (2.5f + progress * (-6 + progress * (9 + progress * (-7.5f + progress * 3))));
    }

    public static float BackOut(float time, float startValue, float changeInValue, float duration) =>
        BackOut(time, startValue, changeInValue, duration, Overshoot);

    public static float BackOut(float time, float startValue, float changeInValue, float duration, float overshoot) =>
        startValue + changeInValue * BackOut(time / duration, overshoot);

    public static float BackOut(float normalizedTime, float overshoot) => 1 - Easing.Back.In(1 - normalizedTime, overshoot);

    public static float BackIn(float time, float startValue, float changeInValue, float duration) =>
        BackIn(time, startValue, changeInValue, duration, Overshoot);

    public static float BackIn(float time, float startValue, float changeInValue, float duration, float overshoot) =>
        startValue + changeInValue * Easing.Back.In(time / duration, overshoot);

    public static float ElasticIn(float t) => Easing.Elastic.In(t);

    public static float ElasticOut(float t) => Easing.Elastic.Out(t);

    public static float ElasticInOut(float t) => Easing.Elastic.InOut(t);
}
