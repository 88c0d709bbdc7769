using System.Globalization;
using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Finds names that mean different things and yet sound alike. Each line of the recipe books speaks for one thing: whatever words stand in
/// it
/// may share a sound, and so may lines that say by <see cref="SoundRecipe.Meaning"/> that they are one thing.
/// </summary>
public static class SimilarSounds
{
    /// <summary>From here on a child takes one for the other.</summary>
    public const double SimilarityThreshold = .95;

    public readonly record struct Pair(double Similarity, string One, string Other)
    {
        public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Similarity:0.00}  {One,-32} {Other}");
    }

    /// <summary>The most alike first. What only colours the air of a place has no name among children, and is not looked at.</summary>
    public static List<Pair> Find(double alike = SimilarityThreshold)
    {
        var sounds = NamesOf(line => line.Kind != SoundKind.Ambience && line.Meaning is null).AsParallel()
            .Select(name => (Name: name, Imprint: new AudioFingerprint(RecipeBook.Synthesise(name)))).ToArray();
        return [.. Enumerable.Range(0, sounds.Length).AsParallel().SelectMany(i => sounds.Take(i)
            .Select(other => new Pair(other.Imprint.Similarity(sounds[i].Imprint), other.Name, sounds[i].Name)))
            .Where(pair => pair.Similarity >= alike).OrderByDescending(pair => pair.Similarity)];
    }

    /// <summary>A name for each line of all books that makes a sound and is wanted.</summary>
    public static IEnumerable<string> NamesOf(Func<SoundRecipe, bool> isWanted) => RecipeBook.All
        .Where(line => line.Recipe.Loudness > -90 && isWanted(line.Recipe)).Select(line => Example(line.Book, line.Recipe))
        .OfType<string>();

    /// <summary>A name that a line serves; none if others stand before it in all that it could serve.</summary>
    static string? Example(SoundBook? book, SoundRecipe recipe) => recipe.Words.Split(' ', StringSplitOptions.RemoveEmptyEntries)
        .Select(choice => string.Join('_', choice.Split('+').Where(word => word[0] != '-').Select(word => word.Trim('*')).Where(word =>
            word != "")))
        .Select(name => book is null ? name : book[name]).FirstOrDefault(name =>
            !name.EndsWith('/') && name != "" && RecipeBook.Find(new(name)) == recipe);
}
