namespace Toybox.Toys.Sounds;

/// <summary>Registry of the sound books (sets of sound recipes and tunes) of all activities that have been opened. Thread-safe.</summary>
static class InstalledBooks
{
    static readonly Lock addLock = new();

    // Copy-on-write: the array is replaced and never modified, so that it can be read without a lock.
    static volatile SoundBook[] books = [];

    static InstalledBooks() => World.Resetting += static () => books = [];

    public static IReadOnlyList<SoundBook> All => books;

    /// <summary>Registers a sound book, unless it is already registered.</summary>
    public static void Add(SoundBook book)
    {
        lock (addLock)
        {
            var existing = FindByTitle(book.Title);
            if (existing is null) books = [.. books, book];
            else if (existing != book) throw new InvalidOperationException($"There is another sound book titled '{book.Title}'.");
        }
    }

    public static SoundBook? FindByTitle(string title) =>
        Array.Find(books, book => book.Title.Equals(title, StringComparison.OrdinalIgnoreCase));

    /// <summary>Returns the sound book to which a sound belongs, or null if there is none.</summary>
    public static SoundBook? FindOwner(SoundName name) =>
        name.BookTitle is { } title ? FindByTitle(title) : Array.Find(books, book => book.Claims(name));

    public static SoundRecipe? FindRecipe(SoundName name) => FindOwner(name)?.Recipes.FirstOrDefault(recipe => recipe.Matches(name));

    /// <summary>Returns the fully qualified name of a sound's tune, or null if no sound book has a tune for it.</summary>
    public static string? FindTune(SoundName name)
    {
        if (FindOwner(name) is not { } book) return null;
        string? tune = book.Tunes.Keys.FirstOrDefault(name.Has);
        return tune is null ? null : book[tune];
    }

    public static Action<Transform?>? FindAction(string eventName)
    {
        foreach (var book in books)
            if (book.Events.TryGetValue(eventName, out var action)) return action;
        return null;
    }
}
