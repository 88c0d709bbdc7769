using System.Net;

namespace Toybox;

/// <summary>
/// Follows HTTP redirects only to the same server, unless <see cref="AllowsOtherServers"/> is set, and never from HTTPS to HTTP. Any other
/// redirect is returned as the response.
/// </summary>
sealed class RedirectHandler(HttpMessageHandler inner) : DelegatingHandler(inner)
{
    const int MaxRedirects = 5;

    /// <summary>Request option that allows redirects to any server. Used for URLs that come from outside the app.</summary>
    public static readonly HttpRequestOptionsKey<bool> AllowsOtherServers = new(nameof(AllowsOtherServers));

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken token)
    {
        var response = await base.SendAsync(request, token);
        for (int i = 0; i < MaxRedirects && FindRedirect(request, response) is { } target; i++)
        {
            bool becomesGet = response.StatusCode < HttpStatusCode.TemporaryRedirect && request.Method != HttpMethod.Head;
            if (becomesGet)
            {
                request.Method = HttpMethod.Get;
                request.Content = null;
            }
            request.RequestUri = target;
            response.Dispose();
            response = await base.SendAsync(request, token);
        }
        return response;
    }

    // Returns the URL to which a response redirects, or null if it is not a redirect or must not be followed.
    static Uri? FindRedirect(HttpRequestMessage request, HttpResponseMessage response)
    {
        bool isRedirect = response.StatusCode is HttpStatusCode.MovedPermanently or HttpStatusCode.Found or HttpStatusCode.SeeOther
            or HttpStatusCode.TemporaryRedirect or HttpStatusCode.PermanentRedirect;
        if (!isRedirect || response.Headers.Location is not { } location) return null;
        Uri from = request.RequestUri!;
        Uri to = new(from, location);
        bool isAllowedScheme = to.Scheme == from.Scheme || to.Scheme == Uri.UriSchemeHttps;
        bool isSameServer = to.Host == from.Host && (to.Port == from.Port || to.IsDefaultPort && from.IsDefaultPort);
        bool allowsOtherServers = request.Options.TryGetValue(AllowsOtherServers, out bool isSet) && isSet;
        return isAllowedScheme && (isSameServer || allowsOtherServers) ? to : null;
    }
}
