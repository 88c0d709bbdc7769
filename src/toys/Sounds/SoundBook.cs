namespace Toybox.Toys.Sounds;

/// <summary>
/// Sound recipes, tunes and sound events of an activity. They have priority over the shared ones, but only for names such as
/// "farm/door_open" and for <see cref="ClaimedWords"/>. Names without a match use the shared recipes.
/// </summary>
/// <param name="title">Title that stands before the slash in the names.</param>
public sealed class SoundBook(string title)
{
    static readonly Lock installLock = new();

    // Replaced as a whole, since sounds are generated on several threads.
    static volatile SoundBook[] installed = [];

    static SoundBook() => World.Resetting += static () => installed = [];

    internal static IReadOnlyList<SoundBook> Installed => installed;

    public string Title => title;

    /// <summary>Words of names without a title that also belong to this book, in the format of a recipe: "treatit checkup".</summary>
    public string ClaimedWords
    {
        get;
        init
        {
            field = value;
            claimQuery = new(value);
        }
    } = "";

    /// <summary>Recipes of the book. The first one that matches a name is used.</summary>
    public IReadOnlyList<SoundRecipe> Recipes { get; init; } = [];

    /// <summary>Scores by the word that selects them: "mus_harvest_loop" plays "harvest".</summary>
    public Dictionary<string, string> Tunes { get; init; } = [];

    /// <summary>Actions of sound events, by name. An event without an action plays the sound of the same name.</summary>
    public Dictionary<string, Action<Transform?>> Events { get; init; } = [];

    readonly WordQuery claimQuery = new("");

    /// <summary>Returns the full name of a sound of this book.</summary>
    public string this[string id] => $"{title}/{id}";

    /// <summary>Registers the book. Further calls have no effect.</summary>
    public SoundBook Install()
    {
        lock (installLock)
        {
            var existing = FindByTitle(title);
            if (existing is null) installed = [.. installed, this];
            else if (existing != this) throw new InvalidOperationException($"There is another sound book titled '{title}'.");
        }
        return this;
    }

    public SoundClip Clip(string id) => Sound.Clip(Install()[id]);

    internal static SoundBook? FindByTitle(string title) =>
        Array.Find(installed, book => book.Title.Equals(title, StringComparison.OrdinalIgnoreCase));

    /// <summary>Returns the book that a name belongs to, or null for a shared name.</summary>
    internal static SoundBook? FindFor(SoundName name) =>
        name.Book is { } title ? FindByTitle(title) : Array.Find(installed, book => book.claimQuery.Matches(name));

    internal static SoundRecipe? RecipeFor(SoundName name) => FindFor(name)?.Recipes.FirstOrDefault(recipe => recipe.Matches(name));

    /// <summary>Returns the full name of the book's tune for a name, or null.</summary>
    internal static string? TuneFor(SoundName name)
    {
        if (FindFor(name) is not { } book || book.Tunes.Keys.FirstOrDefault(name.Has) is not { } tune) return null;
        return book[tune];
    }

    internal static Action<Transform?>? ActionFor(string name)
    {
        foreach (var book in installed)
            if (book.Events.TryGetValue(name, out var action)) return action;
        return null;
    }
}
