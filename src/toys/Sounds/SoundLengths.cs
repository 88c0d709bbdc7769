using System.Collections.Concurrent;
using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Cache of sound lengths. It outlives the audio itself, because only the lengths are needed if there is no audio device.
/// </summary>
static class SoundLengths
{
    static readonly Dictionary<string, float?> listedSeconds =
        SoundNameList.All.DistinctBy(entry => entry.Name).ToDictionary(entry => entry.Name, entry => entry.Seconds);

    static readonly ConcurrentDictionary<(string Name, int Take), int> sampleCounts = [];

    /// <summary>Caches the exact length of a generated sound.</summary>
    public static void Record(string name, int take, Audio audio) => sampleCounts[(name, take)] = audio.Samples.Length;

    /// <summary>Returns the exact length of a sound in samples, or null if it has not been generated yet.</summary>
    public static int? FindExact(string name, int take) => sampleCounts.TryGetValue((name, take), out int count) ? count : null;

    /// <summary>
    /// Returns the expected length of a shared sound in seconds, or null if unknown. A name with the prefix of an activity, such as
    /// "farm/footsteps_cow", refers to the shared sound "footsteps_cow", unless the activity has its own recipe for it.
    /// </summary>
    public static float? FindListed(SoundName name)
    {
        string sharedName = name.Text[(name.Text.IndexOf('/') + 1)..];
        if (!listedSeconds.TryGetValue(sharedName, out var seconds)) return null;
        return InstalledBooks.FindRecipe(name) is null ? seconds : null;
    }
}
