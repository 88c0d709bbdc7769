using System.Text.RegularExpressions;

namespace Toybox.Texts.Tests;

public sealed partial class LongLineTests
{
    // Maximum line length in characters, as in .editorconfig.
    const int MaxWidth = 140;

    [GeneratedRegex("""
        "(?:\\.|[^"\\]){80,}"
        """)]
    private static partial Regex LongText();

    [Fact]
    public void Lines_are_no_longer_than_the_limit()
    {
        string root = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(root, ".editorconfig"))) root = Path.GetDirectoryName(root)!;
        string[] folders = ["src", "tests", "tools"];
        var files = folders.SelectMany(folder => Directory.GetFiles(Path.Combine(root, folder), "*.cs", SearchOption.AllDirectories));
        var tooLong = files.Where(static file => !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}"))
            .SelectMany(file => LongLines(file).Select(line => $"{Path.GetRelativePath(root, file)}:{line}"));
        Assert.Empty(tooLong);
    }

    // Returns the numbers of all lines that are too long, starting at 1. Long string literals are allowed, because drawings, tunes and
    // addresses cannot be split.
    static IEnumerable<int> LongLines(string file)
    {
        bool isInRawString = false;
        foreach (var (i, line) in File.ReadLines(file).Index())
        {
            int rawStringDelimiters = line.Split("\"\"\"").Length - 1;
            bool isTooLong = line.Length > MaxWidth && !isInRawString && rawStringDelimiters == 0;
            if (isTooLong && !LongText().IsMatch(line)) yield return i + 1;
            isInRawString ^= rawStringDelimiters % 2 == 1;
        }
    }
}
