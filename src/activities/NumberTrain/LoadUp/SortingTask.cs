namespace Mobbi.NumberTrain;

/// <summary>Task of the load-up station, in which the player sorts bricks into carriages by colour.</summary>
/// <param name="totalNoOfLoadUpBricks">Number of bricks, including distractors.</param>
/// <param name="Distractors">Number of bricks whose colour matches no carriage, if there are enough colours.</param>
readonly record struct SortingTask(int Carriages, int totalNoOfLoadUpBricks, int Distractors)
{
    /// <summary>Sorting tasks in order of difficulty.</summary>
    static readonly SortingTask[] tiers = [new(1, 3, 1), new(2, 5, 0), new(2, 5, 1), new(2, 7, 2), new(3, 9, 2)];

    /// <summary>
    /// Returns the sorting task at a zero-based index. After the last predefined task, the number of distractors is random.
    /// </summary>
    public static SortingTask ForTier(int index) => index < tiers.Length ? tiers[index] : new(3, 9, GameRandom.Range(1, 4));

    /// <summary>Returns the colour index of each brick in the row, in random order.</summary>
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
