namespace Mobbi.WinterHoliday;

/// <summary>Skater who falls at random, and often after a pair spin.</summary>
public sealed class ClumsySkater : Skater
{
    /// <summary>Delay before the clumsy skater can first fall, in seconds.</summary>
    const float FirstFallDelay = 2;

    /// <summary>
    /// Interval between checks for a random fall, in seconds. At each check, the clumsy skater falls with the probability
    /// <see cref="fallRate"/>.
    /// </summary>
    const float FallCheckInterval = 3;

    /// <summary>Probability that the clumsy skater falls after a pair spin, from 0 to 1.</summary>
    const float SpinFallChance = .33f;

    /// <summary>Probability that the clumsy skater falls at each check, from 0 to 1.</summary>
    public float fallRate = .1f;

    /// <summary>Minimum time between two falls of the clumsy skater, in seconds.</summary>
    public float minDelayBetweenFalls = 5;

    double lastFallTime;

    /// <summary>Always returns null, because the clumsy skater never starts a pair spin.</summary>
    public override Skater? GetOtherSkaterWithinDistance(float minDistance) => null;

    public override void TurnAroundSkater(Skater otherSkater, float direction, float spinTime)
    {
        base.TurnAroundSkater(otherSkater, direction, spinTime);
        RunCoroutine(FallAfterSpin());
    }

    public override void BumpOff(Vector3 bumpVelocity)
    {
        base.BumpOff(bumpVelocity);
        lastFallTime = Time.Now;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        CallEvery(FallCheckInterval, () => FallByChance(fallRate), FirstFallDelay);
    }

    // Makes the clumsy skater fall with a given probability. Has no effect if he is not skating or has fallen recently.
    void FallByChance(float probability)
    {
        if (!IsFree || Time.Now - lastFallTime <= minDelayBetweenFalls) return;
        if (GameRandom.Happens(probability)) BumpOff(SkateVelocity);
    }

    IEnumerator<Wait> FallAfterSpin()
    {
        while (IsDoingTrick) yield return Wait.NextFrame;
        FallByChance(SpinFallChance);
    }
}
