namespace Toybox;

/// <summary>Reader for one type of asset. Supports files with the given extensions, or all files if there are none.</summary>
sealed record AssetReader(Type Type, IReadOnlyList<string> Extensions, Func<string, object> Read)
{
    public bool CanRead(string name) =>
        Extensions.Count == 0 || Extensions.Any(extension => name.EndsWith(extension, StringComparison.OrdinalIgnoreCase));
}
