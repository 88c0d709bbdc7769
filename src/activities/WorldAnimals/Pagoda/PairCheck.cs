namespace Mobbi.WorldAnimals;

/// <summary>Compares the animals behind the two doors of a turn, and makes them react.</summary>
sealed class PairCheck(MatchingPairGameController game)
{
    /// <summary>Number of pairs found so far in all games. Selects the sound for the next pair.</summary>
    int pairCount;

    public void Compare(PagodaDoor firstDoor, PagodaDoor secondDoor)
    {
        var firstAnimal = firstDoor.MatchingGameProp!;
        var secondAnimal = secondDoor.MatchingGameProp!;
        bool isPair = firstAnimal.GetMatchingIndex() == secondAnimal.GetMatchingIndex();
        firstDoor.IsMatched = isPair;
        secondDoor.IsMatched = isPair;
        if (isPair) Reward(firstAnimal, secondAnimal);
        else Reject(firstAnimal, secondAnimal);
    }

    void Reward(MatchingGameProp first, MatchingGameProp second)
    {
        first.Matched(second);
        second.Matched(first);
        if (game.IsAllDoorMatched()) game.CelebrateLastPair();
        game.aSource.PlayOneShot(game.matchedClips[pairCount % game.matchedClips.Length]);
        pairCount++;
    }

    void Reject(MatchingGameProp first, MatchingGameProp second)
    {
        first.Mismatched(second);
        second.Mismatched(first);
        game.aSource.PlayOneShot(game.mismatchedSfx);
    }
}
