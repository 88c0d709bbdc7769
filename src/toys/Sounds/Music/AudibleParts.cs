namespace Toybox.Toys.Sounds;

/// <summary>Selects the audible parts of a tune by the words in a sound's name, such as "layer_02" for only the second part.</summary>
static class AudibleParts
{
    /// <summary>Returns a predicate that tells whether the part with a given index is audible.</summary>
    public static Func<int, bool> Select(SoundName name, string tune)
    {
        // "layer_02" is only the second part, and "level_02" is the first two parts together.
        if (name.Has("layer")) return part => part == name.LastNumber - 1;
        if (name.Has("level")) return part => part < name.LastNumber;
        var score = TuneCatalogue.LoadScore(tune);
        if (FindStem(name, score) is { } stem) return part => stem.Contains(score.Parts[part].Name);
        return part => !score.Parts[part].IsStemOnly;
    }

    // Returns the names of the parts in the stem that a sound name contains, or null. Ignores underscores and leading zeros.
    static string[]? FindStem(SoundName name, Score score)
    {
        string plainName = name.Text.ToLowerInvariant().Replace("_", "").Replace("0", "");
        return score.Stems.FirstOrDefault(stem => plainName.Contains(stem.Key)).Value;
    }
}
