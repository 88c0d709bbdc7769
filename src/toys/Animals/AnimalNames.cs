namespace Toybox.Toys.Animals;

/// <summary>Finds an animal in the catalogue by name. Ignores case, word order and plurals, and also accepts common synonyms.</summary>
public static class AnimalNames
{
    // Words for young animals in names such as "lion cub" or "giraffe calf".
    static readonly string[] youngWords = ["baby", "young", "little", "calf", "cub", "pup", "chick", "kid"];

    /// <summary>Prefix for the names of young animals that have no body plan of their own, such as "young giraffe".</summary>
    const string YoungPrefix = "young ";

    static readonly Dictionary<string, string> nameByKey = BuildIndex();

    /// <summary>
    /// Returns the name in the catalogue for any accepted name of an animal. For an unknown name, returns "teddy" and logs a warning.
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
    /// Returns the name of the adult animal for a name such as "young giraffe", or null if the name does not have this form.
    /// </summary>
    internal static string? FindAdult(string name) =>
        name.StartsWith(YoungPrefix, StringComparison.Ordinal) ? name[YoungPrefix.Length..] : null;

    /// <summary>
    /// Returns the catalogue name of a young animal, such as "young giraffe" for "giraffe calf". Null if the words do not name a young
    /// animal.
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
