using System.Text.RegularExpressions;

namespace Toybox.Texts.Tests;

public sealed partial class LongLineTests
{
    // As .editorconfig says.
    const int MaxWidth = 140;

    [GeneratedRegex("""
        "(?:\\.|[^"\\]){80,}"
        """)]
    private static partial Regex LongText();

    [Fact]
    public void Code_is_no_wider_than_the_editor_shows()
    {
        string root = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(root, ".editorconfig"))) root = Path.GetDirectoryName(root)!;
        string[] folders = ["src", "tests", "tools"];
        var files = folders.SelectMany(folder => Directory.GetFiles(Path.Combine(root, folder), "*.cs", SearchOption.AllDirectories));
        var wide = files.Where(static file => !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}"))
            .SelectMany(file => WideLines(file).Select(line => $"{Path.GetRelativePath(root, file)}:{line}"));
        Assert.Empty(wide);
    }

    // Drawings, tunes and addresses stand in texts, which would not be the same in two lines.
    static IEnumerable<int> WideLines(string file)
    {
        bool isInText = false;
        foreach (var (i, line) in File.ReadLines(file).Index())
        {
            int marks = line.Split("\"\"\"").Length - 1;
            if (line.Length > MaxWidth && !isInText && marks == 0 && !LongText().IsMatch(line)) yield return i + 1;
            isInText ^= marks % 2 == 1;
        }
    }
}
