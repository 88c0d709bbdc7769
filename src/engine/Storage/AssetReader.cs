namespace Toybox;

/// <summary>Reads assets of one type from files with certain extensions, or from all files if no extensions are given.</summary>
sealed record AssetReader(Type Type, IReadOnlyList<string> Extensions, Func<string, object> Read)
{
    public bool CanRead(string name) =>
        Extensions.Count == 0 || Extensions.Any(extension => name.EndsWith(extension, StringComparison.OrdinalIgnoreCase));
}
