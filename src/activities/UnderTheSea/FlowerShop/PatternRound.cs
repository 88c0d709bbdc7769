namespace Mobbi.UnderTheSea;

/// <summary>A round of the pattern game: the colour of each slot, the slots that the fish fills, and the flowers to choose from.</summary>
public sealed record PatternRound(int[] CompletePattern, bool[] OccupiedSlots, int[] Options)
{
    const int ColourCount = 5;
    const int RandomOptions = 7;

    // Letters stand for colours, which are drawn anew for each round.
    static readonly (string Pattern, int Planted, string Options)[] firstRounds =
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

    /// <param name="index">0 for the first round.</param>
    public static PatternRound Create(int index)
    {
        var colours = RandomExtension.GetRandomNumbers(ColourCount, ColourCount, false);
        var (pattern, planted, options) = index < firstRounds.Length ? firstRounds[index] : CreateRandom();
        return new(Coloured(pattern), [.. pattern.Select((_, i) => i < planted)], Coloured(options));

        int[] Coloured(string letters) => [.. letters.Select(letter => colours[letter - 'A'])];
    }

    static (string Pattern, int Planted, string Options) CreateRandom()
    {
        string pattern = Chance.Pick(laterPatterns);
        int planted = Chance.Range(3, 5);
        string options = pattern[planted..];
        while (options.Length < RandomOptions) options += (char)('A' + Chance.Range(0, ColourCount));
        return (pattern, planted, options);
    }
}
