using System.Collections.Concurrent;

namespace Toybox;

/// <summary>Splits animation names into word stems. For example, "DoWaving" and "wave_loop" have a stem in common.</summary>
static class WordStemmer
{
    static readonly string[] ignoredWords =
        ["a", "and", "ani", "anim", "animation", "cs", "do", "in", "is", "of", "on", "state", "the", "to", "trigger"];

    static readonly ConcurrentDictionary<string, string[]> knownNames = [];

    /// <summary>Splits a name at capitals, digits and separators. Returns the stems of its words.</summary>
    public static string[] SplitIntoWords(string name) => knownNames.GetOrAdd(name, static name =>
    {
        var words = new List<string>();
        int start = 0;
        for (int i = 1; i <= name.Length; i++)
        {
            bool isBetweenLetters = i < name.Length && char.IsLetter(name[i]) && char.IsLetter(name[i - 1]);
            bool isBeforeCapital = isBetweenLetters && char.IsUpper(name[i]) && char.IsLower(name[i - 1]);
            if (isBetweenLetters && !isBeforeCapital) continue;
            string word = name[start..i].Trim('_', '-', ' ').ToLowerInvariant();
            if (word.Length > 0 && char.IsLetter(word[0]) && Array.IndexOf(ignoredWords, word) < 0) words.Add(Stem(word));
            start = i;
        }
        return [.. words];
    });

    /// <summary>Returns the stem of a lower-case English word.</summary>
    static string Stem(string word)
    {
        foreach (string ending in (ReadOnlySpan<string>)["ing", "ed", "es", "s", "e"])
        {
            if (word.Length < ending.Length + 3 || !word.EndsWith(ending, StringComparison.Ordinal)) continue;
            word = word[..^ending.Length];
            // A doubled consonant becomes a single one: "hopping" becomes "hop", but "falling" becomes "fall".
            if (word.Length > 3 && word[^1] == word[^2] && word[^1] is not ('l' or 's')) word = word[..^1];
            break;
        }
        return word;
    }
}
