namespace Mobbi;

/// <summary>
/// Easing functions that map linear progress from 0 to 1 to eased progress. <c>In</c> starts slowly, <c>Out</c> ends slowly, and
/// <c>InOut</c> does both.
/// </summary>
public static class Easing
{
    public static float Linear(float progress) => progress;

    public static class Quadratic
    {
        public static float In(float progress) => Ease.InQuad.Evaluate(progress);

        public static float Out(float progress) => Ease.OutQuad.Evaluate(progress);

        public static float InOut(float progress) => Ease.InOutQuad.Evaluate(progress);
    }

    public static class Cubic
    {
        public static float In(float progress) => Ease.InCubic.Evaluate(progress);

        public static float Out(float progress) => Ease.OutCubic.Evaluate(progress);

        public static float InOut(float progress) => Ease.InOutCubic.Evaluate(progress);
    }

    public static class Quartic
    {
        public static float In(float progress) => Ease.InQuart.Evaluate(progress);

        public static float Out(float progress) => Ease.OutQuart.Evaluate(progress);

        public static float InOut(float progress) => Ease.InOutQuart.Evaluate(progress);
    }

    public static class Quintic
    {
        public static float In(float progress) => Ease.InQuint.Evaluate(progress);

        public static float Out(float progress) => Ease.OutQuint.Evaluate(progress);

        public static float InOut(float progress) => Ease.InOutQuint.Evaluate(progress);
    }

    public static class Sinusoidal
    {
        public static float In(float progress) => Ease.InSine.Evaluate(progress);

        public static float Out(float progress) => Ease.OutSine.Evaluate(progress);

        public static float InOut(float progress) => Ease.InOutSine.Evaluate(progress);
    }

    public static class Exponential
    {
        public static float In(float progress) => Ease.InExpo.Evaluate(progress);

        public static float Out(float progress) => Ease.OutExpo.Evaluate(progress);

        public static float InOut(float progress) => Ease.InOutExpo.Evaluate(progress);
    }

    public static class Circular
    {
        public static float In(float progress) => Ease.InCircle.Evaluate(progress);

        public static float Out(float progress) => Ease.OutCircle.Evaluate(progress);

        public static float InOut(float progress) => Ease.InOutCircle.Evaluate(progress);
    }

    /// <summary>Elastic easing functions, which oscillate like a spring.</summary>
    public static class Elastic
    {
        public static float In(float progress) => Ease.InElastic.Evaluate(progress);

        public static float Out(float progress) => Ease.OutElastic.Evaluate(progress);

        /// <summary>
        /// Elastic ease-in-out function, which oscillates in the middle of the movement. Starts and ends only approximately at 0 and 1,
        /// with a deviation of .0005.
        /// </summary>
        public static float InOut(float progress)
        {
            const float PhaseShift = .1f;
            const float HalfWaves = 5;
            const float Damping = 10;
            float fromMiddle = 2 * progress - 1;
            float swing = .5f * MathF.Sin((fromMiddle - PhaseShift) * HalfWaves * MathF.PI);
            float amplitude = MathF.Pow(2, -Damping * MathF.Abs(fromMiddle));
            return fromMiddle < 0 ? -amplitude * swing : amplitude * swing + 1;
        }
    }

    /// <summary>Back easing functions, which overshoot at the start, the end or both.</summary>
    public static class Back
    {
        public static float In(float progress) => Ease.InBack.Evaluate(progress);

        /// <summary>Back ease-in function, which starts by moving in the opposite direction.</summary>
        /// <param name="overShoot">Strength of the overshoot. 1.70158 results in an overshoot of 10 percent.</param>
        public static float In(float progress, float overShoot) => progress * progress * ((overShoot + 1) * progress - overShoot);

        public static float Out(float progress) => Ease.OutBack.Evaluate(progress);

        public static float InOut(float progress) => Ease.InOutBack.Evaluate(progress);
    }

    /// <summary>Bounce easing functions, which rebound like a dropped ball.</summary>
    public static class Bounce
    {
        public static float In(float progress) => Ease.InBounce.Evaluate(progress);

        public static float Out(float progress) => Ease.OutBounce.Evaluate(progress);

        public static float InOut(float progress) => Ease.InOutBounce.Evaluate(progress);
    }
}
