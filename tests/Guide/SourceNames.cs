using System.Text.RegularExpressions;

namespace Toybox.Guide.Tests;

/// <summary>
/// Index of all names in the source code, including the names of files and folders. Names that only occur in comments are excluded.
/// </summary>
sealed partial class SourceNames
{
    readonly HashSet<string> knownIdentifiers = [];
    readonly HashSet<string> extensionMethods = [];

    // Paths of the files that declare a type, keyed by the name of the type.
    readonly Dictionary<string, HashSet<string>> filesByType = [];
    readonly Dictionary<string, HashSet<string>> basesByType = [];
    readonly Dictionary<string, HashSet<string>> namesByFile = [];

    public SourceNames(string root)
    {
        foreach (string file in FindSourceFiles(root)) IndexFile(file);
    }

    static IEnumerable<string> FindSourceFiles(string root)
    {
        string[] folders = ["src", "tests", "tools"];
        return folders.SelectMany(folder => Directory.EnumerateFiles(Path.Combine(root, folder), "*.*", SearchOption.AllDirectories))
            .Where(static file => !BuildOutputPattern().IsMatch(file) && Path.GetExtension(file) is ".cs" or ".csproj" or ".targets");
    }

    /// <summary>
    /// Returns the names in a code example that do not exist in the source, and each "Type.Member" whose type has no such member.
    /// </summary>
    public IEnumerable<string> FindUnknownNames(string code)
    {
        foreach (Match name in MixedCaseNamePattern().Matches(code))
            if (!knownIdentifiers.Contains(name.Value)) yield return name.Value;
        foreach (Match pair in TypeAndMemberPattern().Matches(code))
            if (!MayHaveMember(pair.Groups["type"].Value, pair.Groups["member"].Value, [])) yield return pair.Value;
    }

    // Whether a type or one of its bases has a member. Members of library types are not checked, nor are names that are not types.
    bool MayHaveMember(string type, string member, HashSet<string> visited)
    {
        if (!filesByType.TryGetValue(type, out var files) || extensionMethods.Contains(member)) return true;
        if (files.Any(file => namesByFile[file].Contains(member))) return true;
        if (!visited.Add(type)) return false;
        return basesByType[type].Any(parent => filesByType.ContainsKey(parent) && MayHaveMember(parent, member, visited));
    }

    void IndexFile(string file)
    {
        string code = CommentPattern().Replace(File.ReadAllText(file), "");
        HashSet<string> names = [.. IdentifierPattern().Matches(code).Select(static name => name.Value)];
        namesByFile[file] = names;
        knownIdentifiers.UnionWith(names);
        knownIdentifiers.UnionWith(file.Split('/', '\\', '.'));
        extensionMethods.UnionWith(ExtensionMethodPattern().Matches(code).Select(static method => method.Groups["name"].Value));
        foreach (Match declaration in TypeDeclarationPattern().Matches(code)) IndexType(declaration, file);
    }

    void IndexType(Match declaration, string file)
    {
        string type = declaration.Groups["name"].Value;
        if (filesByType.TryAdd(type, [])) basesByType[type] = [];
        filesByType[type].Add(file);
        basesByType[type].UnionWith(IdentifierPattern().Matches(declaration.Groups["bases"].Value).Select(static name => name.Value));
    }

    [GeneratedRegex("//.*|\"[^\"\n]*\"")]
    public static partial Regex CommentOrStringPattern();

    [GeneratedRegex("""[/\\](?:bin|obj)[/\\]""")]
    private static partial Regex BuildOutputPattern();

    [GeneratedRegex("""(?<!:)//.*""")]
    private static partial Regex CommentPattern();

    [GeneratedRegex("""(?<![\w])[A-Za-z_]\w+""")]
    private static partial Regex IdentifierPattern();

    // Matches names with mixed case. Lower-case words can be sound names or words of a score, and upper-case words can be placeholders.
    [GeneratedRegex("""\b(?=\w*[a-z])(?=\w*[A-Z])[A-Za-z_]\w+""")]
    private static partial Regex MixedCaseNamePattern();

    [GeneratedRegex("""(?<![\w.])(?<type>[A-Z]\w+)(?:<\w+>)?\.(?<member>[A-Za-z]\w+)""")]
    private static partial Regex TypeAndMemberPattern();

    [GeneratedRegex("""(?<name>\w+)(?:<[^<>(]+>)?\(this """)]
    private static partial Regex ExtensionMethodPattern();

    [GeneratedRegex("""\b(?:class|struct|record|interface|enum) (?<name>[A-Z]\w*)(?<bases>[^{;]*)""")]
    private static partial Regex TypeDeclarationPattern();
}
