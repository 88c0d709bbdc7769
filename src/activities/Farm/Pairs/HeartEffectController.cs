using static Mobbi.Farm.MatchingGameController;

namespace Mobbi.Farm;

/// <summary>The two hearts of an animal that has found its baby. A press on either pops both.</summary>
public sealed class HeartEffectController : Component
{
    /// <summary>One for each card of a pair, switched off.</summary>
    public HeartEffect[] hearts = [];
    public ParticleSystem heartParticles = null!;

    /// <param name="cardsPositions">In the world.</param>
    public void BeginHeartEffect(IReadOnlyList<Vector3> cardsPositions)
    {
        ReturnAll();
        Run(Release(cardsPositions));
    }

    public void Dispose()
    {
        ReturnAll();
        heartParticles.Stop(clear: true);
    }

    protected override void OnStarted()
    {
        foreach (var heart in hearts) heart.OnTap += Pop;
    }

    IEnumerator<Wait> Release(IReadOnlyList<Vector3> cardsPositions)
    {
        foreach (var (heart, position) in hearts.Zip(cardsPositions))
        {
            yield return Wait.Seconds(.1f);
            heart.Object.IsActive = true;
            heart.AnimateHeart(position, ReturnAll);
        }
    }

    void Pop()
    {
        MatchingGameController.Instance.PlaySFX(AudioId.heart_pop);
        heartParticles.Play();
        ReturnAll();
    }

    void ReturnAll()
    {
        StopCoroutines();
        foreach (var heart in hearts) heart.Object.IsActive = false;
    }
}
