namespace Mobbi;

/// <summary>
/// Easing functions that map a linear progress from 0 to 1 to an eased one. <c>In</c> starts slowly, <c>Out</c> ends slowly, and
/// <c>InOut</c> does both.
/// </summary>
public static class Easing
{
    public static float Linear(float k) => k;

    public static class Quadratic
    {
        public static float In(float k) => Ease.InQuad.Evaluate(k);

        public static float Out(float k) => Ease.OutQuad.Evaluate(k);

        public static float InOut(float k) => Ease.InOutQuad.Evaluate(k);
    }

    public static class Cubic
    {
        public static float In(float k) => Ease.InCubic.Evaluate(k);

        public static float Out(float k) => Ease.OutCubic.Evaluate(k);

        public static float InOut(float k) => Ease.InOutCubic.Evaluate(k);
    }

    public static class Quartic
    {
        public static float In(float k) => Ease.InQuart.Evaluate(k);

        public static float Out(float k) => Ease.OutQuart.Evaluate(k);

        public static float InOut(float k) => Ease.InOutQuart.Evaluate(k);
    }

    public static class Quintic
    {
        public static float In(float k) => Ease.InQuint.Evaluate(k);

        public static float Out(float k) => Ease.OutQuint.Evaluate(k);

        public static float InOut(float k) => Ease.InOutQuint.Evaluate(k);
    }

    public static class Sinusoidal
    {
        public static float In(float k) => Ease.InSine.Evaluate(k);

        public static float Out(float k) => Ease.OutSine.Evaluate(k);

        public static float InOut(float k) => Ease.InOutSine.Evaluate(k);
    }

    public static class Exponential
    {
        public static float In(float k) => Ease.InExpo.Evaluate(k);

        public static float Out(float k) => Ease.OutExpo.Evaluate(k);

        public static float InOut(float k) => Ease.InOutExpo.Evaluate(k);
    }

    public static class Circular
    {
        public static float In(float k) => Ease.InCircle.Evaluate(k);

        public static float Out(float k) => Ease.OutCircle.Evaluate(k);

        public static float InOut(float k) => Ease.InOutCircle.Evaluate(k);
    }

    /// <summary>Easing functions that oscillate with a decreasing amplitude.</summary>
    public static class Elastic
    {
        public static float In(float k) => Ease.InElastic.Evaluate(k);

        public static float Out(float k) => Ease.OutElastic.Evaluate(k);

        /// <summary>
        /// Easing function that oscillates in the middle of the movement. At both ends, the results deviate by .0005 from 0 and 1.
        /// </summary>
        public static float InOut(float k)
        {
            float fromMiddle = 2 * k - 1;
            float swing = .5f * MathF.Sin((fromMiddle - .1f) * 5 * MathF.PI);
            return fromMiddle < 0 ? -MathF.Pow(2, 10 * fromMiddle) * swing : MathF.Pow(2, -10 * fromMiddle) * swing + 1;
        }
    }

    /// <summary>Easing functions that overshoot at the start, at the end or at both.</summary>
    public static class Back
    {
        public static float In(float k) => Ease.InBack.Evaluate(k);

        /// <summary>Easing function that starts with a movement in the opposite direction.</summary>
        /// <param name="overShoot">Strength of the overshoot. With 1.70158, the overshoot is 10 percent.</param>
        public static float In(float k, float overShoot) => k * k * ((overShoot + 1) * k - overShoot);

        public static float Out(float k) => Ease.OutBack.Evaluate(k);

        public static float InOut(float k) => Ease.InOutBack.Evaluate(k);
    }

    /// <summary>Easing functions that bounce like a ball.</summary>
    public static class Bounce
    {
        public static float In(float k) => Ease.InBounce.Evaluate(k);

        public static float Out(float k) => Ease.OutBounce.Evaluate(k);

        public static float InOut(float k) => Ease.InOutBounce.Evaluate(k);
    }
}
