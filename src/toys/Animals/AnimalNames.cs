namespace Toybox.Toys.Animals;

/// <summary>Looks up animals in the catalogue by name. Ignores case, word order and plurals, and accepts common synonyms.</summary>
public static class AnimalNames
{
    // Words for young animals in names such as "lion cub" or "giraffe calf".
    static readonly string[] youngWords = ["baby", "young", "little", "calf", "cub", "pup", "chick", "kid"];

    /// <summary>Name prefix for young animals without a body plan of their own, as in "young giraffe".</summary>
    const string YoungPrefix = "young ";

    static readonly Dictionary<string, string> nameByKey = BuildIndex();

    /// <summary>
    /// Returns an animal's catalogue name for any accepted name. Falls back to "teddy" and logs a warning if the name is unknown.
    /// </summary>
    public static string Resolve(string name)
    {
        string[] words = EnglishWords.Split(name);
        string? known = nameByKey.GetValueOrDefault(CreateKey(words)) ?? FindYoung(words) ?? FindLastKnownWord(words);
        if (known is not null) return known;
        Log.Warning($"There is no animal called \"{name}\" yet: a teddy plays it.");
        return "teddy";
    }

    /// <summary>
    /// Returns the adult's name for a young animal, such as "giraffe" for "young giraffe". Null if the name has another form.
    /// </summary>
    internal static string? FindAdult(string name) =>
        name.StartsWith(YoungPrefix, StringComparison.Ordinal) ? name[YoungPrefix.Length..] : null;

    /// <summary>
    /// Returns the catalogue name of a young animal, such as "young giraffe" for "giraffe calf". Null if the words do not describe one.
    /// </summary>
    static string? FindYoung(string[] words)
    {
        if (words.Length < 2 || !words.Any(youngWords.Contains)) return null;
        if (!nameByKey.TryGetValue(CreateKey(words.Except(youngWords)), out string? adult)) return null;
        return nameByKey.GetValueOrDefault(CreateKey(["baby", .. EnglishWords.Split(adult)]), YoungPrefix + adult);
    }

    static string? FindLastKnownWord(string[] words)
    {
        foreach (string word in words.Reverse())
            if (nameByKey.TryGetValue(word, out string? known)) return known;
        return null;
    }

    static Dictionary<string, string> BuildIndex()
    {
        var index = new Dictionary<string, string>();
        foreach (string name in AnimalCatalogue.Names) index[CreateKey(EnglishWords.Split(name))] = name;
        foreach (var (name, otherNames) in AnimalSynonyms.ByName)
            foreach (string otherName in otherNames) index.TryAdd(CreateKey(EnglishWords.Split(otherName)), name);
        return index;
    }

    // Creates the dictionary key for an animal's name, regardless of the order of the words.
    static string CreateKey(IEnumerable<string> words) => string.Join(' ', words.Order());
}
