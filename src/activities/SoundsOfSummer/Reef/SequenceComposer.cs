namespace Mobbi.SoundsOfSummer;

/// <summary>Generates the random sequences of notes that the sea creatures sing in the memory game.</summary>
static class SequenceComposer
{
    /// <summary>Rules for the sequence of a level in the memory game.</summary>
    /// <param name="Length">Number of notes in the sequence.</param>
    /// <param name="AddsCreature">Whether a new creature joins.</param>
    /// <param name="HasRepeats">Whether a creature can sing more than once.</param>
    readonly record struct Level(int Length, bool AddsCreature = false, bool HasRepeats = false);

    /// <summary>Zero-based index of the last level in which every sequence contains all sea creatures that have joined.</summary>
    const int LastLevelWithAllAddedCreatures = 3;

    /// <summary>Zero-based index of the first level in which the sea creatures sing in random order.</summary>
    const int FirstShuffledLevel = 2;

    static readonly Level[] levels =
    [
        new(Length: 2),
        new(Length: 3),
        new(Length: 3, AddsCreature: true),
        new(Length: 4, AddsCreature: true),
        new(Length: 4),
        new(Length: 4, AddsCreature: true),
        new(Length: 5),
        new(Length: 6, HasRepeats: true),
        new(Length: 7, HasRepeats: true),
    ];

    /// <summary>Returns whether a new sea creature joins the game in a level.</summary>
    public static bool AddsCreature(int level) => levels[level].AddsCreature;

    /// <summary>Returns a random sequence for a level: the sea creatures that sing its notes, in order.</summary>
    /// <param name="initial">Sea creatures that already sing in the first level.</param>
    /// <param name="added">Sea creatures that have joined in a later level.</param>
    /// <param name="newCreature">Sea creature that joins in this level and always sings, or null.</param>
    public static List<SequenceCreature_UNDE> Compose(int level, List<SequenceCreature_UNDE> initial, List<SequenceCreature_UNDE> added,
        SequenceCreature_UNDE? newCreature)
    {
        var (length, _, hasRepeats) = levels[level];
        bool allAddedCreaturesSing = level <= LastLevelWithAllAddedCreatures;
        var sequence = added.FindAll(creature => allAddedCreaturesSing || creature == newCreature);
        List<SequenceCreature_UNDE> candidates = [.. initial.Concat(added).Except(sequence)];
        while (sequence.Count < length)
        {
            var creature = GameRandom.Pick(candidates);
            if (!hasRepeats) candidates.Remove(creature);
            sequence.Add(creature);
        }
        if (level >= FirstShuffledLevel) GameRandom.Shuffle(sequence);
        return sequence;
    }
}
