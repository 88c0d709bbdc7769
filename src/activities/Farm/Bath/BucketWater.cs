namespace Mobbi.Farm;

/// <summary>Water that flows from the bucket until it runs dry. A new flow replaces the current one.</summary>
sealed class BucketWater(BathTimeBucket bucket)
{
    Coroutine? flow;

    /// <summary>Spills water immediately.</summary>
    /// <param name="rate">Initial emission rate, in particles per second.</param>
    /// <param name="seconds">Duration of the flow, in seconds.</param>
    public void SpawnParticles(float rate, float seconds) =>
        bucket.Over(ref flow, seconds, progress => bucket.pourParticles.Rate = rate * (1 - progress));

    /// <summary>Pours water over an animal once the bucket has tilted.</summary>
    public void Pour() => bucket.Restart(ref flow, PourWhenTilted());

    public void Stop() => SpawnParticles(rate: 0, seconds: 0);

    IEnumerator<Wait> PourWhenTilted()
    {
        const float Rate = 40;
        const float Seconds = 1.5f;
        yield return Wait.Until(() => bucket.animator.IsInState("Pour"));
        yield return bucket.Over(Seconds, progress => bucket.pourParticles.Rate = Rate * (1 - progress));
    }
}
