namespace Mobbi.WorldAnimals;

/// <summary>Member of a pair in the pairs game.</summary>
public interface IMatchingGameProp
{
    /// <summary>Sets the index of the pair.</summary>
    void SetMatchingIndex(int i);

    /// <summary>Returns the index of the pair, or -1 if it has not been set.</summary>
    int GetMatchingIndex();

    /// <summary>Called when the doors of a pair have been opened in the same turn.</summary>
    void Matched(MatchingGameProp other);

    /// <summary>Called when the doors of two different animals have been opened in the same turn.</summary>
    void Mismatched(MatchingGameProp other);
}
