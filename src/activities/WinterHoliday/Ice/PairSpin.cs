namespace Mobbi.WinterHoliday;

/// <summary>Pair spin, in which a skater circles around a partner, hand in hand.</summary>
sealed class PairSpin(Skater skater, SkatingMotion motion)
{
    /// <summary>Distance between the partners in a pair spin, in units.</summary>
    const float Radius = 1;

    /// <summary>Probability that a clumsy skater loses his balance instead of joining a pair spin, from 0 to 1.</summary>
    const float ClumsyChance = .8f;

    const float MinSeconds = 2;
    const float MaxSeconds = 3.5f;

    static readonly int isSpinningHash = Animator.Hash("isSpinningWithPartner");

    /// <summary>Partner in the current pair spin, or null if the skater is not in one.</summary>
    public Skater? Partner { get; private set; }

    /// <summary>Starts a pair spin with another skater. Returns false if the other skater is clumsy and loses his balance.</summary>
    /// <param name="direction">Spin direction, seen from above: 1 for clockwise, -1 for anticlockwise.</param>
    public bool TryStartWith(Skater other, float direction)
    {
        if (other is ClumsySkater && GameRandom.Happens(ClumsyChance))
        {
            other.SetTriggerBriefly("LooseBalance", resetAfter: .5f);
            return false;
        }
        float seconds = GameRandom.Range(MinSeconds, MaxSeconds);
        skater.PlayRandom(skater.joyClips);
        other.TurnAroundSkater(skater, direction, seconds);
        skater.TurnAroundSkater(other, direction, seconds);
        return true;
    }

    /// <summary>Coroutine of a pair spin, after which the skater skates on alone.</summary>
    /// <param name="direction">Spin direction, seen from above: 1 for clockwise, -1 for anticlockwise.</param>
    public IEnumerator<Wait> SpinWith(Skater other, float direction, float seconds)
    {
        float speedChange = 0;
        bool isComplete = false;
        Partner = other;
        skater.animator.SetBool(isSpinningHash, true);
        skater.animator.SetTrigger(direction < 0 ? "SpinWithPartner_Left" : "SpinWithPartner_Right");
        try
        {
            yield return skater.Over(seconds, _ =>
            {
                // Set again, because the previous coroutine sets it to false when it is stopped.
                skater.IsSkating = true;
                motion.Speed = Smooth.Damp(motion.Speed, .75f * skater.maxSkateSpeed, ref speedChange, smoothTime: .3f);
                motion.SteerAround(other.Transform.Position, Radius, direction, smoothTime: .25f);
            });
            isComplete = true;
        }
        finally
        {
            skater.animator.SetBool(isSpinningHash, false);
            skater.IsSkating = false;
            Partner = null;
            if (!isComplete) ReleasePartner(other);
        }
        skater.Skate(skater.GetSkateDir(motion.Velocity));
    }

    // If the spin has been interrupted, the partner must stop spinning too.
    static void ReleasePartner(Skater partner)
    {
        bool isSpinning = partner is { IsActiveAndEnabled: true, IsDoingTrick: true };
        if (isSpinning && SkateController.Instance.IsAlive()) partner.Skate(partner.GetSkateDir(partner.SkateVelocity));
    }
}
