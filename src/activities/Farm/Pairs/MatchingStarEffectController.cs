namespace Mobbi.Farm;

/// <summary>Shows a ring of stars around each card of a matched pair. The rings come from an object pool.</summary>
public sealed class MatchingStarEffectController : Component
{
    /// <summary>Inactive template that is cloned for the pool of star rings.</summary>
    public MatchingStarEffect starEffect = null!;

    readonly List<MatchingStarEffect> pool = [];

    public void RespawnStarEffect(IReadOnlyList<Card> matchingCards, int round)
    {
        foreach (var (i, card) in matchingCards.Index()) After((i + 1) * .1f, () => TakeEffectFromPool().AnimateMatchingStar(card, round));
    }

    public void Dispose()
    {
        StopCoroutines();
        foreach (var effect in pool) effect.Object.IsActive = false;
    }

    MatchingStarEffect TakeEffectFromPool()
    {
        if (pool.Find(effect => !effect.Object.IsActive) is { } idle) return idle;
        pool.Add(starEffect.Object.Copy(starEffect.Transform.Parent).Require<MatchingStarEffect>());
        return pool[^1];
    }
}
