namespace Mobbi.Farm;

/// <summary>Water that flows out of the bucket and gradually runs dry. A new flow replaces the previous one.</summary>
sealed class BucketWater(BathTimeBucket bucket)
{
    Coroutine? flow;

    /// <summary>Spills water immediately.</summary>
    /// <param name="rate">Initial emission rate, in particles per second.</param>
    public void SpawnParticles(float rate, float seconds) =>
        bucket.Over(ref flow, seconds, progress => bucket.pourParticles.Rate = rate * (1 - progress));

    /// <summary>Pours water over an animal as soon as the bucket tilts.</summary>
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
