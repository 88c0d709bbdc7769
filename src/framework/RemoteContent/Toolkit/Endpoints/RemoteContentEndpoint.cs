using Quillmark.Caches;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>Factory methods for endpoints and their decorators.</summary>
public static class RemoteContentEndpoint
{
    /// <summary>Returns an endpoint that downloads a document from a URL.</summary>
    public static IRemoteContentEndpoint FromUrl(string url, ILogger logger) => new WebRequestRemoteContentEndpoint(url, logger);

    /// <summary>Decorates the endpoint with a cache that is validated by entity tags.</summary>
    /// <param name="isValid">Returns whether a text is a valid document that may be cached.</param>
    public static IRemoteContentEndpoint EtagCached(
        this IRemoteContentEndpoint endpoint, ICache<string, string, string> cache, Func<string, bool> isValid)
    {
        var headEndpoint = new WebRequestRemoteContentEndpoint(endpoint.Url, new NullLogger(), headOnly: true);
        return new ETagCachedWebRequestContentEndpointDecorator(endpoint, headEndpoint, cache, isValid);
    }

    /// <summary>
    /// Decorates the endpoint so that it returns a default text if a condition is not met, for example if there is no network connection.
    /// </summary>
    public static IRemoteContentEndpoint WithConditionalDefault(this IRemoteContentEndpoint endpoint, string defaultContent,
        Func<bool> condition) =>
        new ConditionalRemoteEndpointDecorator(endpoint, defaultContent, condition);
}
