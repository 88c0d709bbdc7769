namespace Mobbi.WorldAnimals;

/// <summary>
/// Shuffled deck of animals for the matching game, with two animals of each species. An animal is drawn only when the player first opens
/// its door, so that the deck controls how soon the player finds a pair.
/// </summary>
/// <param name="firstAnimals">First animal of each pair.</param>
/// <param name="secondAnimals">Second animal of each pair, in the same order.</param>
sealed class AnimalDeck(MatchingGameProp[] firstAnimals, MatchingGameProp[] secondAnimals)
{
    /// <summary>Indices of the species with no animal drawn yet.</summary>
    readonly List<int> unseenSpecies = [];

    /// <summary>Indices of the species with only the first animal drawn. The species drawn last is at the end.</summary>
    readonly List<int> unpairedSpecies = [];

    public IEnumerable<MatchingGameProp> All => firstAnimals.Concat(secondAnimals);

    public void Shuffle()
    {
        unseenSpecies.Clear();
        unseenSpecies.AddRange(Enumerable.Range(0, firstAnimals.Length));
        GameRandom.Shuffle(unseenSpecies);
        unpairedSpecies.Clear();
    }

    /// <summary>
    /// Draws the animal behind the first door of a turn: a new species, or the partner of an animal that the player has already seen.
    /// </summary>
    /// <param name="difficulty">Number of seen species up to which the animal is always of a new species.</param>
    public MatchingGameProp DrawFirst(int difficulty)
    {
        if (unpairedSpecies.Count == 0) return DrawNewSpecies();
        int seenCount = firstAnimals.Length - unseenSpecies.Count;
        bool revealsNewSpecies = unseenSpecies.Count > 0 && seenCount <= difficulty;
        return revealsNewSpecies ? DrawNewSpecies() : DrawPartner(candidateCount: unpairedSpecies.Count);
    }

    /// <summary>
    /// Draws the animal behind the second door of a turn. It is a new species while there are any left, so that the player does not find a
    /// pair by chance.
    /// </summary>
    public MatchingGameProp DrawSecond() =>
        unseenSpecies.Count > 0 ? DrawNewSpecies() : DrawPartner(candidateCount: unpairedSpecies.Count - 1);

    MatchingGameProp DrawNewSpecies()
    {
        int species = unseenSpecies[0];
        unseenSpecies.RemoveAt(0);
        unpairedSpecies.Add(species);
        return firstAnimals[species];
    }

    /// <summary>Draws the partner of a random animal that the player has already seen.</summary>
    /// <param name="candidateCount">Number of species to choose from, counted from the start of <see cref="unpairedSpecies"/>. 0 draws the
    /// first species.</param>
    MatchingGameProp DrawPartner(int candidateCount)
    {
        if (candidateCount > 1) unpairedSpecies.ShuffleRange(0, candidateCount - 1);
        int species = unpairedSpecies[0];
        unpairedSpecies.RemoveAt(0);
        return secondAnimals[species];
    }
}
