namespace Mobbi.Props;

/// <summary>Sway animation of a <see cref="Balloon"/>, which bends to the left and right by random amounts.</summary>
static class BalloonSway
{
    /// <summary>Value of the animator parameter for a straight balloon. At 0 and 1, the balloon is fully bent to one side.</summary>
    const float StraightBendAmount = .5f;

    /// <summary>Minimum amount by which the balloon bends to the left or right, relative to <see cref="StraightBendAmount"/>.</summary>
    const float MinBend = .1f;

    const float MaxBend = .5f;

    /// <summary>Time for a change of the animator parameter by 1, in seconds.</summary>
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
