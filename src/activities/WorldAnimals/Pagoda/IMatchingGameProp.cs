namespace Mobbi.WorldAnimals;

/// <summary>Interface of objects in the pairs game that form a pair with another object.</summary>
public interface IMatchingGameProp
{
    /// <summary>Sets the index of the pair.</summary>
    void SetMatchingIndex(int i);

    /// <summary>Returns the index of the pair, or -1 if it has not been set.</summary>
    int GetMatchingIndex();

    /// <summary>Called when the player has opened this object's door and that of its counterpart in the same turn.</summary>
    void Matched(MatchingGameProp other);

    /// <summary>Called when the player has opened this object's door and that of a different animal in the same turn.</summary>
    void Mismatched(MatchingGameProp other);
}
