using System.Net;
using System.Text.RegularExpressions;

namespace Toybox.ToyBook;

/// <summary>Reads doc comments that contain an example from source files.</summary>
static partial class ExampleReader
{
    const string DocLines = @"(?<doc>(?: *///.*\n)+)";
    const string Attributes = @"(?: *\[.*\]\n)*";
    const string TypeName = @"(?:class|struct|record|interface) (?<name>\w+)";
    const string MethodName = @"(?<name>\w+)(?:<[^>(]*>)?\(";

    public static IEnumerable<PageEntry> Read(string file)
    {
        string code = File.ReadAllText(file);
        if (!code.Contains("<example section=", StringComparison.Ordinal)) yield break;
        foreach (Match entry in DocumentedMemberPattern().Matches(code))
        {
            string doc = Regex.Replace(entry.Groups["doc"].Value, @"\n? *///\s*", " ");
            if (ExamplePattern().Match(doc) is not { Success: true, Groups: var parts }) continue;
            string purpose = PlainText(FirstSentencePattern().Match(doc).Groups["first"].Value);
            yield return new(parts["section"].Value, entry.Groups["name"].Value, purpose,
                WebUtility.HtmlDecode(parts["usage"].Value).Trim(), LinkToScene(parts["scene"].Value));
        }
    }

    static string PlainText(string words) =>
        WebUtility.HtmlDecode(TagPattern()
            .Replace(words, static tag => tag.Groups["name"] is { Success: true } name ? $"`{name.Value}`" : "`")).Trim();

    static string LinkToScene(string scene)
    {
        if (scene == "") return "";
        return Directory.Exists($"src/activities/{scene}") ? $"[{scene}](../src/activities/{scene})"
            : throw new DirectoryNotFoundException($"There is no folder of a scene {scene}.");
    }

    // Matches the doc comment of a type or method, and the first line of its declaration.
    [GeneratedRegex("(?m)^" + DocLines + Attributes + @" *[^\n]*?\b(?:" + TypeName + "|" + MethodName + ")")]
    private static partial Regex DocumentedMemberPattern();

    [GeneratedRegex("""<example section="(?<section>[^"]+)"(?: seen="(?<scene>[^"]+)")?(?:/>|>(?<usage>.*?)</example>)""",
        RegexOptions.Singleline)]
    private static partial Regex ExamplePattern();

    [GeneratedRegex("""<summary>\s*(?<first>.+?\.)(?=\s|</summary>)""", RegexOptions.Singleline)]
    private static partial Regex FirstSentencePattern();

    [GeneratedRegex("""<see cref="(?:[^"]*\.)?(?<name>\w+)[^"]*"/>|</?c>""")]
    private static partial Regex TagPattern();
}
