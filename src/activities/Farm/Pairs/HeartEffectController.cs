using static Mobbi.Farm.MatchingGameController;

namespace Mobbi.Farm;

/// <summary>
/// Controls the two hearts that appear when the player matches an animal with its baby. Touching one heart pops them all.
/// </summary>
public sealed class HeartEffectController : Component
{
    /// <summary>
    /// Hearts for the cards of matched pairs, inactive while hidden. Needs four, because the hearts of two pairs can be visible at a time.
    /// </summary>
    public HeartEffect[] hearts = [];

    public ParticleSystem heartParticles = null!;

    /// <summary>Shows the hearts for a matched pair.</summary>
    /// <param name="cardsPositions">Positions of the two cards, in world space.</param>
    public void BeginHeartEffect(IReadOnlyList<Vector3> cardsPositions) => RunCoroutine(SendOutHearts(cardsPositions));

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
        foreach (var position in cardsPositions)
        {
            yield return Wait.Seconds(.1f);
            if (Array.Find(hearts, static heart => !heart.Object.IsActive) is not { } heart) yield break;
            heart.Object.IsActive = true;
            heart.Transform.MoveToFront();
            heart.AnimateHeart(position, () => heart.Object.IsActive = false);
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
