namespace Mobbi.TrainSetGo;

/// <summary>What the things of the land say when they are touched.</summary>
static class Voices
{
    // By a word of the toy's name.
    static readonly (string Sound, string[] Words)[] table =
    [
        ("sfx_siren", ["fire", "police", "ambulance", "hospital"]),
        ("sfx_horn", ["car", "taxi", "bus", "van", "tractor", "lorry", "dumper", "digger", "bulldozer", "crane", "ship", "lighthouse"]),
        ("sfx_doorbell", ["house", "hut", "shop", "bakery", "grocer", "office", "school", "kiosk", "bicycle", "scooter"]),
        ("sfx_trumpet", ["castle"]),
        ("sfx_cow", ["barn"]),
        ("sfx_bees", ["hive"]),
        ("sfx_spin", ["windmill", "turbine", "pinwheel", "parasol", "kite", "roundabout"]),
        ("sfx_chimes", ["carousel", "ferris", "teacups"]),
        (Audio_TrainSetGo.SFX.rem_mobbi_rainbow, ["rainbow"]),
        ("sfx_splash", ["pond", "waterfall", "boat", "canoe", "lily", "pool"]),
        ("sfx_mud_splat", ["puddle"]),
        ("sfx_flower", ["flower", "tulip", "daisy", "daffodil", "bluebell", "lavender", "sunflower", "rose"]),
        ("sfx_leaves_rustle", ["tree", "fir", "poplar", "palm", "bush", "grass", "hay", "wheat"]),
        ("sfx_rocks", ["stone", "boulder", "mountain"]),
        ("sfx_knock", ["fence", "log", "stump", "bench", "table", "crate", "bridge"]),
        ("sfx_snow", ["snow", "snowman", "igloo"]),
    ];

    public static string Of(Toy toy)
    {
        if (toy.Voice is { } voice) return voice.Saying("wave");
        string[] words = toy.Name.ToLowerInvariant().Split(' ');
        return Array.Find(table, row => row.Words.ContainsAny(words)).Sound ?? "sfx_boing_small";
    }
}
