using Quillmark.Caches;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>Icons of promoted apps that are bundled with this app, for use without a network connection.</summary>
static class EmbeddedIcons
{
    /// <summary>Creates a cache that reads the bundled icons from the resources.</summary>
    /// <param name="root">Resource folder of the icons.</param>
    public static IReadCache<Texture, IProduct> CreateCache(string root, ILogger logger) =>
        new ResourcesEngineObjectReadCache<Texture, IProduct>(root, product =>
        {
            logger.LogInfo($"Loading icon for {product.BundleId}");
            return GetFileName(product);
        }).AddInMemoryEngineLayer();

    // Slashes are replaced, because the ID comes from the server and must not refer to another folder.
    static string GetFileName(IProduct product) => product.BundleId.Replace('.', '_').Replace('/', '_').Replace('\\', '_');
}
