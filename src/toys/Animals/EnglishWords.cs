using System.Text;

namespace Toybox.Toys.Animals;

/// <summary>Splits English names into singular words.</summary>
static class EnglishWords
{
    static readonly Dictionary<string, string> irregularSingulars = new()
    {
        ["budgies"] = "budgie",
        ["geese"] = "goose",
        ["mice"] = "mouse",
    };

    // Plural endings with their singular forms. The first ending that matches is replaced.
    static readonly (string Plural, string Singular)[] endings =
        [("ies", "y"), ("ves", "f"), ("ches", "ch"), ("shes", "sh"), ("xes", "x"), ("uses", "us"), ("us", "us"), ("s", "")];

    /// <summary>Splits a name into lower-case singular words. "PugDogs" and "pug dog" both return "pug" and "dog".</summary>
    public static string[] Split(string name)
    {
        var spaced = new StringBuilder();
        foreach (char letter in name)
        {
            if (char.IsUpper(letter)) spaced.Append(' ');
            spaced.Append(char.IsLetter(letter) ? char.ToLowerInvariant(letter) : ' ');
        }
        return [.. spaced.ToString().Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(ToSingular)];
    }

    static string ToSingular(string word)
    {
        const int MinPluralLength = 4;
        if (irregularSingulars.TryGetValue(word, out string? singular)) return singular;
        if (word.Length < MinPluralLength) return word;
        foreach (var (pluralEnding, singularEnding) in endings)
            if (word.EndsWith(pluralEnding, StringComparison.Ordinal)) return word[..^pluralEnding.Length] + singularEnding;
        return word;
    }
}
