namespace Mobbi.Props;

/// <summary>Sway animation of a <see cref="Balloon"/>, which bends left and right by random amounts.</summary>
static class BalloonSway
{
    /// <summary>Value of the animator's bend parameter for a straight balloon. 0 and 1 are fully bent to either side.</summary>
    const float StraightBendAmount = .5f;

    /// <summary>Minimum random deviation from <see cref="StraightBendAmount"/> when the balloon bends to either side.</summary>
    const float MinBend = .1f;

    const float MaxBend = .5f;

    /// <summary>Time that the balloon takes to bend from one extreme (0) to the other (1), in seconds.</summary>
    const float BendSeconds = 4;

    static readonly int bendId = Animator.Hash("BendAmount");

    /// <summary>Coroutine that makes a balloon sway. Runs until it is stopped.</summary>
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
