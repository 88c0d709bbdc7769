using System.Collections.Concurrent;

namespace Toybox.Toys.Sounds;

/// <summary>Catalogue of the app's music. Selects a tune, its tempo and its audible parts by the name of a sound.</summary>
public static class TuneCatalogue
{
    const string DefaultTune = "farm";

    // Cache of the tunes' musical keys, by the title of the tune.
    static readonly ConcurrentDictionary<string, int> keys = [];

    public static IEnumerable<string> Tunes => TuneEntry.All.Select(entry => entry.Title);

    /// <summary>Full names of the tunes in the sound books of activities, such as "farm/harvest".</summary>
    public static IEnumerable<string> ActivityTunes => InstalledBooks.All.SelectMany(book => book.Tunes.Keys.Select(tune => book[tune]));

    /// <summary>Returns the name of the tune that a sound's name selects, or of the default tune if it selects none.</summary>
    public static string FindTune(SoundName name) => FindSelectedTune(name) ?? DefaultTune;

    /// <summary>Whether a sound is a tune from the catalogue. False for stings and other short music that recipes generate.</summary>
    public static bool IsTune(SoundName name)
    {
        if (!name.IsMusic) return false;
        if (InstalledBooks.FindTune(name) is not null) return true;
        return InstalledBooks.FindRecipe(name) is null && !RecipeBook.FindShared(name).IsSting;
    }

    /// <summary>Whether a sound's name selects a tune. If not, the default tune plays.</summary>
    public static bool IsKnown(SoundName name) => FindSelectedTune(name) is not null;

    /// <summary>Loads the score of a tune.</summary>
    /// <param name="pace">Tempo multiplier. Higher values are faster.</param>
    /// <param name="playsOnce">Whether to use the short form of the tune, for music that does not loop.</param>
    public static Score LoadScore(string tune, double pace = 1, bool playsOnce = false) => Score.Parse(LoadText(tune), pace, playsOnce);

    /// <summary>Loads the text of a tune's score, either from the sound book of an activity or from the shared scores.</summary>
    static string LoadText(string tune)
    {
        if (tune.Split('/') is [var title, var ownTune] && InstalledBooks.FindByTitle(title) is { } book) return book.Tunes[ownTune];
        var file = typeof(TuneCatalogue).Assembly.GetManifestResourceStream(tune)
            ?? throw new ArgumentException($"There is no tune named '{tune}'.");
        using var reader = new StreamReader(file);
        return reader.ReadToEnd();
    }

    /// <summary>Returns the musical key of a sound's tune, in semitones above C. See <see cref="Score.GuessTonic"/>.</summary>
    public static int GetMusicKey(SoundName name) => keys.GetOrAdd(FindTune(name), static tune => LoadScore(tune).GuessTonic());

    /// <summary>
    /// Returns the sync group of a sound. Sounds in the same group have the same tune and tempo, so they can play in sync.
    /// </summary>
    public static string GetSyncGroup(SoundName name) => $"{TuneVersion.Find(name)}";

    /// <summary>Whether the music with the given name is a one-shot, which plays once instead of looping.</summary>
    public static bool IsOneShot(SoundName name) => name.Has("oneshot");

    /// <summary>
    /// Returns the tune for a sound's name. Only the parts that the name selects are audible. The first call generates the tune's notes.
    /// </summary>
    public static Tune Open(SoundName name)
    {
        var version = TuneVersion.Find(name);
        return TuneCache.GetOrGenerate(version).WithParts(AudibleParts.Select(name, version.Title));
    }

    // Returns the tune that the words of a sound name select, or null. The tunes of activities take precedence.
    static string? FindSelectedTune(SoundName name) =>
        InstalledBooks.FindTune(name) ?? Array.Find(TuneEntry.All, entry => entry.Matches(name))?.Title;
}
