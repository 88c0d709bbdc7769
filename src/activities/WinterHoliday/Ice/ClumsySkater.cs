namespace Mobbi.WinterHoliday;

/// <summary>A skater who falls at random, and often loses his balance when another skater takes his hands.</summary>
public sealed class ClumsySkater : Skater
{
    /// <summary>Time until the skater can fall for the first time, in seconds.</summary>
    const float FirstFall = 2;

    /// <summary>Time between two chances of a fall, in seconds.</summary>
    const float FallCheck = 3;

    /// <summary>Probability of a fall after a spin with a partner.</summary>
    const float FallAfterSpin = .33f;

    /// <summary>Probability of a fall at each chance.</summary>
    public float fallRate = .1f;

    /// <summary>Minimum time between two falls, in seconds.</summary>
    public float minDelayBetweenFalls = 5;

    double lastFallTime;

    /// <summary>Returns null, because the clumsy skater does not ask others to spin.</summary>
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
        CallEvery(FallCheck, () => FallByChance(fallRate), FirstFall);
    }

    // Makes the skater fall with a probability. Does nothing if he does not skate, or has fallen recently.
    void FallByChance(float probability)
    {
        if (!IsFree || Time.Now - lastFallTime <= minDelayBetweenFalls) return;
        if (Chance.Happens(probability)) BumpOff(SkateVelocity);
    }

    IEnumerator<Wait> FallAfterwards()
    {
        while (IsDoingTrick) yield return Wait.Frame;
        FallByChance(FallAfterSpin);
    }
}
