using Quillmark.Caches;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>Makes endpoints, and stacks them.</summary>
public static class RemoteContentEndpoint
{
    public static IRemoteContentEndpoint FromUrl(string url, ILogger logger) => new WebRequestRemoteContentEndpoint(url, logger);

    public static IRemoteContentEndpoint EtagCached(
        this IRemoteContentEndpoint endpoint, ICache<string, string, string> cache, Func<string, bool> isSound) =>
        new ETagCachedWebRequestContentEndpointDecorator(
            endpoint, new WebRequestRemoteContentEndpoint(endpoint.Url, new NullLogger(), true), cache, isSound);

    public static IRemoteContentEndpoint WithConditionalDefault(this IRemoteContentEndpoint endpoint, string defaultContent,
        Func<bool> condition) =>
        new ConditionalRemoteEndpointDecorator(endpoint, defaultContent, condition);
}
