namespace Mobbi.WorldAnimals;

/// <summary>
/// Shuffled deck of animals for a matching game, with two animals of each species. An animal is only drawn when the player first opens its
/// door, so that the deck can control how soon the player finds a pair.
/// </summary>
/// <param name="firstAnimals">First animal of each pair.</param>
/// <param name="secondAnimals">Second animal of each pair, in the same order.</param>
sealed class AnimalDeck(MatchingGameProp[] firstAnimals, MatchingGameProp[] secondAnimals)
{
    /// <summary>Indices of the species of which no animal has been drawn yet.</summary>
    readonly List<int> unseen = [];

    /// <summary>Indices of the species of which fewer than two animals have been drawn. Species with one drawn animal come first.</summary>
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

    /// <summary>
    /// Draws the next animal: either one of a new species, or the second animal of a species that the player has already seen.
    /// </summary>
    /// <param name="isFirst">Whether the animal is behind the first door of a turn.</param>
    /// <param name="difficulty">Number of seen species up to which the first door of a turn always reveals a new species.</param>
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

    /// <summary>Draws the second animal of a random species that the player has already seen.</summary>
    /// <param name="includeLast">Whether the species that was drawn last is included.</param>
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
