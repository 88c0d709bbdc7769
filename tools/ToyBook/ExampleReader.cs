using System.Text;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Toybox.ToyBook;

/// <summary>Reads doc comments that contain an example from source files.</summary>
static partial class ExampleReader
{
    const string DocCommentPrefix = "///";

    /// <summary>Returns an entry for each type or method of a source file whose doc comment contains an example.</summary>
    public static IEnumerable<PageEntry> Read(string file)
    {
        var docComment = new StringBuilder();
        foreach (string line in File.ReadLines(file).Select(static line => line.Trim()))
        {
            if (line.StartsWith(DocCommentPrefix, StringComparison.Ordinal))
            {
                docComment.AppendLine(line[DocCommentPrefix.Length..].Trim());
                continue;
            }
            bool isAttribute = line.StartsWith('[');
            if (isAttribute || docComment.Length == 0) continue;
            if (ReadEntry(file, docComment.ToString(), declaration: line) is { } entry) yield return entry;
            docComment.Clear();
        }
    }

    // Creates the page entry for a doc comment. Returns null if the comment contains no example for the page.
    static PageEntry? ReadEntry(string file, string docComment, string declaration)
    {
        var doc = XElement.Parse($"<doc>{docComment.ReplaceLineEndings(" ")}</doc>");
        var example = doc.Elements("example").FirstOrDefault(static example => example.Attribute("section") is not null);
        if (example is null) return null;
        return new(
            Section: (string)example.Attribute("section")!,
            Name: ReadName(declaration),
            File: file.Replace('\\', '/'),
            Purpose: FirstSentence(ToMarkdown(doc.Element("summary")!)),
            Usage: example.Value.Trim(),
            Scene: LinkToScene((string?)example.Attribute("seen")));
    }

    static string ReadName(string declaration)
    {
        var type = TypeNamePattern().Match(declaration);
        return (type.Success ? type : MethodNamePattern().Match(declaration)).Groups["name"].Value;
    }

    // Returns the text of a doc comment with its code and references in backticks.
    static string ToMarkdown(XElement comment) => string.Concat(comment.Nodes().Select(static node => node switch
    {
        XElement { Name.LocalName: "see" } reference => $"`{SimpleName((string)reference.Attribute("cref")!)}`",
        XElement code => $"`{code.Value}`",
        _ => ((XText)node).Value,
    })).Trim();

    // Returns the last part of a qualified name, without type arguments and parameters.
    static string SimpleName(string reference) => reference.Split('(', '{')[0].Split('.')[^1];

    static string FirstSentence(string text)
    {
        int end = text.IndexOf(". ", StringComparison.Ordinal);
        return end < 0 ? text : text[..(end + 1)];
    }

    static string LinkToScene(string? scene)
    {
        if (scene is null) return "";
        return Directory.Exists($"src/activities/{scene}") ? $"[{scene}](../src/activities/{scene})"
            : throw new DirectoryNotFoundException($"There is no folder of a scene {scene}.");
    }

    [GeneratedRegex(@"\b(?:class|struct|record|interface) (?<name>\w+)")]
    private static partial Regex TypeNamePattern();

    [GeneratedRegex(@"\b(?<name>\w+)(?:<[^>(]*>)?\(")]
    private static partial Regex MethodNamePattern();
}
