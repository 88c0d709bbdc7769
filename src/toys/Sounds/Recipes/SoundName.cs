using System.Text.RegularExpressions;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Parsed name of a sound. Its words determine how the sound is synthesised. For example, "sfx_farm_door_open_02" is the second variant of
/// a door opening.
/// </summary>
public sealed partial class SoundName
{
    static readonly string[] ordinals = ["first", "second", "third", "fourth", "fifth"];
    static readonly string[] colours = ["red", "orange", "yellow", "green", "blue", "purple", "pink"];

    // Compound words: pairs of words in sound names that are joined into a single word, because they have a different meaning together.
    // "on_tap" is a tap by the player, but "tap_on" is a water tap. Names for the start of a loop refer to the loop itself.
    static readonly (string Pair, string Joined)[] compoundWords =
        [("on_tap", "ontap"), ("loop_start", "loop"), ("one_shot", "oneshot"), ("squeaky_wheel", "squeakywheel")];

    static readonly string[] loopWords = ["*loop", "loop*", "ambience", "ambient", "atmos", "squeakywheel", "scribbling", "quenching"];

    readonly string[] words;

    public SoundName(string text)
    {
        Text = text;
        int slash = text.IndexOf('/');
        if (slash >= 0) BookTitle = text[..slash];
        words = SplitIntoWords(text[(slash + 1)..]);
        Numbers = [.. words.Where(word => int.TryParse(word, out _)).Select(int.Parse)];
        int lastNumber = Numbers.LastOrDefault();
        LastNumber = lastNumber == 0 ? FindNumberWord() : lastNumber;
    }

    public string Text { get; }

    /// <summary>
    /// Title of the activity's <see cref="SoundBook"/>, which is the prefix before the slash: "farm" in "farm/door_open". Null if there is
    /// no prefix.
    /// </summary>
    public string? BookTitle { get; }

    /// <summary>All numbers in the sound's name.</summary>
    public int[] Numbers { get; }

    /// <summary>
    /// Last number in the sound's name. Without digits, the number of an ordinal or of a colour in the rainbow: 2 for "second" or "orange".
    /// 0 if there is none.
    /// </summary>
    public int LastNumber { get; }

    /// <summary>Whether the sound loops until it is stopped.</summary>
    public bool IsLoop => HasAny(loopWords);

    public bool IsMusic => HasAny("mus", "music", "playlist");

    /// <summary>
    /// Whether the sound's name contains a word. An asterisk is a wildcard: "splash*" matches "splashes", and "*splash" matches
    /// "screensplash".
    /// </summary>
    public bool Has(string word)
    {
        if (!word.Contains('*')) return words.Contains(word);
        foreach (string ownWord in words)
            if (MatchesPattern(ownWord, word)) return true;
        return false;
    }

    static bool MatchesPattern(ReadOnlySpan<char> word, ReadOnlySpan<char> pattern)
    {
        var text = pattern.Trim('*');
        bool hasOpenStart = pattern[0] == '*';
        bool hasOpenEnd = pattern[^1] == '*';
        if (hasOpenStart && hasOpenEnd) return word.IndexOf(text) >= 0;
        return hasOpenStart ? word.EndsWith(text) : word.StartsWith(text);
    }

    /// <summary>Whether the sound's name contains any of the given words. See <see cref="Has"/> for wildcards.</summary>
    public bool HasAny(params ReadOnlySpan<string> candidates)
    {
        foreach (string word in candidates)
            if (Has(word)) return true;
        return false;
    }

    // Splits a sound name into words, which are separated in one of three ways: "hh_cake_mixer_oneShot", "Door_Plane_Open" or
    // "VanDoorOpen".
    static string[] SplitIntoWords(string name)
    {
        string lowerCaseName = CamelCaseBoundary().Replace(name, "$1$2$3_").ToLowerInvariant();
        foreach (var (pair, joined) in compoundWords) lowerCaseName = lowerCaseName.Replace(pair, joined);
        return lowerCaseName.Split('_', StringSplitOptions.RemoveEmptyEntries);
    }

    // Returns the number that an ordinal or a colour in the name stands for, or 0.
    int FindNumberWord() => 1 + Math.Max(Array.FindIndex(ordinals, Has), Array.FindIndex(colours, Has));

    [GeneratedRegex("([a-z])(?=[A-Z0-9])|([A-Z])(?=[A-Z][a-z])|([0-9])(?=[A-Z])")]
    private static partial Regex CamelCaseBoundary();
}
