namespace Toybox;

/// <summary>Reads assets of one type from files with certain extensions, or from all files if no extensions are given.</summary>
sealed record AssetReader(Type Type, IReadOnlyList<string> Endings, Func<string, object> Read)
{
    public bool Reads(string name) =>
        Endings.Count == 0 || Endings.Any(ending => name.EndsWith(ending, StringComparison.OrdinalIgnoreCase));
}
