namespace Mobbi.WorldAnimals;

/// <summary>Interface of animals in a matching game, each of which forms a pair with another animal.</summary>
public interface IMatchingGameProp
{
    /// <summary>Sets the index of the pair to which this animal belongs.</summary>
    void SetMatchingIndex(int i);

    /// <summary>Returns the index of the pair to which this animal belongs, or -1 if it has not been set.</summary>
    int GetMatchingIndex();

    /// <summary>Called when the player has opened the doors of this animal and its counterpart in the same turn.</summary>
    void Matched(MatchingGameProp other);

    /// <summary>Called when the player has opened the door of this animal and that of a non-matching animal in the same turn.</summary>
    void Mismatched(MatchingGameProp other);
}
