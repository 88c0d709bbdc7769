using System.Net;
using System.Text;
using System.Text.RegularExpressions;

namespace Toybox.ToyBook;

/// <summary>
/// Draws docs/shared.md from the doc comments of all that says what it is good for:
/// <c>/// &lt;example when="Cooks and feeds" seen="FoodFun/Park"&gt;`how`&lt;/example&gt;</c>
/// </summary>
static partial class SharedThings
{
    // The child is in the headings; what serves any scene comes last.
    const string Last = "For every scene";

    public static void Draw()
    {
        var things = Directory.GetFiles("src", "*.cs", SearchOption.AllDirectories).Order().SelectMany(Read).ToList();
        var book = new StringBuilder($"""
            # What play sets share

            Look here before you write a mechanism. What a second set needs moves down into `framework` or `toys`, and comes onto this page by a line in
            its doc comment: `/// <example when="{things[0].When}" seen="SET/PLACE">how</example>`. Then
            `dotnet run -c Release --project tools/ToyBook shared` draws the page anew. Toys are in [the toy shop](toys.md).


            """);
        foreach (var group in things.GroupBy(static thing => thing.When).OrderBy(static group => (group.Key == Last, group.Key)))
        {
            book.AppendLine($"## {group.Key}\n\n| | take | best seen in |\n|---|---|---|");
            foreach (var thing in group.OrderBy(static thing => thing.Words))
                book.AppendLine($"| {thing.Words} | {thing.How} | {thing.Place} |");
            book.AppendLine();
        }
        File.WriteAllText("docs/shared.md", book.ToString().TrimEnd() + "\n");
    }

    [GeneratedRegex("""(?m)^(?<doc>(?: *///.*\n)+)(?: *\[.*\]\n)* *[^\n]*?\b(?:(?:class|struct|record|interface) (?<name>\w+)|(?<name>\w+)(?:<[^>(]*>)?\()""")]
    private static partial Regex Documented();

    [GeneratedRegex("""<example when="(?<when>[^"]+)"(?: seen="(?<seen>[^"]+)")?(?:/>|>(?<how>.*?)</example>)""", RegexOptions.Singleline)]
    private static partial Regex Example();

    [GeneratedRegex("""<summary>\s*(?<first>.+?\.)(?=\s|</summary>)""", RegexOptions.Singleline)]
    private static partial Regex FirstSentence();

    [GeneratedRegex("""<see cref="(?:[^"]*\.)?(?<name>\w+)[^"]*"/>|</?c>""")]
    private static partial Regex Tag();

    static IEnumerable<(string When, string Words, string How, string Place)> Read(string file)
    {
        string code = File.ReadAllText(file);
        if (!code.Contains("<example when=", StringComparison.Ordinal)) yield break;
        foreach (Match thing in Documented().Matches(code))
        {
            string doc = Regex.Replace(thing.Groups["doc"].Value, @"\n? *///\s*", " ");
            if (Example().Match(doc) is not { Success: true, Groups: var parts }) continue;
            string how = parts["how"].Value.Trim();
            if (how == "" || how[0] == '(') how = $"`{thing.Groups["name"].Value}` {how}";
            yield return (parts["when"].Value, PlainText(FirstSentence().Match(doc).Groups["first"].Value),
                WebUtility.HtmlDecode(how).Trim(),
                LinkToPlace(parts["seen"].Value));
        }
    }

    static string PlainText(string words) =>
        WebUtility.HtmlDecode(Tag().Replace(words, static tag => tag.Groups["name"] is { Success: true } name ? $"`{name.Value}`" : "`"))
            .Trim();

    static string LinkToPlace(string place)
    {
        if (place == "") return "";
        return Directory.Exists($"src/activities/{place}") ? $"[{place}](../src/activities/{place})"
            : throw new DirectoryNotFoundException($"There is no place {place}.");
    }
}
