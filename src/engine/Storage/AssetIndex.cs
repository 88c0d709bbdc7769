namespace Toybox;

/// <summary>Finds assets by path or name. Both are case-insensitive and have no file extension.</summary>
sealed class AssetIndex(Asset[] assets)
{
    readonly ILookup<string, Asset> byName = assets.ToLookup(asset => Path.GetFileName(asset.Path), StringComparer.OrdinalIgnoreCase);

    public ILookup<string, Asset> ByPath { get; } = assets.ToLookup(asset => asset.Path, StringComparer.OrdinalIgnoreCase);

    /// <summary>Returns the assets with a path, followed by those with the same text as their name.</summary>
    public IEnumerable<Asset> Find(string pathOrName) => ByPath[pathOrName].Concat(byName[pathOrName]);
}
