using System.Text.RegularExpressions;

namespace Toybox.Guide.Tests;

/// <summary>
/// Tests of the documentation: links must have a valid target, and code examples must only use names that exist in the source code.
/// </summary>
public sealed partial class PageTests
{
    static readonly string root = FindRoot();

    static readonly string[] pages =
    [
        Path.Combine(root, "README.md"),
        .. Directory.GetFiles(Path.Combine(root, "docs"), "*.md"),
        .. Directory.GetFiles(Path.Combine(root, "src/activities"), "README.md", SearchOption.AllDirectories),
    ];

    [Fact]
    public void Links_lead_to_existing_files_and_headings()
    {
        var broken = from page in pages
                     from Match link in LinkPattern().Matches(CodeBlockPattern().Replace(File.ReadAllText(page), ""))
                     let target = link.Groups["path"].Value
                     where !target.Contains("://")
                     let path = target == "" ? page : Path.Combine(Path.GetDirectoryName(page)!, target)
                     let heading = link.Groups["heading"].Value
                     where !Path.Exists(path) || heading != "" && !HeadingsOf(path).Contains(heading)
                     select $"{NameOf(page)}: {link.Value}";
        AssertEmpty(broken);
    }

    [Fact]
    public void Files_and_folders_in_code_exist()
    {
        var missing = from page in pages
                      from Match reference in SourcePathPattern().Matches(File.ReadAllText(page))
                      where !IsInventedExample(reference.Value)
                      where !Path.Exists(Path.Combine(root, reference.Groups["path"].Value))
                      select $"{NameOf(page)}: {reference.Value}";
        AssertEmpty(missing);
    }

    [Fact]
    public void Types_and_members_in_code_exist()
    {
        var source = new SourceNames(root);
        var missing = from page in pages
                      let text = File.ReadAllText(page)
                      let declared = DeclarationPattern().Matches(text).Select(static match => match.Groups["name"].Value).ToHashSet()
                      from code in FindCode(text)
                      from name in source.FindUnknownNames(code)
                      where !declared.Contains(name.Split('.')[0])
                      where !IsInventedExample(name)
                      select $"{NameOf(page)}: {name}";
        AssertEmpty(missing);
    }

    // Whether a path or a name belongs to the play set that the reader creates in the tutorial.
    static bool IsInventedExample(string name) =>
        name.Contains("/Pond/", StringComparison.Ordinal) || name.EndsWith(".Pond", StringComparison.Ordinal);

    static void AssertEmpty(IEnumerable<string> faults)
    {
        string message = string.Join('\n', faults.Distinct());
        Assert.True(message == "", message);
    }

    /// <summary>Returns the C# code on a documentation page, without comments and string literals.</summary>
    static IEnumerable<string> FindCode(string text)
    {
        var blocks = CodeBlockPattern().Matches(text).Where(static block => block.Groups["language"].Value == "csharp");
        var spans = CodeSpanPattern().Matches(CodeBlockPattern().Replace(text, ""))
            .Where(static span => !NotCodePattern().IsMatch(span.Groups["code"].Value));
        return blocks.Concat(spans).Select(static match => SourceNames.CommentOrStringPattern().Replace(match.Groups["code"].Value, " "));
    }

    /// <summary>
    /// Returns the anchors of a documentation page's headings: in lower case, without punctuation, and with hyphens in place of spaces.
    /// </summary>
    static IEnumerable<string> HeadingsOf(string page) => HeadingPattern().Matches(File.ReadAllText(page))
        .Select(static heading => PunctuationPattern().Replace(heading.Groups["text"].Value.ToLowerInvariant(), "").Replace(' ', '-'));

    static string NameOf(string page) => Path.GetRelativePath(root, page);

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
