namespace Mobbi.TrainSetGo;

/// <summary>Selects tap sounds for the toys beside the railway line.</summary>
static class ToySounds
{
    // Names of the tap sounds for objects beside the railway line, each with keywords in the names of these objects.
    static readonly (string Sound, string[] Words)[] sounds =
    [
        ("sfx_siren", ["fire", "police", "ambulance", "hospital"]),
        ("sfx_horn", ["car", "taxi", "bus", "van", "tractor", "lorry", "dumper", "digger", "bulldozer", "crane", "ship", "lighthouse"]),
        ("sfx_doorbell", ["house", "hut", "shop", "bakery", "grocer", "office", "school", "kiosk", "bicycle", "scooter"]),
        ("sfx_sand_dust", ["sand"]),
        ("sfx_trumpet", ["castle"]),
        ("sfx_cow", ["barn"]),
        ("sfx_bees", ["hive"]),
        ("sfx_spin", ["windmill", "turbine", "pinwheel", "parasol", "kite", "roundabout"]),
        ("sfx_chimes", ["carousel", "ferris", "teacups"]),
        ("sfx_balloon_squeak", ["balloons"]),
        ("sfx_ball_bounce", ["ball", "football"]),
        ("sfx_crystal_chime", ["crystal"]),
        (Audio_TrainSetGo.SFX.rem_mobbi_rainbow, ["rainbow"]),
        ("sfx_splash", ["pond", "waterfall", "boat", "canoe", "lily", "pool"]),
        (Audio_TrainSetGo.SFX.tsg_puddle_splash, ["puddle"]),
        (Audio_TrainSetGo.SFX.tsg_bucket_ontap, ["bucket"]),
        ("sfx_flower", ["flower", "tulip", "daisy", "daffodil", "bluebell", "lavender", "sunflower", "rose"]),
        ("sfx_mushroom_ontap", ["mushroom"]),
        ("sfx_leaves_rustle", ["tree", "fir", "poplar", "palm", "bush", "grass", "hay", "wheat"]),
        ("sfx_rocks", ["stone", "boulder", "mountain"]),
        ("sfx_wood_knock", ["fence", "log", "stump", "post", "bench", "table", "crate", "bridge"]),
        ("sfx_snow", ["snow", "snowman", "igloo"]),
    ];

    /// <summary>Returns the name of the sound that a toy beside the railway line plays when tapped.</summary>
    public static string GetTapSound(Toy toy)
    {
        if (toy.Voice is { } voice) return voice.GetSoundName("wave");
        string[] words = toy.Name.ToLowerInvariant().Split(' ');
        return Array.Find(sounds, row => row.Words.ContainsAny(words)).Sound ?? "sfx_boing_small";
    }
}
