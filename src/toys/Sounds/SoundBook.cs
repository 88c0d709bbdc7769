namespace Toybox.Toys.Sounds;

/// <summary>
/// Sound recipes, tunes and sound events of a single activity. They have priority over the shared ones for names such as "farm/door_open"
/// and for names with <see cref="ClaimedWords"/>. If nothing in the book matches a name, the shared recipes are used.
/// </summary>
/// <param name="title">Title of the book, which precedes the slash in names such as "farm/door_open".</param>
public sealed class SoundBook(string title)
{
    readonly WordQuery claimQuery = new("");

    public string Title => title;

    /// <summary>
    /// Words that select this book for sound names without a book title in front, in the format of <see cref="SoundRecipe.Words"/>. For
    /// example, "treatit checkup" selects the book for "treatit_star" and "checkup_start".
    /// </summary>
    public string ClaimedWords
    {
        get;
        init
        {
            field = value;
            claimQuery = new(value);
        }
    } = "";

    /// <summary>Sound recipes of the book. The first recipe that matches a sound's name is used.</summary>
    public IReadOnlyList<SoundRecipe> Recipes { get; init; } = [];

    /// <summary>
    /// Musical scores of the book's tunes, keyed by the tune's name within the sound name. For example, "mus_harvest_loop" plays the tune
    /// "harvest".
    /// </summary>
    public Dictionary<string, string> Tunes { get; init; } = [];

    /// <summary>
    /// Handlers of the activity's sound events, keyed by event name. An event without a handler plays the sound of the same name.
    /// </summary>
    public Dictionary<string, Action<Transform?>> Events { get; init; } = [];

    /// <summary>Returns the full name of a sound in this book, such as "farm/door_open".</summary>
    public string this[string id] => $"{title}/{id}";

    /// <summary>Registers the sound book, so that its sounds can be found. Further calls have no effect.</summary>
    public SoundBook Install()
    {
        InstalledBooks.Add(this);
        return this;
    }

    public SoundClip GetClip(string id) => Sound.GetClip(Install()[id]);

    /// <summary>Whether the book claims a sound name without a book title in front.</summary>
    internal bool Claims(SoundName name) => claimQuery.Matches(name);
}
