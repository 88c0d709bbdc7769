using System.Collections.Concurrent;

namespace Toybox.Toys.Sounds;

/// <summary>Which tune a music name asks for, how fast, and with how many of its players.</summary>
public static class TuneCatalogue
{
    static readonly (string Tune, string[] Words)[] entries =
    [
        ("farm", ["pets"]), ("carol", ["*carol*"]),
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
        ("train", ["tsg", "train"]), ("station", []), ("wash", []),
        ("pizza", ["pizza", "food", "cafe", "gbtb", "cake*"]),
        ("farm", ["*"]),
    ];

    static readonly Dictionary<(string, double, bool), WeakReference<Tune>> open = [];

    static readonly ConcurrentDictionary<string, int> keys = [];

    public static IEnumerable<string> Tunes => entries.Select(tune => tune.Tune).Distinct();

    /// <summary>Those that play sets bring along.</summary>
    public static IEnumerable<string> PlaySetTunes => SoundBook.Installed.SelectMany(book => book.Tunes.Keys.Select(tune => book[tune]));

    public static string FindTune(SoundName name) => SoundBook.TuneFor(name) ?? FindEntry(name).Tune;

    /// <summary>False if the name gets the last tune only because it says nothing of any.</summary>
    public static bool IsKnown(SoundName name) => SoundBook.TuneFor(name) is not null || FindEntry(name).Words is not ["*"];

    /// <param name="pace">1 plays as written, 1.15 is lively.</param>
    /// <param name="once">The short form, for music that ends.</param>
    public static Score Score(string tune, double pace = 1, bool once = false)
    {
        if (tune.Split('/') is [var title, var own] && SoundBook.FindByTitle(title) is { } book)
            return Sounds.Score.Read(book.Tunes[own], pace, once);
        using var reader = new StreamReader(typeof(TuneCatalogue).Assembly.GetManifestResourceStream(tune)
            ?? throw new ArgumentException($"There is no tune named '{tune}'."));
        return Sounds.Score.Read(reader.ReadToEnd(), pace, once);
    }

    /// <summary>Half-tones above C on which the tune comes home.</summary>
    public static int KeyOf(SoundName name) => keys.GetOrAdd(FindTune(name), static tune => Score(tune).Tonic);

    /// <summary>Whoever has the same answer can play in step.</summary>
    public static string SyncGroupOf(SoundName name) => $"{FindTune(name)} {SpeedOf(name)} {IsOneShot(name)}";

    /// <summary>Other music goes round until it is stopped.</summary>
    public static bool IsOneShot(SoundName name) => name.Has("oneshot");

    /// <summary>The tune with the players that the name asks for; made at the first call.</summary>
    public static Tune Open(SoundName name)
    {
        string title = FindTune(name);
        var tune = Open(title, SpeedOf(name), IsOneShot(name));
        // "layer_02" is the second player alone, "level_02" the first two together.
        if (name.Has("layer")) return tune.WithParts(part => part == name.Number - 1);
        if (name.Has("level")) return tune.WithParts(part => part < name.Number);
        string plain = name.Text.ToLowerInvariant().Replace("_", "").Replace("0", "");
        var score = Score(title);
        foreach (var (stem, players) in score.Stems)
            if (plain.Contains(stem)) return tune.WithParts(part => players.Contains(tune.Parts[part]));
        return tune.WithParts(part => !score.Parts[part].IsStemOnly);
    }

    static (string Tune, string[] Words) FindEntry(SoundName name) =>
        entries.First(tune => name.Has(tune.Tune) || tune.Words.Any(words => words.Split('+').All(name.Has)));

    static double SpeedOf(SoundName name) =>
        name.HasAny("fast", "crazy") ? 1.15 : name.Has("stress") ? 1 + .08 * (name.Number - 2)
        : name.Has("slow") ? name.Has("medium") ? .93 : .86 : 1;

    // The notes are shared as long as anybody plays them.
    static Tune Open(string title, double pace, bool once)
    {
        lock (open)
        {
            if (open.TryGetValue((title, pace, once), out var known) && known.TryGetTarget(out var tune)) return tune;
            tune = new(Score(title, pace, once));
            open[(title, pace, once)] = new(tune);
            return tune;
        }
    }
}
