namespace Mobbi.SummerAdventure;

/// <summary>Settings for the random patterns of a level in the conga game.</summary>
/// <param name="AnimalAmount">Number of dancers in the pattern, from 3 to 5.</param>
/// <param name="AnimalVariation">Number of different species. With <paramref name="RandomPairs"/>, decides between one and two
/// pairs.</param>
/// <param name="RandomPairs">Whether the pattern contains pairs of the same species.</param>
/// <param name="RandomThrees">Whether the pattern contains three dancers of the same species.</param>
sealed record LevelSettings(int AnimalAmount, int AnimalVariation, bool RandomPairs = false, bool RandomThrees = false)
{
    const int MinAmount = 3, MaxAmount = 5;

    int Amount => Math.Clamp(AnimalAmount, MinAmount, MaxAmount);

    // Patterns of the minimum length never repeat a species.
    bool CanRepeat => Amount > MinAmount;

    /// <summary>Number of pairs in the pattern. A pair is two dancers of the same species.</summary>
    int PairCount
    {
        get
        {
            if (!CanRepeat || !RandomPairs) return 0;
            bool hasSpaceForTwo = Amount - AnimalVariation >= 2 && !RandomThrees;
            return hasSpaceForTwo ? 2 : 1;
        }
    }

    /// <summary>Creates a random pattern and returns its dancers from left to right.</summary>
    /// <param name="options">Dancers to choose from.</param>
    public List<AnimalOption> CreatePattern(IEnumerable<AnimalOption> options)
    {
        var pattern = new PatternBuilder(options);
        if (CanRepeat && RandomThrees) pattern.AddTriple();
        for (int i = 0; i < PairCount; i++) pattern.AddPair();
        return pattern.Complete(Amount);
    }
}
