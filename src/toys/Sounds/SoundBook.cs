namespace Toybox.Toys.Sounds;

/// <summary>
/// Sound book of an activity, with its own <see cref="SoundRecipe"/>s, tunes and sound event handlers. They apply to sound names with the
/// activity's prefix, such as "farm/door_open", and to names that match <see cref="ClaimedWords"/>. All other sounds use the shared
/// recipes.
/// </summary>
/// <param name="title">Prefix of the activity's sound names, for example "farm" in "farm/door_open".</param>
public sealed class SoundBook(string title)
{
    readonly WordQuery claimQuery = new("");

    public string Title => title;

    /// <summary>
    /// Keywords that assign sound names without a prefix to the activity, in the format of <see cref="SoundRecipe.Words"/>. For example,
    /// "treatit checkup" matches "treatit_star" and "checkup_start".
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

    /// <summary>Sound recipes of the activity, in order of priority. The first match for a sound's name is used.</summary>
    public IReadOnlyList<SoundRecipe> Recipes { get; init; } = [];

    /// <summary>
    /// Musical scores of the activity's tunes, keyed by a word in the sound's name. For example, "mus_harvest_loop" plays the tune
    /// "harvest".
    /// </summary>
    public Dictionary<string, string> Tunes { get; init; } = [];

    /// <summary>
    /// Handlers of the activity's sound events, keyed by event name. An event without a handler plays the sound of the same name.
    /// </summary>
    public Dictionary<string, Action<Transform?>> Events { get; init; } = [];

    /// <summary>Returns the full name of a sound in this book, such as "farm/door_open".</summary>
    public string this[string id] => $"{title}/{id}";

    /// <summary>Registers the sound book, which makes its sounds available. Further calls have no effect.</summary>
    public SoundBook Install()
    {
        InstalledBooks.Add(this);
        return this;
    }

    public SoundClip GetClip(string id) => Sound.GetClip(Install()[id]);

    /// <summary>Whether a sound name without a prefix belongs to this sound book.</summary>
    internal bool Claims(SoundName name) => claimQuery.Matches(name);
}
