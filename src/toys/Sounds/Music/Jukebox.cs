using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Which tune a music name asks for, how fast, and with how many of its players.</summary>
public static class Jukebox
{
    static readonly (string Tune, string[] Words)[] shelf =
    [
        ("winter", ["*carol*", "christmas*", "cookiesandcards", "winter", "antarctica"]),
        ("bedtime", ["twinkle", "lullaby", "evening", "night", "romantic", "calmcomfort", "calm", "dream"]),
        ("space", ["greetingsearthlings", "buildrocket", "space*", "rocket"]),
        ("sea", ["island", "underwater", "sea", "summervibes", "flighthoneybee", "honeybee", "flying"]),
        ("disco", ["disco", "radio", "boombox", "skatepark", "rocknroll", "grandprix", "crazy", "stress"]),
        ("train", ["tsg", "train", "wheelsonbus", "schoolday", "fr", "china"]),
        ("pizza", ["pizza", "food", "cafe", "roomtoroam", "gbtb", "pets", "background*"]),
        ("farm", ["*"]),
    ];

    public static IEnumerable<string> Tunes => shelf.Select(tune => tune.Tune);

    public static string Find(SoundName name) => shelf.First(tune => name.HasAny(tune.Words)).Tune;

    /// <param name="pace">1 plays as written, 1.15 is lively.</param>
    public static Score Score(string tune, double pace = 1)
    {
        using var reader = new StreamReader(typeof(Jukebox).Assembly.GetManifestResourceStream(tune)!);
        return Sounds.Score.Read(reader.ReadToEnd(), pace);
    }

    public static TunePlayer Open(string text)
    {
        var name = new SoundName(text);
        double tempo = name.Has("fast") ? 1.15 : name.Has("slow") ? name.Has("medium") ? .93 : .86 : 1;
        var player = new TunePlayer(Score(Find(name), tempo));
        // "layer_02" is the second player alone, "level_02" the first two together.
        for (int part = 0; part < player.Parts.Count; part++)
        {
            if (name.Has("layer") && part != name.Number - 1 || name.Has("level") && part >= name.Number) player.Turn(player.Parts[part], 0,
                atOnce: true);
        }
        return player;
    }
}
