namespace Toybox;

/// <summary>Case-insensitive index of assets by path and by name, without file extensions.</summary>
sealed class AssetIndex(Asset[] assets)
{
    readonly ILookup<string, Asset> byName = assets.ToLookup(asset => Path.GetFileName(asset.Path), StringComparer.OrdinalIgnoreCase);

    public ILookup<string, Asset> ByPath { get; } = assets.ToLookup(asset => asset.Path, StringComparer.OrdinalIgnoreCase);

    /// <summary>Returns all assets with a matching path, followed by those with a matching name.</summary>
    public IEnumerable<Asset> Find(string pathOrName) => ByPath[pathOrName].Concat(byName[pathOrName]);
}
