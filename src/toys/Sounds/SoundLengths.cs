using System.Collections.Concurrent;
using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Known lengths of sounds. They are kept after the clips are removed from the cache, because clips only need their length if there is no
/// audio device.
/// </summary>
sealed class SoundLengths
{
    static readonly Dictionary<string, float?> listedSeconds =
        SoundNameList.All.DistinctBy(entry => entry.Name).ToDictionary(entry => entry.Name, entry => entry.Seconds);

    readonly ConcurrentDictionary<SoundTake, int> sampleCounts = [];

    /// <summary>Stores the exact length of a sound that has been generated.</summary>
    public void Record(SoundTake sound, Audio audio) => sampleCounts[sound] = audio.Samples.Length;

    /// <summary>Returns the exact length in samples, or null if the sound has not been generated yet.</summary>
    public int? FindExact(SoundTake sound) => sampleCounts.TryGetValue(sound, out int count) ? count : null;

    /// <summary>
    /// Returns the length of a sound from the list of shared sounds, in seconds, or null. The length also applies to "farm/footsteps_cow"
    /// if the farm has no recipe of its own for this sound.
    /// </summary>
    public static float? FindListed(string name)
    {
        string sharedName = name[(name.IndexOf('/') + 1)..];
        if (!listedSeconds.TryGetValue(sharedName, out var seconds)) return null;
        return SoundBook.FindRecipe(new(name)) is null ? seconds : null;
    }
}
