using static Mobbi.Farm.MatchingGameController;

namespace Mobbi.Farm;

/// <summary>Controls the two hearts that appear when the player matches an animal with its baby. Touching one heart pops both.</summary>
public sealed class HeartEffectController : Component
{
    /// <summary>Hearts for the two cards of a matched pair, inactive while hidden.</summary>
    public HeartEffect[] hearts = [];

    public ParticleSystem heartParticles = null!;

    /// <summary>Shows the hearts for a matched pair.</summary>
    /// <param name="cardsPositions">Positions of the two cards, in world space.</param>
    public void BeginHeartEffect(IReadOnlyList<Vector3> cardsPositions)
    {
        ReturnAll();
        RunCoroutine(SendOutHearts(cardsPositions));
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

    IEnumerator<Wait> SendOutHearts(IReadOnlyList<Vector3> cardsPositions)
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
