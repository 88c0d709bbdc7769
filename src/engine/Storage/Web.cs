namespace Toybox;

/// <summary>Asks servers, by http and https only. Play goes on meanwhile.</summary>
public static class Web
{
    const long Usual = 32 * 1024 * 1024;

    internal static readonly HttpClient Client = new(new RedirectHandler(new SocketsHttpHandler
    {
        UseCookies = false,
        AllowAutoRedirect = false,
        ConnectTimeout = TimeSpan.FromSeconds(20),
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
    })) { Timeout = Timeout.InfiniteTimeSpan };

    /// <param name="knownTag">The entity tag of what we have: if it still holds, the answer is <see cref="WebRequest.IsNotModified"/> and
    /// empty.</param>
    /// <param name="timeOut">Seconds for the whole answer.</param>
    /// <param name="limit">Bytes; a longer answer is an error.</param>
    /// <param name="leadsAnywhere">The address comes from outside, and so may that of a redirect. Others stay on their server.</param>
    public static WebRequest Get(string address, IEnumerable<(string Name, string Value)>? headers = null, string? knownTag = null,
        float timeOut = 60, long limit = Usual, bool leadsAnywhere = false) =>
        Ask(HttpMethod.Get, address, null, knownTag is null ? headers : [.. headers ?? [], ("If-None-Match", knownTag)], timeOut, limit,
            leadsAnywhere);

    /// <summary>Only the head of what <see cref="Get"/> would answer: its entity tag, its size.</summary>
    public static WebRequest Head(string address, IEnumerable<(string Name, string Value)>? headers = null, float timeOut = 60) =>
        Ask(HttpMethod.Head, address, null, headers, timeOut, Usual);

    /// <param name="body">For instance a <see cref="StringContent"/>, or a <see cref="MultipartFormDataContent"/> with files.</param>
    /// <inheritdoc cref="Get"/>
    public static WebRequest Post(string address, HttpContent body, IEnumerable<(string Name, string Value)>? headers = null,
        float timeOut = 60, long limit = Usual) =>
        Ask(HttpMethod.Post, address, body, headers, timeOut, limit);

    /// <summary>None for what is no full address of a web server.</summary>
    internal static Uri? Parse(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
            && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps) ? uri : null;

    static WebRequest Ask(HttpMethod method, string address, HttpContent? body, IEnumerable<(string Name, string Value)>? headers,
        float timeOut, long limit, bool leadsAnywhere = false)
    {
        if (Parse(address) is not { } uri) return new($"\"{address}\" is no address of a web server.");
        var request = new HttpRequestMessage(method, uri) { Content = body };
        request.Options.Set(RedirectHandler.LeadAnywhere, leadsAnywhere);
        foreach (var (name, value) in headers ?? [])
            if (!request.Headers.TryAddWithoutValidation(name, value)) body?.Headers.TryAddWithoutValidation(name, value);
        return new(request, timeOut, limit);
    }
}
