using System.Collections.Concurrent;
using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Cache for the lengths of sounds, which outlives the audio itself. Without an audio device, only the lengths are needed.
/// </summary>
static class SoundLengths
{
    static readonly Dictionary<string, float?> listedSeconds =
        SoundNameList.All.DistinctBy(entry => entry.Name).ToDictionary(entry => entry.Name, entry => entry.Seconds);

    static readonly ConcurrentDictionary<(string Name, int Take), int> sampleCounts = [];

    /// <summary>Stores the exact length of a generated sound.</summary>
    public static void Record(string name, int take, Audio audio) => sampleCounts[(name, take)] = audio.Samples.Length;

    /// <summary>Returns the exact length of a sound in samples, or null if it has not been generated yet.</summary>
    public static int? FindExact(string name, int take) => sampleCounts.TryGetValue((name, take), out int count) ? count : null;

    /// <summary>
    /// Returns the length of a shared sound in seconds, or null if there is none with this name. The name of an activity's sound, such as
    /// "farm/footsteps_cow", refers to the shared sound "footsteps_cow" unless the activity "farm" generates this sound itself.
    /// </summary>
    public static float? FindListed(SoundName name)
    {
        string sharedName = name.Text[(name.Text.IndexOf('/') + 1)..];
        if (!listedSeconds.TryGetValue(sharedName, out var seconds)) return null;
        return InstalledBooks.FindRecipe(name) is null ? seconds : null;
    }
}
