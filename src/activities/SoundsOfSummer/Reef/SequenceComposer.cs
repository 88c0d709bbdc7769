namespace Mobbi.SoundsOfSummer;

/// <summary>Composes the random note sequences of the sea creatures' memory game.</summary>
static class SequenceComposer
{
    /// <summary>Rules for composing the note sequence of a level.</summary>
    /// <param name="Length">Number of notes in the sequence.</param>
    /// <param name="AddsCreature">Whether a new sea creature joins in this level.</param>
    /// <param name="HasRepeats">Whether the same creature can sing more than once.</param>
    readonly record struct Level(int Length, bool AddsCreature = false, bool HasRepeats = false);

    /// <summary>Zero-based index of the last level whose sequences always include every sea creature that has joined so far.</summary>
    const int LastLevelWithAllAddedCreatures = 3;

    /// <summary>Zero-based index of the first level with the notes in random order.</summary>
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

    /// <summary>Returns whether a new sea creature joins in a level.</summary>
    public static bool AddsCreature(int level) => levels[level].AddsCreature;

    /// <summary>Composes a random note sequence for a level, and returns the sea creatures in singing order.</summary>
    /// <param name="initial">Sea creatures that sing from the first level on.</param>
    /// <param name="added">Sea creatures that have joined in later levels.</param>
    /// <param name="newCreature">Sea creature that joins in this level and is always included, or null.</param>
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
