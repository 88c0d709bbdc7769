namespace Toybox;

/// <summary>
/// Fuzzy name matching: finds the name most similar to a requested one. Compares word by word, with stemming and synonyms.
/// </summary>
public static class FuzzyMatcher
{
    // Minimum similarity at which two names match, from 0 to 1.
    const float MinSimilarity = .3f;

    // Weight of a word that only occurs in the candidate, relative to other words.
    const float ExtraWordWeight = .3f;

    /// <summary>Returns the item with the most similar name, and the similarity from 0 to 1. Null if no name is similar enough.</summary>
    public static (T Item, float Similarity)? FindBest<T>(string name, IReadOnlyList<T> items, Func<T, string> nameOf)
    {
        (T Item, float Similarity)? best = null;
        foreach (var item in items)
        {
            float similarity = GetSimilarity(name, nameOf(item));
            bool isBetter = best is null || similarity > best.Value.Similarity;
            if (isBetter && similarity >= MinSimilarity) best = (item, similarity);
        }
        return best;
    }

    /// <summary>Returns the similarity of two names, from 0 to 1.</summary>
    public static float GetSimilarity(string requested, string candidate)
    {
        if (string.Equals(requested, candidate, StringComparison.OrdinalIgnoreCase)) return 1;
        string[] requestedWords = WordStemmer.GetStems(requested);
        string[] candidateWords = WordStemmer.GetStems(candidate);
        if (requestedWords.Length == 0 || candidateWords.Length == 0) return 0;
        float matched = 0;
        float total = 0;
        foreach (string word in requestedWords)
        {
            float weight = NameVocabulary.GetWeight(word);
            matched += weight * candidateWords.Max(other => NameVocabulary.GetSimilarity(word, other));
            total += weight;
        }
        foreach (string word in candidateWords)
        {
            bool isExtra = requestedWords.All(other => NameVocabulary.GetSimilarity(other, word) == 0);
            if (isExtra) total += ExtraWordWeight * NameVocabulary.GetWeight(word);
        }
        return matched / total;
    }
}
