namespace Toybox.Toys.Sounds;

/// <summary>Parses the names of sound events. For example, "truck_engine_loop_stop" stops the sound "truck_engine_loop".</summary>
static class SoundEventName
{
    /// <summary>
    /// Returns the name of the sound that a sound event stops, for events such as "truck_engine_loop_stop", "StopHoseLoop" or
    /// "stop_calmcomfort_music". Null if the event starts a sound.
    /// </summary>
    public static string? GetStoppedSound(string name)
    {
        foreach (string ending in (string[])["_loop_stop", "_Loop_Stop", "_fire_stop", "_scribbling_stop"])
            if (RemoveAffixes(name, end: ending) is not null) return name[..^"_stop".Length];
        if (RemoveAffixes(name, start: "stop_") is { } music) return "play_" + music;
        // "StopHoseLoop" stops the sound "HoseLoop", but "Stopwatch" is itself the name of a sound.
        string? stopped = RemoveAffixes(name, start: "Stop");
        return stopped is not null && char.IsUpper(stopped[0]) ? stopped : null;
    }

    /// <summary>Strips the suffix "_start" or "_Play" from the name of a sound event. Returns other names unchanged.</summary>
    public static string RemoveStartSuffix(string name) => RemoveAffixes(name, end: "_start") ?? RemoveAffixes(name, end: "_Play") ?? name;

    /// <summary>
    /// Strips a prefix and a suffix from a name. Returns null if the name does not have both, or if nothing would remain.
    /// </summary>
    public static string? RemoveAffixes(string name, string start = "", string end = "") =>
        name.Length > start.Length + end.Length && name.StartsWith(start, StringComparison.Ordinal)
        && name.EndsWith(end, StringComparison.Ordinal) ? name[start.Length..^end.Length] : null;

    /// <summary>
    /// Returns the part of a name after each underscore, in lower case. For example, "sfx_brick_click" gives "brick_click" and "click".
    /// </summary>
    public static IEnumerable<string> GetSuffixes(string name)
    {
        name = name.ToLowerInvariant();
        for (int underscore = name.IndexOf('_'); underscore >= 0; underscore = name.IndexOf('_', underscore + 1))
            yield return name[(underscore + 1)..];
    }
}
