using System.Net;

namespace Toybox;

/// <summary>
/// Follows a redirect only to where the request itself might have gone: to the server that was asked, or to any if the address came from
/// outside anyway. No way leads from https back to http. A redirect that is not followed is the answer.
/// </summary>
sealed class RedirectHandler(HttpMessageHandler inner) : DelegatingHandler(inner)
{
    const int Most = 5;

    /// <summary>Set where any server may be asked.</summary>
    public static readonly HttpRequestOptionsKey<bool> LeadAnywhere = new(nameof(LeadAnywhere));

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken token)
    {
        var answer = await base.SendAsync(request, token);
        for (int i = 0; i < Most && Next(request, answer) is { } next; i++)
        {
            if (answer.StatusCode < HttpStatusCode.TemporaryRedirect && request.Method != HttpMethod.Head)
                (request.Method, request.Content) = (HttpMethod.Get, null);
            request.RequestUri = next;
            answer.Dispose();
            answer = await base.SendAsync(request, token);
        }
        return answer;
    }

    static Uri? Next(HttpRequestMessage request, HttpResponseMessage answer)
    {
        if ((int)answer.StatusCode is not (301 or 302 or 303 or 307 or 308) || answer.Headers.Location is not { } place) return null;
        Uri from = request.RequestUri!, to = new(from, place);
        bool isWeb = to.Scheme == from.Scheme || to.Scheme == Uri.UriSchemeHttps;
        bool isSameServer = to.Host == from.Host && (to.Port == from.Port || to.IsDefaultPort && from.IsDefaultPort);
        return isWeb && (isSameServer || request.Options.TryGetValue(LeadAnywhere, out bool may) && may) ? to : null;
    }
}
