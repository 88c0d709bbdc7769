namespace Toybox;

/// <summary>
/// Easing function for tweens, which converts a fraction of the duration (0 to 1) to progress, from 0 at the start to 1 at the end.
/// <c>Back</c> and <c>Elastic</c> functions leave this range in between. <c>In</c> starts slowly, <c>Out</c> ends slowly, and <c>InOut</c>
/// does both. A <see cref="KeyframeCurve"/> from 0 to 1 can be used as well.
/// </summary>
public sealed class Ease(Func<float, float> shape) : ISharedOnCopy
{
    public static readonly Ease Linear = new(static t => t);
    public static readonly Ease InQuad = new(Quad);
    public static readonly Ease OutQuad = Out(Quad);
    public static readonly Ease InOutQuad = InOut(Quad);
    public static readonly Ease InCubic = new(Cubic);
    public static readonly Ease OutCubic = Out(Cubic);
    public static readonly Ease InOutCubic = InOut(Cubic);
    public static readonly Ease InQuart = new(Quart);
    public static readonly Ease OutQuart = Out(Quart);
    public static readonly Ease InOutQuart = InOut(Quart);
    public static readonly Ease InQuint = new(Quint);
    public static readonly Ease OutQuint = Out(Quint);
    public static readonly Ease InOutQuint = InOut(Quint);
    public static readonly Ease InSine = new(Sine);
    public static readonly Ease OutSine = Out(Sine);
    public static readonly Ease InOutSine = InOut(Sine);
    public static readonly Ease InExpo = new(Expo);
    public static readonly Ease OutExpo = Out(Expo);
    public static readonly Ease InOutExpo = InOut(Expo);
    public static readonly Ease InCircle = new(Circle);
    public static readonly Ease OutCircle = Out(Circle);
    public static readonly Ease InOutCircle = InOut(Circle);
    public static readonly Ease InElastic = new(Elastic);
    public static readonly Ease OutElastic = Out(Elastic);
    public static readonly Ease InOutElastic = InOut(Elastic);
    public static readonly Ease InBounce = new(Bounce);
    public static readonly Ease OutBounce = Out(Bounce);
    public static readonly Ease InOutBounce = InOut(Bounce);
    public static readonly Ease InBack = InBackBy(TenPercentOvershoot);
    public static readonly Ease OutBack = OutBackBy(TenPercentOvershoot);
    public static readonly Ease InOutBack = InOut(Back(TenPercentOvershoot * 1.525f));

    /// <summary>Same as <see cref="Linear"/>, because a single flash moves to the end value and stays there.</summary>
    public static readonly Ease Flash = Linear;

    /// <summary>Same as <see cref="InQuad"/>, because a single flash moves to the end value and stays there.</summary>
    public static readonly Ease InFlash = InQuad;

    /// <summary>Same as <see cref="OutQuad"/>, because a single flash moves to the end value and stays there.</summary>
    public static readonly Ease OutFlash = OutQuad;

    /// <summary>Same as <see cref="InOutQuad"/>, because a single flash moves to the end value and stays there.</summary>
    public static readonly Ease InOutFlash = InOutQuad;

    /// <summary>Default easing function of tweens.</summary>
    public static readonly Ease Default = OutQuad;

    // Parameter for an overshoot of 10 %.
    const float TenPercentOvershoot = 1.70158f;

    public float Evaluate(float progress) => shape(progress);

    /// <summary>Returns a back ease-in, which pulls back before it moves forward.</summary>
    /// <param name="overshoot">Strength of the pull-back. 1.7 pulls back by 10 % of the distance.</param>
    public static Ease InBackBy(float overshoot) => new(Back(overshoot));

    /// <summary>Returns a back ease-out, which overshoots the end value and returns to it.</summary>
    /// <param name="overshoot">Strength of the overshoot. 1.7 overshoots by 10 % of the distance.</param>
    public static Ease OutBackBy(float overshoot) => Out(Back(overshoot));

    public static implicit operator Ease(KeyframeCurve curve) => new(curve.Evaluate);

    static Ease Out(Func<float, float> shape) => new(t => 1 - shape(1 - t));

    static Ease InOut(Func<float, float> shape) => new(t => t < .5f ? shape(2 * t) / 2 : 1 - shape(2 - 2 * t) / 2);

    static float Quad(float t) => t * t;

    static float Cubic(float t) => t * t * t;

    static float Quart(float t) => t * t * t * t;

    static float Quint(float t) => t * t * t * t * t;

    static float Sine(float t) => t == 1 ? 1 : 1 - MathF.Cos(t * MathF.PI / 2);

    static float Expo(float t) => t == 0 ? 0 : MathF.Pow(2, 10 * (t - 1));

    static float Circle(float t) => 1 - MathF.Sqrt(MathF.Max(1 - t * t, 0));

    static Func<float, float> Back(float overshoot) => t => t * t * ((overshoot + 1) * t - overshoot);

    // An oscillation of two and a half cycles with quickly growing amplitude.
    static float Elastic(float t) => t is 0 or 1 ? t : MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - .9f) * 5 * MathF.PI);

    // Four parabolic bounces in reverse order.
    static float Bounce(float t)
    {
        const float Steepness = 7.5625f;
        const float ArcWidth = 1 / 2.75f;
        return 1 - BounceOut(1 - t);

        static float BounceOut(float t)
        {
            if (t < ArcWidth) return Parabola(t, 0);
            if (t < 2 * ArcWidth) return Parabola(t - 1.5f * ArcWidth, .75f);
            if (t < 2.5f * ArcWidth) return Parabola(t - 2.25f * ArcWidth, .9375f);
            return Parabola(t - 2.625f * ArcWidth, .984375f);
        }

        static float Parabola(float t, float bottom) => Steepness * t * t + bottom;
    }
}
