namespace Toybox;

/// <summary>Makes files with some endings into assets of a type; without endings, all files.</summary>
sealed record AssetReader(Type Type, IReadOnlyList<string> Endings, Func<string, object> Read)
{
    public bool Reads(string name) =>
        Endings.Count == 0 || Endings.Any(ending => name.EndsWith(ending, StringComparison.OrdinalIgnoreCase));
}
