namespace Toybox.Toys.Sounds;

/// <summary>
/// Assigns sounds to audio buses, so that activity code can change their volume or pitch together. A sound belongs to a bus if its name
/// contains all words of the bus.
/// </summary>
static class AudioBuses
{
    static readonly (string Bus, string[] Words)[] buses =
    [
        ("Train_Engine", ["tsg", "train", "engine"]),
        ("Car_Engine", ["rcrs", "car", "engine"]),
        ("Music_Whack", ["greetingsearthlings"]),
    ];

    /// <summary>Returns the name of a sound's audio bus, or null for the default bus.</summary>
    public static string? Find(SoundName name) => buses.FirstOrDefault(bus => Array.TrueForAll(bus.Words, name.Has)).Bus;
}
