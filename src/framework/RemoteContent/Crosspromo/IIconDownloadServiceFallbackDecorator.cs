using Quillmark.Caches;
using Quillmark.Device;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>Decorator that falls back to the bundled icon if an icon cannot be downloaded.</summary>
public sealed class IIconDownloadServiceFallbackDecorator(
    IIconDownloadService decoratee, IReadCache<Texture, IProduct> embeddedFallbackCache) : IIconDownloadService
{
    public ITextureDownloadRequest GetIconTexture(IProduct product, bool preferSmallerVersion) =>
        new Request(Connectivity.IsConnected ? decoratee.GetIconTexture(product, preferSmallerVersion) : null,
            () => embeddedFallbackCache.TryGet(product, out var icon) ? icon : null);

    /// <summary>Request for an icon with a fallback.</summary>
    /// <param name="download">Null if there is no network connection.</param>
    /// <param name="findEmbeddedIcon">Returns the icon that is included in the app, or null.</param>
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
