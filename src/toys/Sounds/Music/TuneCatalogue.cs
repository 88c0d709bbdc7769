using System.Collections.Concurrent;

namespace Toybox.Toys.Sounds;

/// <summary>Catalogue that maps the name of a sound to a tune, with its tempo and its audible parts.</summary>
public static class TuneCatalogue
{
    const string DefaultTune = "farm";

    // Tunes by words in sound names. An asterisk matches any letters, and words that are joined by a plus must all be in the name. Short
    // words such as "fr" and "sd" are the initials of activities.
    static readonly (string Title, string[] WordPatterns)[] entries =
    [
        ("farm", ["pets"]),
        ("carol", ["*carol*"]),
        ("disco", ["disco", "radio", "boombox", "rocknroll", "crazy"]),
        ("winter", ["christmas*", "cookiesandcards", "winter", "antarctica"]),
        ("bedtime", ["twinkle", "lullaby", "evening", "night", "romantic", "dream", "bedtime"]),
        ("space", ["greetingsearthlings", "buildrocket", "space*", "rocket"]),
        ("doctor", ["calmcomfort", "calm", "happy", "doctor", "vet", "stress", "checkup"]),
        ("rescue", ["fr", "rescue", "fire*", "police", "alarm", "helicopter"]),
        ("school", ["wheelsonbus", "schoolday", "school*", "sd"]),
        ("spring", ["springup", "spring", "gardentime", "garden", "easter"]),
        ("race", ["grandprix", "race*", "car", "cars", "skatepark"]),
        ("flight", ["flighthoneybee", "honeybee", "bee", "flying", "plane", "airplane", "airport", "china", "world*"]),
        ("camping", ["camping", "campfire", "uke", "canoe", "or", "fc", "road*", "treehouse"]),
        ("building", ["construction", "building", "digger", "background*", "roomtoroam", "tsg+scene"]),
        ("sea", ["island", "underwater", "sea", "summervibes", "beach"]),
        ("train", ["tsg", "train"]),
        ("station", []),
        ("wash", []),
        ("pizza", ["pizza", "food", "cafe", "gbtb", "cake*"]),
    ];

    static readonly Dictionary<TuneVersion, WeakReference<Tune>> tuneCache = [];

    static readonly ConcurrentDictionary<string, int> keys = [];

    readonly record struct TuneVersion(string Title, double Pace, bool PlaysOnce);

    public static IEnumerable<string> Tunes => entries.Select(entry => entry.Title);

    /// <summary>Full names of all tunes that are defined by activities.</summary>
    public static IEnumerable<string> ActivityTunes => SoundBook.Installed.SelectMany(book => book.Tunes.Keys.Select(tune => book[tune]));

    /// <summary>Returns the tune for the name of a sound, or the default tune if no word of the name selects one.</summary>
    public static string FindTune(SoundName name) => SoundBook.FindTune(name) ?? FindSharedTune(name) ?? DefaultTune;

    /// <summary>Whether any word of a sound's name selects a tune. If not, the default tune is played.</summary>
    public static bool IsKnown(SoundName name) => SoundBook.FindTune(name) is not null || FindSharedTune(name) is not null;

    /// <summary>Reads the score of a tune.</summary>
    /// <param name="pace">Multiplier of the tempo. Higher values are faster.</param>
    /// <param name="playsOnce">Whether to use the short form of the tune, for music that does not loop.</param>
    public static Score LoadScore(string tune, double pace = 1, bool playsOnce = false)
    {
        if (tune.Split('/') is [var title, var ownTune] && SoundBook.FindByTitle(title) is { } book)
            return Sounds.Score.Parse(book.Tunes[ownTune], pace, playsOnce);
        var file = typeof(TuneCatalogue).Assembly.GetManifestResourceStream(tune)
            ?? throw new ArgumentException($"There is no tune named '{tune}'.");
        using var reader = new StreamReader(file);
        return Sounds.Score.Parse(reader.ReadToEnd(), pace, playsOnce);
    }

    /// <summary>Returns the key of the tune for the name of a sound, in semitones above C. See <see cref="Score.Tonic"/>.</summary>
    public static int GetMusicKey(SoundName name) => keys.GetOrAdd(FindTune(name), static tune => LoadScore(tune).Tonic);

    /// <summary>
    /// Returns an identifier that is the same for all sounds with the same tune and tempo. Such sounds can be played in sync.
    /// </summary>
    public static string GetSyncGroup(SoundName name) => $"{FindTune(name)} {GetPace(name)} {IsOneShot(name)}";

    /// <summary>Whether the music with the given name is played once. All other music loops.</summary>
    public static bool IsOneShot(SoundName name) => name.Has("oneshot");

    /// <summary>
    /// Returns the tune for a sound name, with the parts that the name selects. The first call generates the tune's notes.
    /// </summary>
    public static Tune Open(SoundName name)
    {
        string title = FindTune(name);
        var tune = GetOrCreate(title, GetPace(name), IsOneShot(name));
        // "layer_02" is only the second part, and "level_02" is the first two parts together.
        if (name.Has("layer")) return tune.WithParts(part => part == name.Number - 1);
        if (name.Has("level")) return tune.WithParts(part => part < name.Number);
        var score = LoadScore(title);
        if (FindStem(name, score) is { } stemParts) return tune.WithParts(part => stemParts.Contains(tune.Parts[part]));
        return tune.WithParts(part => !score.Parts[part].IsStemOnly);
    }

    // Returns the parts of the stem that a sound name contains, or null. The comparison ignores underscores and leading zeros.
    static string[]? FindStem(SoundName name, Score score)
    {
        string plainName = name.Text.ToLowerInvariant().Replace("_", "").Replace("0", "");
        foreach (var (stem, parts) in score.Stems)
            if (plainName.Contains(stem)) return [.. parts];
        return null;
    }

    // Returns the first tune whose title or word pattern is in the name, or null.
    static string? FindSharedTune(SoundName name)
    {
        foreach (var (title, wordPatterns) in entries)
            if (name.Has(title) || wordPatterns.Any(pattern => pattern.Split('+').All(name.Has))) return title;
        return null;
    }

    static double GetPace(SoundName name)
    {
        if (name.HasAny("fast", "crazy")) return 1.15;
        if (name.Has("stress")) return 1 + .08 * (name.Number - 2);
        if (name.Has("slow")) return name.Has("medium") ? .93 : .86;
        return 1;
    }

    // Returns a tune from the cache, or generates it. All sounds with the same tune share it.
    static Tune GetOrCreate(string title, double pace, bool playsOnce)
    {
        var version = new TuneVersion(title, pace, playsOnce);
        lock (tuneCache)
        {
            if (tuneCache.TryGetValue(version, out var reference) && reference.TryGetTarget(out var tune)) return tune;
            tune = new(LoadScore(title, pace, playsOnce));
            tuneCache[version] = new(tune);
            return tune;
        }
    }
}
