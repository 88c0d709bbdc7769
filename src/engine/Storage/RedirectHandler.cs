using System.Net;

namespace Toybox;

/// <summary>
/// Follows HTTP redirects only on the same server, unless <see cref="AllowAnyServer"/> is set, and never from https to http. Other
/// redirects
/// are returned as the response.
/// </summary>
sealed class RedirectHandler(HttpMessageHandler inner) : DelegatingHandler(inner)
{
    const int MaxRedirects = 5;

    /// <summary>Request option that allows redirects to any server, for addresses that come from outside the app anyway.</summary>
    public static readonly HttpRequestOptionsKey<bool> AllowAnyServer = new(nameof(AllowAnyServer));

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken token)
    {
        var answer = await base.SendAsync(request, token);
        for (int i = 0; i < MaxRedirects && Next(request, answer) is { } next; i++)
        {
            if (answer.StatusCode < HttpStatusCode.TemporaryRedirect && request.Method != HttpMethod.Head)
            {
                request.Method = HttpMethod.Get;
                request.Content = null;
            }
            request.RequestUri = next;
            answer.Dispose();
            answer = await base.SendAsync(request, token);
        }
        return answer;
    }

    static Uri? Next(HttpRequestMessage request, HttpResponseMessage answer)
    {
        if ((int)answer.StatusCode is not (301 or 302 or 303 or 307 or 308) || answer.Headers.Location is not { } place) return null;
        Uri from = request.RequestUri!;
        Uri to = new(from, place);
        bool isWeb = to.Scheme == from.Scheme || to.Scheme == Uri.UriSchemeHttps;
        bool isSameServer = to.Host == from.Host && (to.Port == from.Port || to.IsDefaultPort && from.IsDefaultPort);
        return isWeb && (isSameServer || request.Options.TryGetValue(AllowAnyServer, out bool may) && may) ? to : null;
    }
}
