namespace Mobbi.SummerAdventure;

/// <summary>Settings for the random patterns of a conga level.</summary>
/// <param name="AnimalAmount">Number of dancers in the pattern: 3, 4 or 5.</param>
/// <param name="AnimalVariation">Number of different species. Together with <paramref name="RandomPairs"/>, it determines the number of
/// pairs.</param>
/// <param name="RandomPairs">Whether some species occur twice.</param>
/// <param name="RandomThrees">Whether a species occurs three times.</param>
sealed record LevelSettings(int AnimalAmount, int AnimalVariation, bool RandomPairs = false, bool RandomThrees = false)
{
    const int MinAmount = 3, MaxAmount = 5;

    int Amount => Math.Clamp(AnimalAmount, MinAmount, MaxAmount);

    // Patterns of the minimum length never repeat a species.
    bool CanRepeat => Amount > MinAmount;

    /// <summary>Number of pairs (species that occur twice) in the pattern.</summary>
    int PairCount
    {
        get
        {
            if (!CanRepeat || !RandomPairs) return 0;
            bool hasSpaceForTwo = Amount - AnimalVariation >= 2 && !RandomThrees;
            return hasSpaceForTwo ? 2 : 1;
        }
    }

    /// <summary>Creates a random pattern, and returns its dancers from left to right.</summary>
    public List<AnimalOption> CreatePattern(IEnumerable<AnimalOption> options)
    {
        var pattern = new PatternBuilder(options);
        if (CanRepeat && RandomThrees) pattern.AddTriple();
        for (int i = 0; i < PairCount; i++) pattern.AddPair();
        return pattern.Complete(Amount);
    }
}
