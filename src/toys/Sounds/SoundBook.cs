namespace Toybox.Toys.Sounds;

/// <summary>
/// The recipes, tunes and events that one play set brings along. They go before the shared ones, but only for its own names:
/// "farm/door_open", and those that it claims. For whatever it leaves open, the shared books are asked.
/// </summary>
/// <param name="title">What stands before the slash in its names.</param>
public sealed class SoundBook(string title)
{
    static readonly Lock installLock = new();

    // Replaced as a whole, since sounds are made on any core.
    static volatile SoundBook[] installed = [];

    static SoundBook() => World.Resetting += static () => installed = [];

    internal static IReadOnlyList<SoundBook> Installed => installed;

    public string Title => title;

    /// <summary>Names without its title that are its own too, written like the words of a recipe: "treatit checkup".</summary>
    public string ClaimedWords
    {
        get;
        init => (field, claimQuery) = (value, new(value));
    } = "";

    /// <summary>The first line that fits serves.</summary>
    public IReadOnlyList<SoundRecipe> Recipes { get; init; } = [];

    /// <summary>Scores by the word that asks for them: "mus_harvest_loop" plays "harvest".</summary>
    public Dictionary<string, string> Tunes { get; init; } = [];

    /// <summary>What events of these very names do, in place of playing the sound that they are named after.</summary>
    public Dictionary<string, Action<Transform?>> Events { get; init; } = [];

    readonly WordQuery claimQuery = new("");

    /// <summary>The full name of one of its sounds, for all that take a name.</summary>
    public string this[string id] => $"{title}/{id}";

    /// <summary>Makes it known. A play set does so when it is registered; a second time changes nothing.</summary>
    public SoundBook Install()
    {
        lock (installLock)
        {
            var namesake = FindByTitle(title);
            if (namesake is null) installed = [.. installed, this];
            else if (namesake != this) throw new InvalidOperationException($"There is another sound book titled '{title}'.");
        }
        return this;
    }

    public SoundClip Clip(string id) => Sound.Clip(Install()[id]);

    internal static SoundBook? FindByTitle(string title) =>
        Array.Find(installed, book => book.Title.Equals(title, StringComparison.OrdinalIgnoreCase));

    /// <summary>Whose name it is; none for a shared one.</summary>
    internal static SoundBook? FindFor(SoundName name) =>
        name.Book is { } title ? FindByTitle(title) : Array.Find(installed, book => book.claimQuery.Matches(name));

    internal static SoundRecipe? RecipeFor(SoundName name) => FindFor(name)?.Recipes.FirstOrDefault(recipe => recipe.Matches(name));

    /// <summary>The full name of the book's own tune that a name asks for.</summary>
    internal static string? TuneFor(SoundName name) =>
        FindFor(name) is { } book && book.Tunes.Keys.FirstOrDefault(name.Has) is { } tune ? book[tune] : null;

    internal static Action<Transform?>? ActionFor(string name)
    {
        foreach (var book in installed)
            if (book.Events.TryGetValue(name, out var deed)) return deed;
        return null;
    }
}
