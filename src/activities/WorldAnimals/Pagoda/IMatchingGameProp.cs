namespace Mobbi.WorldAnimals;

/// <summary>Somebody of whom there are two.</summary>
public interface IMatchingGameProp
{
    void SetMatchingIndex(int i);

    int GetMatchingIndex();

    void Matched(MatchingGameProp other);

    void Mismatched(MatchingGameProp other);
}
