namespace Mobbi.WinterHoliday;

/// <summary>Falls now and then without any help, and mostly loses his balance when somebody takes his hands.</summary>
public sealed class ClumsySkater : Skater
{
    const float FirstFall = 2;
    const float FallCheck = 3;
    const float FallAfterSpin = .33f;

    /// <summary>How likely he falls, each time that he might.</summary>
    public float fallRate = .1f;

    public float minDelayBetweenFalls = 5;

    double lastFallTime;

    /// <summary>He asks nobody.</summary>
    public override Skater? GetOtherSkaterWithinDistance(float minDistance) => null;

    public override void TurnAroundSkater(Skater otherSkater, float turnDir, float spinTime)
    {
        base.TurnAroundSkater(otherSkater, turnDir, spinTime);
        Run(FallAfterwards());
    }

    public override void BumpOff(Vector3 bumpVelocity)
    {
        base.BumpOff(bumpVelocity);
        lastFallTime = Time.Now;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        CallEvery(FallCheck, () => MayFall(fallRate), FirstFall);
    }

    // Only from his feet.
    void MayFall(float chance)
    {
        if (IsFree && Time.Now - lastFallTime > minDelayBetweenFalls && Chance.Happens(chance)) BumpOff(SkateVelocity);
    }

    IEnumerator<Wait> FallAfterwards()
    {
        while (IsDoingTrick) yield return Wait.Frame;
        MayFall(FallAfterSpin);
    }
}
