namespace Mobbi.Props;

/// <summary>Swaying of a <see cref="Balloon"/>, which bends to alternating sides by random amounts.</summary>
static class BalloonSway
{
    /// <summary>Value of the animator parameter at which the balloon is straight. At 0 and 1, it is bent to either side.</summary>
    const float StraightBendAmount = .5f;

    /// <summary>Minimum bend to either side, as a difference from the value of the straight balloon.</summary>
    const float MinBend = .1f;

    const float MaxBend = .5f;

    /// <summary>Time that the balloon's bend takes to change by 1, in seconds.</summary>
    const float BendSeconds = 4;

    static readonly int bendId = Animator.Hash("BendAmount");

    /// <summary>Coroutine that sways a balloon until it is stopped.</summary>
    public static IEnumerator<Wait> Play(Balloon balloon)
    {
        float bend = StraightBendAmount;
        float side = -1;
        while (true)
        {
            float start = bend;
            float target = StraightBendAmount + side * GameRandom.Range(MinBend, MaxBend);
            yield return balloon.Over(MathF.Abs(start - target) * BendSeconds, progress =>
            {
                bend = float.Lerp(start, target, Easing.Quadratic.InOut(progress));
                balloon.anim.AliveOrNull()?.SetFloat(bendId, bend);
            });
            side = -side;
        }
    }
}
