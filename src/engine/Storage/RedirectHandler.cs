using System.Net;

namespace Toybox;

/// <summary>
/// HTTP handler that follows redirects only to the same server, unless <see cref="AllowsOtherServers"/> is set, and never from HTTPS to
/// HTTP. Returns any other redirect as the response.
/// </summary>
sealed class RedirectHandler(HttpMessageHandler inner) : DelegatingHandler(inner)
{
    const int MaxRedirects = 5;

    /// <summary>Request option that allows redirects to any server, for URLs from outside the app.</summary>
    public static readonly HttpRequestOptionsKey<bool> AllowsOtherServers = new(nameof(AllowsOtherServers));

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken token)
    {
        var response = await base.SendAsync(request, token);
        for (int i = 0; i < MaxRedirects && FindRedirect(request, response) is { } target; i++)
        {
            Redirect(request, response.StatusCode, target);
            response.Dispose();
            response = await base.SendAsync(request, token);
        }
        return response;
    }

    // Returns the URL to which a response redirects, or null if it is not a redirect or must not be followed.
    static Uri? FindRedirect(HttpRequestMessage request, HttpResponseMessage response)
    {
        if (!IsRedirect(response.StatusCode) || response.Headers.Location is not { } location) return null;
        var target = new Uri(request.RequestUri!, location);
        return MayFollow(request, target) ? target : null;
    }

    static bool IsRedirect(HttpStatusCode status) => status is HttpStatusCode.MovedPermanently or HttpStatusCode.Found
        or HttpStatusCode.SeeOther or HttpStatusCode.TemporaryRedirect or HttpStatusCode.PermanentRedirect;

    static bool MayFollow(HttpRequestMessage request, Uri target)
    {
        Uri source = request.RequestUri!;
        bool staysSecure = target.Scheme == source.Scheme || target.Scheme == Uri.UriSchemeHttps;
        bool isSameServer = target.Host == source.Host && (target.Port == source.Port || target.IsDefaultPort && source.IsDefaultPort);
        bool allowsOtherServers = request.Options.TryGetValue(AllowsOtherServers, out bool isSet) && isSet;
        return staysSecure && (isSameServer || allowsOtherServers);
    }

    // Changes a request to follow a redirect to another URL. Only the newer status codes (307 and 308) keep the method and the content.
    static void Redirect(HttpRequestMessage request, HttpStatusCode status, Uri target)
    {
        request.RequestUri = target;
        bool becomesGet = status < HttpStatusCode.TemporaryRedirect && request.Method != HttpMethod.Head;
        if (!becomesGet) return;
        request.Method = HttpMethod.Get;
        request.Content = null;
    }
}
