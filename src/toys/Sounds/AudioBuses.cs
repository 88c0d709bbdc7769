namespace Toybox.Toys.Sounds;

/// <summary>
/// Assigns sounds to audio buses, through which activity code changes their volume or pitch together. A bus contains the sounds whose names
/// have all of its words.
/// </summary>
static class AudioBuses
{
    static readonly (string Bus, string[] Words)[] buses =
    [
        ("Train_Engine", ["tsg", "train", "engine"]),
        ("Car_Engine", ["rcrs", "car", "engine"]),
        ("Music_Whack", ["greetingsearthlings"]),
    ];

    /// <summary>Returns the name of the audio bus for a sound, or null for the default bus.</summary>
    public static string? Find(SoundName name) => buses.FirstOrDefault(bus => Array.TrueForAll(bus.Words, name.Has)).Bus;
}
