using System.Collections.Concurrent;
using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Recordings of spoken numbers, the only real words that the app speaks. Each language has its own subfolder of the folder Numbers.
/// </summary>
public static class SpokenNumbers
{
    public const int HighestNumber = 20;

    /// <summary>Two-letter codes of the languages with recorded numbers.</summary>
    public static IReadOnlyList<string> Languages { get; } = FindLanguages();

    static readonly string[] words =
    [
        "one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten",
        "eleven", "twelve", "thirteen", "fourteen", "fifteen", "sixteen", "seventeen", "eighteen", "nineteen", "twenty",
    ];

    static readonly (string Name, string Code)[] languageCodes =
    [
        ("Arabic", "ar"), ("Chinese", "zh"), ("Czech", "cs"), ("Danish", "da"), ("Dutch", "nl"), ("English", "en"), ("Finnish", "fi"),
        ("French", "fr"), ("German", "de"), ("Greek", "el"), ("Hungarian", "hu"), ("Indonesian", "id"), ("Italian", "it"),
        ("Japanese", "ja"), ("Korean", "ko"), ("Norwegian", "nb"), ("Polish", "pl"), ("Portuguese", "pt"), ("Romanian", "ro"),
        ("Russian", "ru"), ("Spanish", "es"), ("Swedish", "sv"), ("Turkish", "tr"), ("Vietnamese", "vi"),
    ];

    static readonly ConcurrentDictionary<(string, int), SoundClip> clips = [];

    /// <summary>
    /// Returns the two-letter code of a language, given its name, such as "German" or "Spanish_EU". Null if the language has no recordings.
    /// </summary>
    public static string? FindCode(string language) =>
        languageCodes.FirstOrDefault(known => language.StartsWith(known.Name, StringComparison.OrdinalIgnoreCase)).Code;

    /// <summary>Returns the sound clips of all spoken numbers in a language. Empty if there are none.</summary>
    /// <param name="language">Name of the language, such as "German".</param>
    public static IReadOnlyList<SoundClip> GetClips(string language) =>
        FindCode(language) is { } code ? [.. Enumerable.Range(1, HighestNumber).Select(number => GetClip(code, number))] : [];

    /// <summary>Returns the sound clip of a spoken number. Its name is the English word in all languages.</summary>
    /// <param name="languageCode">Two-letter code, such as "de".</param>
    public static SoundClip GetClip(string languageCode, int number) => clips.GetOrAdd((languageCode, number), static key =>
    {
        var (languageCode, number) = key;
        return new(words[number - 1], () => LoadRecording(languageCode, number), kind: SoundKind.Voice);
    });

    /// <summary>Loads the recording of a spoken number, normalised to the loudness of voices.</summary>
    /// <param name="languageCode">Two-letter code, such as "de".</param>
    public static Audio LoadRecording(string languageCode, int number) =>
        Loudness.Normalize(new RecordedSound($"{languageCode}/{number}").FullRecording, -23);

    // Returns the language codes of the embedded recordings, whose file names consist of language and number, such as "de/7".
    static string[] FindLanguages()
    {
        string[] files = typeof(SpokenNumbers).Assembly.GetManifestResourceNames();
        var codes = files.Where(name => name.Contains('/')).Select(name => name[..2]);
        return [.. codes.Distinct().Order()];
    }
}
