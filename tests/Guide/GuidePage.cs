using System.Text.RegularExpressions;

namespace Toybox.Guide.Tests;

/// <summary>Page of the documentation, with its links, headings and code examples.</summary>
sealed partial class GuidePage(string path)
{
    readonly string text = File.ReadAllText(path);

    /// <summary>Root folder of the repository.</summary>
    public static string Root { get; } = FindRoot();

    public static IReadOnlyList<GuidePage> All { get; } = [.. FindFiles().Select(static file => new GuidePage(file))];

    public string Name => Path.GetRelativePath(Root, path);

    /// <summary>Repository paths that the page mentions in backticks.</summary>
    public IEnumerable<string> SourcePaths => SourcePathPattern().Matches(text).Select(static reference => reference.Groups["path"].Value);

    /// <summary>Names of the types, methods and enum members that are declared in the page's code examples.</summary>
    public IEnumerable<string> DeclaredNames => DeclarationPattern().Matches(text).Select(static match => match.Groups["name"].Value);

    /// <summary>C# code examples of the page, without comments and string literals.</summary>
    public IEnumerable<string> CodeExamples
    {
        get
        {
            var blocks = CodeBlockPattern().Matches(text).Where(static block => block.Groups["language"].Value == "csharp");
            var spans = CodeSpanPattern().Matches(CodeBlockPattern().Replace(text, ""))
                .Where(static span => !NotCodePattern().IsMatch(span.Groups["code"].Value));
            return blocks.Concat(spans)
                .Select(static match => SourceNames.CommentOrStringPattern().Replace(match.Groups["code"].Value, " "));
        }
    }

    /// <summary>Returns all links to a file or heading that does not exist.</summary>
    public IEnumerable<string> FindBrokenLinks() =>
        from Match link in LinkPattern().Matches(CodeBlockPattern().Replace(text, ""))
        let target = link.Groups["path"].Value
        where !target.Contains("://")
        let file = target == "" ? path : Path.Combine(Path.GetDirectoryName(path)!, target)
        let heading = link.Groups["heading"].Value
        where !Path.Exists(file) || heading != "" && !FindHeadings(file).Contains(heading)
        select link.Value;

    // Returns the anchors of all headings on a page: the heading in lower case, without punctuation, and with hyphens instead of spaces.
    static IEnumerable<string> FindHeadings(string file) => HeadingPattern().Matches(File.ReadAllText(file))
        .Select(static heading => PunctuationPattern().Replace(heading.Groups["text"].Value.ToLowerInvariant(), "").Replace(' ', '-'));

    static IEnumerable<string> FindFiles() =>
    [
        Path.Combine(Root, "README.md"),
        .. Directory.GetFiles(Path.Combine(Root, "docs"), "*.md"),
        .. Directory.GetFiles(Path.Combine(Root, "src/activities"), "README.md", SearchOption.AllDirectories),
    ];

    static string FindRoot()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "docs/architecture.md"))) folder = Path.GetDirectoryName(folder)!;
        return folder;
    }

    [GeneratedRegex("""\]\((?<path>[^)#\s]*)(?:#(?<heading>[^)]+))?\)""")]
    private static partial Regex LinkPattern();

    // Matches paths in the repository, except those with placeholders such as NAME.
    [GeneratedRegex("""`(?<path>(?:src|tests|tools|docs)/(?![^`]*\b[A-Z]{2,}\b[^`]*`)[\w./-]+)`""")]
    private static partial Regex SourcePathPattern();

    [GeneratedRegex("""(?m)^#+ (?<text>.+?)\s*$""")]
    private static partial Regex HeadingPattern();

    [GeneratedRegex("""[^\w -]""")]
    private static partial Regex PunctuationPattern();

    [GeneratedRegex("""(?ms)^```(?<language>\w*)\n(?<code>.*?)^```""")]
    private static partial Regex CodeBlockPattern();

    [GeneratedRegex("""`(?<code>[^`\n]+)`""")]
    private static partial Regex CodeSpanPattern();

    // Matches text in backticks that is no name: commands, options, markup, paths and files.
    [GeneratedRegex("""
        ^(?:\./|\.\w+/|-|dotnet\ |<|\w+://) | ^[\w*.…-]+(?:/[\w*.…\ -]*)+$ | ^[\w*-]+\.(?:app|cs|csproj|json|jsonl|md|slnx|tsv|txt|xml)$
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex NotCodePattern();

    // Matches the types, methods and enum members that a code example declares.
    [GeneratedRegex("""
        \b(?:class|record|struct|enum|void|IEnumerator<Wait>|KiroBrick)\ (?<name>\w+) | (?<=\benum\ \w+\ \{[^}]*)\b(?<name>\w+)
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex DeclarationPattern();
}
