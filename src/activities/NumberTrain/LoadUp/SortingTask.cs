namespace Mobbi.NumberTrain;

/// <summary>Sorting task at the load-up station, in which the player sorts bricks into carriages by colour.</summary>
/// <param name="totalNoOfLoadUpBricks">Number of bricks, including distractors.</param>
/// <param name="Distractors">Number of bricks that match no carriage, provided that there are enough colours.</param>
readonly record struct SortingTask(int Carriages, int totalNoOfLoadUpBricks, int Distractors)
{
    /// <summary>Predefined tasks in order of difficulty.</summary>
    static readonly SortingTask[] tiers = [new(1, 3, 1), new(2, 5, 0), new(2, 5, 1), new(2, 7, 2), new(3, 9, 2)];

    /// <summary>Returns the task for a difficulty level. Levels beyond the predefined ones have a random number of distractors.</summary>
    /// <param name="index">Zero-based index of the level.</param>
    public static SortingTask ForTier(int index) => index < tiers.Length ? tiers[index] : new(3, 9, GameRandom.Range(1, 4));

    /// <summary>Returns a colour index for each brick in the row, in random order.</summary>
    /// <param name="colourIndices">Colour indices of the carriages, followed by those of the distractors.</param>
    public List<int> AssignColours(List<int> colourIndices)
    {
        int matchingCount = totalNoOfLoadUpBricks - Distractors;
        List<int> brickColourIndices = [];
        for (int i = 0; i < totalNoOfLoadUpBricks; i++)
        {
            bool isDistractor = i >= matchingCount;
            int choice = isDistractor ? Carriages + i % Distractors : i % Carriages;
            brickColourIndices.Add(colourIndices[choice]);
        }
        brickColourIndices.Shuffle();
        return brickColourIndices;
    }
}
