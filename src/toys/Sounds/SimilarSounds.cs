using System.Globalization;
using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Finds sounds with different meanings that are easily confused. Sounds are allowed to be similar if they have the same recipe or a common
/// <see cref="SoundRecipe.SharedSound"/>.
/// </summary>
public static class SimilarSounds
{
    /// <summary>Minimum similarity at which children confuse two sounds, from 0 to 1.</summary>
    public const double SimilarityThreshold = .95;

    public readonly record struct Pair(double Similarity, string First, string Second)
    {
        public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Similarity:0.00}  {First,-32} {Second}");
    }

    /// <summary>Returns all pairs of sounds that are too similar, most similar first. Ignores ambiences.</summary>
    /// <param name="threshold">Minimum similarity of a pair, from 0 to 1.</param>
    public static List<Pair> Find(double threshold = SimilarityThreshold)
    {
        string[] names = [.. GetNames(recipe => recipe.Kind != SoundKind.Ambience && recipe.SharedSound is null)];
        AudioFingerprint[] fingerprints =
            [.. names.AsParallel().AsOrdered().Select(name => new AudioFingerprint(SoundSynthesis.Generate(name)))];
        var pairs = Enumerable.Range(0, names.Length).AsParallel().SelectMany(ComparePredecessors);
        return [.. pairs.Where(pair => pair.Similarity >= threshold).OrderByDescending(pair => pair.Similarity)];

        // Compares a sound with all sounds before it, so that each pair is compared once.
        IEnumerable<Pair> ComparePredecessors(int second)
        {
            for (int first = 0; first < second; first++)
                yield return new(fingerprints[first].GetSimilarity(fingerprints[second]), names[first], names[second]);
        }
    }

    /// <summary>Returns an example sound name for each recipe that meets a condition. Skips silent recipes.</summary>
    public static IEnumerable<string> GetNames(Func<SoundRecipe, bool> isWanted) => RecipeBook.All
        .Where(entry => !entry.Recipe.IsSilent && isWanted(entry.Recipe))
        .Select(entry => FindExample(entry.Book, entry.Recipe)).OfType<string>();

    /// <summary>Returns a sound name that selects the recipe, or null if other recipes take precedence for all of its keywords.</summary>
    static string? FindExample(SoundBook? book, SoundRecipe recipe)
    {
        foreach (string pattern in recipe.Words.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            string name = CreateMatchingName(pattern);
            if (name == "") continue;
            if (book is not null) name = book[name];
            if (RecipeBook.Find(new(name)) == recipe) return name;
        }
        return null;
    }

    // Creates a sound name from the words that a pattern requires. "un*+click+-crab" becomes "un_click".
    static string CreateMatchingName(string pattern)
    {
        var requiredWords = pattern.Split('+').Where(word => word[0] != '-').Select(word => word.Trim('*'));
        return string.Join('_', requiredWords.Where(word => word != ""));
    }
}
