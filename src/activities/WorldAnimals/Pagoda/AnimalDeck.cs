namespace Mobbi.WorldAnimals;

/// <summary>
/// Shuffled animals of a pairs game, two of each species. An animal is only drawn when its door is first opened, so that the deck decides
/// how soon a pair is possible.
/// </summary>
/// <param name="firstAnimals">First animal of each pair.</param>
/// <param name="secondAnimals">Second animal of each pair, in the same order.</param>
sealed class AnimalDeck(MatchingGameProp[] firstAnimals, MatchingGameProp[] secondAnimals)
{
    /// <summary>Indices of the species that have not appeared in this game yet.</summary>
    readonly List<int> unseen = [];

    /// <summary>
    /// Indices of the species whose second animal has not appeared in this game yet. Those whose first animal has appeared come first.
    /// </summary>
    readonly List<int> unpaired = [];

    public IEnumerable<MatchingGameProp> All => firstAnimals.Concat(secondAnimals);

    public void Shuffle()
    {
        unseen.Clear();
        unseen.AddRange(Enumerable.Range(0, firstAnimals.Length));
        GameRandom.Shuffle(unseen);
        unpaired.Clear();
        unpaired.AddRange(unseen);
    }

    /// <summary>Returns either a new animal or the counterpart of a known one.</summary>
    /// <param name="isFirst">Whether the animal is the first one of a turn.</param>
    /// <param name="difficulty">Number of known species up to which the first animal of a turn is always new.</param>
    public MatchingGameProp Draw(bool isFirst, int difficulty)
    {
        int knownCount = firstAnimals.Length - unseen.Count;
        bool prefersNew = !isFirst || difficulty >= knownCount;
        bool isNewNeeded = isFirst && unseen.Count >= unpaired.Count;
        bool isNew = isNewNeeded || unseen.Count > 0 && prefersNew;
        return isNew ? DrawNew() : DrawCounterpart(includeLast: isFirst);
    }

    MatchingGameProp DrawNew()
    {
        var animal = firstAnimals[unseen[0]];
        unseen.RemoveAt(0);
        return animal;
    }

    /// <param name="includeLast">Whether the counterpart of the species that appeared last can be drawn.</param>
    MatchingGameProp DrawCounterpart(bool includeLast)
    {
        int knownCount = unpaired.Count - unseen.Count;
        int candidateCount = includeLast ? knownCount : knownCount - 1;
        if (candidateCount > 1) unpaired.ShuffleRange(0, candidateCount - 1);
        var animal = secondAnimals[unpaired[0]];
        unpaired.RemoveAt(0);
        return animal;
    }
}
