using Quillmark.Caches;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>Factory methods for document endpoints and their decorators.</summary>
public static class RemoteContentEndpoint
{
    /// <summary>Creates an endpoint that downloads a document from a URL.</summary>
    public static IRemoteContentEndpoint FromUrl(string url, ILogger logger) => new WebRequestRemoteContentEndpoint(url, logger);

    /// <summary>Adds a cache to the endpoint, which is validated by entity tag (ETag).</summary>
    /// <param name="isValid">Returns whether a text is a valid document. Other texts are not cached.</param>
    public static IRemoteContentEndpoint EtagCached(
        this IRemoteContentEndpoint endpoint, ICache<string, string, string> cache, Func<string, bool> isValid)
    {
        var headEndpoint = new WebRequestRemoteContentEndpoint(endpoint.Url, new NullLogger(), headOnly: true);
        return new ETagCachedWebRequestContentEndpointDecorator(endpoint, headEndpoint, cache, isValid);
    }

    /// <summary>Makes the endpoint return a default text unless a condition is met, such as a network connection.</summary>
    public static IRemoteContentEndpoint WithConditionalDefault(this IRemoteContentEndpoint endpoint, string defaultContent,
        Func<bool> condition) =>
        new ConditionalRemoteEndpointDecorator(endpoint, defaultContent, condition);
}
