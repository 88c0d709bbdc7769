using System.Collections.Concurrent;

namespace Toybox;

/// <summary>Splits animation names into word stems. For example, "DoWaving" and "wave_loop" have a stem in common.</summary>
static class WordStemmer
{
    /// <summary>Stop words, which say nothing about the movement in an animation.</summary>
    static readonly string[] stopWords =
        ["a", "and", "ani", "anim", "animation", "cs", "do", "in", "is", "of", "on", "state", "the", "to", "trigger"];

    static readonly ConcurrentDictionary<string, string[]> stemsOfNames = [];

    /// <summary>Returns the stems of the words in a name, in lower case and without stop words.</summary>
    public static string[] GetStems(string name) =>
        stemsOfNames.GetOrAdd(name, static name => [.. SplitIntoWords(name).Where(static word => !stopWords.Contains(word)).Select(Stem)]);

    /// <summary>Splits a name into lower-case words at capitals, digits and separators.</summary>
    static IEnumerable<string> SplitIntoWords(string name)
    {
        int start = 0;
        for (int end = 1; end <= name.Length; end++)
        {
            if (end < name.Length && !IsWordBoundary(name[end - 1], name[end])) continue;
            if (char.IsLetter(name[start])) yield return name[start..end].ToLowerInvariant();
            start = end;
        }
    }

    static bool IsWordBoundary(char previous, char next)
    {
        bool isCamelCase = char.IsLower(previous) && char.IsUpper(next);
        return isCamelCase || !char.IsLetter(previous) || !char.IsLetter(next);
    }

    /// <summary>Returns the stem of a lower-case English word.</summary>
    static string Stem(string word)
    {
        const int MinStemLength = 3;
        foreach (string ending in (ReadOnlySpan<string>)["ing", "ed", "es", "s", "e"])
            if (word.Length >= ending.Length + MinStemLength && word.EndsWith(ending, StringComparison.Ordinal))
                return RemoveDoubledConsonant(word[..^ending.Length]);
        return word;
    }

    /// <summary>Shortens a doubled consonant at the end: "hopp" becomes "hop", but "fall" and "pass" stay the same.</summary>
    static string RemoveDoubledConsonant(string stem)
    {
        bool isDoubled = stem.Length > 3 && stem[^1] == stem[^2] && stem[^1] is not ('l' or 's');
        return isDoubled ? stem[..^1] : stem;
    }
}
