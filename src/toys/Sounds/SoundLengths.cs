using System.Collections.Concurrent;
using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Known lengths of sounds. They are kept after the clips are removed from the cache, because clips only need their length if there is no
/// audio device.
/// </summary>
static class SoundLengths
{
    static readonly Dictionary<string, float?> listedSeconds =
        SoundNameList.All.DistinctBy(entry => entry.Name).ToDictionary(entry => entry.Name, entry => entry.Seconds);

    static readonly ConcurrentDictionary<(string Name, int Take), int> sampleCounts = [];

    /// <summary>Stores the exact length of a sound that has been generated.</summary>
    public static void Record(string name, int take, Audio audio) => sampleCounts[(name, take)] = audio.Samples.Length;

    /// <summary>Returns the exact length in samples, or null if the sound has not been generated yet.</summary>
    public static int? FindExact(string name, int take) => sampleCounts.TryGetValue((name, take), out int count) ? count : null;

    /// <summary>
    /// Returns the length of a sound from the list of shared sounds, in seconds, or null. The length also applies to "farm/footsteps_cow"
    /// if the farm has no recipe of its own for this sound.
    /// </summary>
    public static float? FindListed(SoundName name)
    {
        string sharedName = name.Text[(name.Text.IndexOf('/') + 1)..];
        if (!listedSeconds.TryGetValue(sharedName, out var seconds)) return null;
        return InstalledBooks.FindRecipe(name) is null ? seconds : null;
    }
}
