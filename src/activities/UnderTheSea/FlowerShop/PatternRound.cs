namespace Mobbi.UnderTheSea;

/// <summary>Settings for a round of the pattern game.</summary>
/// <param name="CompletePattern">Colour index of the flower in each slot.</param>
/// <param name="OccupiedSlots">Whether the fish fills each slot. The player fills the others.</param>
/// <param name="Options">Colour indices of the flowers that the player can choose from.</param>
public sealed record PatternRound(int[] CompletePattern, bool[] OccupiedSlots, int[] Options)
{
    const int ColourCount = 5;
    const int LaterOptionCount = 7;

    // Each letter stands for a colour. The colours are chosen at random for each round.
    static readonly (string Pattern, int PlantedCount, string Options)[] firstRounds =
    [
        ("ABABAB", 5, "B"),
        ("ABABAB", 3, "AABB"),
        ("ABABAB", 2, "AABBCCD"),
        ("ABCABC", 4, "AABBCC"),
        ("ABCABC", 4, "ABCDE"),
        ("AABBAABB", 5, "AABB"),
        ("AABBAABB", 5, "AABBCCD"),
        ("AABAABAA", 4, "AAABBB"),
        ("AABAABAA", 4, "AAABBCC"),
        ("ABBABBAB", 4, "AAABBB"),
        ("ABBABBAB", 4, "AABBBCC"),
    ];

    static readonly string[] laterPatterns = ["ABABABAB", "ABCABCAB", "AABBAABB", "AABAABAA", "ABBABBAB"];

    /// <summary>Creates a round. The first rounds have fixed patterns of increasing difficulty, and later ones are random.</summary>
    /// <param name="index">Zero-based index of the round.</param>
    public static PatternRound Create(int index)
    {
        var colours = RandomExtension.GetRandomNumbers(ColourCount, ColourCount, allowRepeat: false);
        var (pattern, plantedCount, options) = index < firstRounds.Length ? firstRounds[index] : CreateLaterRound();
        bool[] occupiedSlots = [.. pattern.Select((_, i) => i < plantedCount)];
        return new(ToColours(pattern), occupiedSlots, ToColours(options));

        int[] ToColours(string letters) => [.. letters.Select(letter => colours[letter - 'A'])];
    }

    static (string Pattern, int PlantedCount, string Options) CreateLaterRound()
    {
        string pattern = GameRandom.Pick(laterPatterns);
        int plantedCount = GameRandom.Range(3, 5);
        // The missing flowers are always among the options. The other options are random.
        string options = pattern[plantedCount..];
        while (options.Length < LaterOptionCount) options += (char)('A' + GameRandom.Range(0, ColourCount));
        return (pattern, plantedCount, options);
    }
}
