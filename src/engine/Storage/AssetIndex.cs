namespace Toybox;

/// <summary>Index that finds assets by their path or name. Both are case-insensitive and without a file extension.</summary>
sealed class AssetIndex(Asset[] assets)
{
    readonly ILookup<string, Asset> byName = assets.ToLookup(asset => Path.GetFileName(asset.Path), StringComparer.OrdinalIgnoreCase);

    public ILookup<string, Asset> ByPath { get; } = assets.ToLookup(asset => asset.Path, StringComparer.OrdinalIgnoreCase);

    /// <summary>Returns all assets with a matching path, followed by all assets with a matching name.</summary>
    public IEnumerable<Asset> Find(string pathOrName) => ByPath[pathOrName].Concat(byName[pathOrName]);
}
