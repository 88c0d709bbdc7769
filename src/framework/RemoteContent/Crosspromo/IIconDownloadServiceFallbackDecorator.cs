using Quillmark.Caches;
using Quillmark.Device;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>Decorator that uses the bundled icon of a promoted app if its icon cannot be downloaded.</summary>
public sealed class IIconDownloadServiceFallbackDecorator(
    IIconDownloadService decoratee, IReadCache<Texture, IProduct> embeddedFallbackCache) : IIconDownloadService
{
    public ITextureDownloadRequest GetIconTexture(IProduct product, bool preferSmallerVersion) =>
        new Request(Connectivity.IsConnected ? decoratee.GetIconTexture(product, preferSmallerVersion) : null,
            () => embeddedFallbackCache.TryGet(product, out var icon) ? icon : null);

    /// <summary>Request for an app icon that falls back to the bundled one.</summary>
    /// <param name="download">Download of the icon, or null without a network connection.</param>
    /// <param name="findEmbeddedIcon">Returns the bundled icon, or null if there is none.</param>
    sealed class Request(ITextureDownloadRequest? download, Func<Texture?> findEmbeddedIcon)
        : StepwiseRequest<Texture>, ITextureDownloadRequest
    {
        Texture? embeddedIcon = download is null ? findEmbeddedIcon() : null;

        public override Texture? Current => embeddedIcon ?? download?.Texture;

        public override bool MoveNext()
        {
            if (download is null) return false;
            if (download.MoveNext()) return true;
            if (Current is null) embeddedIcon = findEmbeddedIcon();
            return false;
        }

        public override void Dispose() => download?.Dispose();
    }
}
