using System.Text.RegularExpressions;

namespace Toybox.Guide.Tests;

/// <summary>
/// Index of all names in the source code, including the names of files and folders. Names that only occur in comments are excluded.
/// </summary>
sealed partial class SourceNames
{
    readonly HashSet<string> knownIdentifiers = [];
    readonly HashSet<string> extensionMethods = [];

    readonly Dictionary<string, SourceType> types = [];

    public SourceNames(string root)
    {
        foreach (string file in FindSourceFiles(root)) IndexFile(file);
    }

    /// <summary>
    /// Returns the names in a code example that do not exist in the source, and each "Type.Member" whose type has no such member.
    /// </summary>
    public IEnumerable<string> FindUnknownNames(string code)
    {
        foreach (Match name in MixedCaseNamePattern().Matches(code))
            if (!knownIdentifiers.Contains(name.Value)) yield return name.Value;
        foreach (Match pair in TypeAndMemberPattern().Matches(code))
            if (!MayHaveMember(pair.Groups["type"].Value, pair.Groups["member"].Value)) yield return pair.Value;
    }

    static IEnumerable<string> FindSourceFiles(string root)
    {
        string[] folders = ["src", "tests", "tools"];
        return folders.SelectMany(folder => Directory.EnumerateFiles(Path.Combine(root, folder), "*.*", SearchOption.AllDirectories))
            .Where(static file => !BuildOutputPattern().IsMatch(file) && Path.GetExtension(file) is ".cs" or ".csproj" or ".targets");
    }

    // Whether a type or one of its bases has a member. Members of library types are not checked, nor are names that are not types.
    bool MayHaveMember(string type, string member) =>
        !types.ContainsKey(type) || extensionMethods.Contains(member) || FindWithBases(type).Any(found => found.Names.Contains(member));

    // Returns a type and all of its direct and indirect bases that the source declares.
    List<SourceType> FindWithBases(string type)
    {
        List<string> hierarchy = [type];
        // The list grows while it is read.
        for (int i = 0; i < hierarchy.Count; i++)
            hierarchy.AddRange([.. types[hierarchy[i]].Bases.Where(types.ContainsKey).Except(hierarchy)]);
        return hierarchy.ConvertAll(name => types[name]);
    }

    void IndexFile(string file)
    {
        string code = CommentPattern().Replace(File.ReadAllText(file), "");
        HashSet<string> names = FindIdentifiers(code);
        knownIdentifiers.UnionWith(names);
        knownIdentifiers.UnionWith(file.Split('/', '\\', '.'));
        extensionMethods.UnionWith(ExtensionMethodPattern().Matches(code).Select(static method => method.Groups["name"].Value));
        foreach (Match declaration in TypeDeclarationPattern().Matches(code)) IndexType(declaration, names);
    }

    void IndexType(Match declaration, HashSet<string> namesInFile)
    {
        string name = declaration.Groups["name"].Value;
        if (!types.TryGetValue(name, out var type))
        {
            type = new();
            types.Add(name, type);
        }
        type.Names.UnionWith(namesInFile);
        type.Bases.UnionWith(FindIdentifiers(declaration.Groups["bases"].Value));
    }

    static HashSet<string> FindIdentifiers(string code) => [.. IdentifierPattern().Matches(code).Select(static name => name.Value)];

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
