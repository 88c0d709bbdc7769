namespace Mobbi.WorldAnimals;

/// <summary>Animal in a matching game, which forms a pair with another animal.</summary>
public interface IMatchingGameProp
{
    /// <summary>Sets the index of this animal's pair.</summary>
    void SetMatchingIndex(int i);

    /// <summary>Returns the index of this animal's pair, or -1 if it has not been set.</summary>
    int GetMatchingIndex();

    /// <summary>Called when the player opens the doors of this animal and its match in the same turn.</summary>
    void Matched(MatchingGameProp other);

    /// <summary>Called when the player opens the doors of this animal and a non-matching animal in the same turn.</summary>
    void Mismatched(MatchingGameProp other);
}
