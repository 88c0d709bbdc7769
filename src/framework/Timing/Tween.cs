namespace Mobbi;

/// <summary>
/// Easing functions in the classic form with elapsed time (t), start value (b), change in value (c) and duration (d). Results are not
/// clamped if t exceeds the duration.
/// </summary>
public static class Tween
{
    const float Overshoot = 1.70158f;

    public static float Linear(float time, float startValue, float changeInValue, float duration) =>
        time * changeInValue / duration + startValue;

    public static Vector3 Linear(float time, Vector3 startValue, Vector3 changeInValue, float duration) =>
        startValue + changeInValue * (time / duration);

    public static float QuadIn(float time, float startValue, float changeInValue, float duration) =>
        startValue + changeInValue * Easing.Quadratic.In(time / duration);

    public static Vector3 QuadIn(float time, Vector3 startValue, Vector3 changeInValue, float duration) =>
        startValue + changeInValue * Easing.Quadratic.In(time / duration);

    public static float QuadOut(float time, float startValue, float changeInValue, float duration) =>
        startValue + changeInValue * Easing.Quadratic.Out(time / duration);

    public static Vector3 QuadOut(float time, Vector3 startValue, Vector3 changeInValue, float duration) =>
        startValue + changeInValue * Easing.Quadratic.Out(time / duration);

    public static float QuadInOut(float time, float startValue, float changeInValue, float duration) =>
        startValue + changeInValue * Easing.Quadratic.InOut(time / duration);

    public static Vector3 QuadInOut(float time, Vector3 startValue, Vector3 changeInValue, float duration) =>
        startValue + changeInValue * Easing.Quadratic.InOut(time / duration);

    public static float CubicIn(float time, float startValue, float changeInValue, float duration) =>
        startValue + changeInValue * Easing.Cubic.In(time / duration);

    public static Vector3 CubicIn(float time, Vector3 startValue, Vector3 changeInValue, float duration) =>
        startValue + changeInValue * Easing.Cubic.In(time / duration);

    public static float CubicOut(float time, float startValue, float changeInValue, float duration) =>
        startValue + changeInValue * Easing.Cubic.Out(time / duration);

    public static Vector3 CubicOut(float time, Vector3 startValue, Vector3 changeInValue, float duration) =>
        startValue + changeInValue * Easing.Cubic.Out(time / duration);

    public static float CubicInOut(float progress) => Easing.Cubic.InOut(progress);

    public static float BounceOut(float time, float startValue, float changeInValue, float duration) =>
        startValue + changeInValue * BounceOut(time / duration);

    public static Vector3 BounceOut(float time, Vector3 startValue, Vector3 changeInValue, float duration) =>
        startValue + changeInValue * BounceOut(time / duration);

    public static float BounceOut(float progress) => Easing.Bounce.Out(progress);

    /// <summary>Easing function that is fast at both ends, and slow in the middle.</summary>
    public static float EaseMiddle(float time, float startValue, float changeInValue, float duration)
    {
        float progress = time / duration;
        return startValue + changeInValue * progress * (2.5f + progress * (-6 + progress * (9 + progress * (-7.5f + progress * 3))));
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

    public static float ElasticIn(float progress) => Easing.Elastic.In(progress);

    public static float ElasticOut(float progress) => Easing.Elastic.Out(progress);

    public static float ElasticInOut(float progress) => Easing.Elastic.InOut(progress);
}
