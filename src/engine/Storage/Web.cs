using Headers = System.Collections.Generic.IEnumerable<(string Name, string Value)>;

namespace Toybox;

/// <summary>Sends HTTP and HTTPS requests in the background.</summary>
public static class Web
{
    const long DefaultMaxBytes = 32 * 1024 * 1024;

    internal static readonly HttpClient Client = new(new RedirectHandler(new SocketsHttpHandler
    {
        UseCookies = false,
        AllowAutoRedirect = false,
        ConnectTimeout = TimeSpan.FromSeconds(20),
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
    })) { Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>Sends a GET request.</summary>
    /// <param name="entityTag">Entity tag (ETag) of a cached response. If that response is still valid, the new response is empty and
    /// <see cref="WebRequest.IsNotModified"/> is true.</param>
    /// <param name="timeoutSeconds">Timeout for the whole response, in seconds.</param>
    /// <param name="maxBytes">Maximum size of the response, in bytes. A larger response causes an error.</param>
    /// <param name="followsAnyRedirect">Whether to follow redirects to other servers. Only for URLs from outside the app.</param>
    public static WebRequest Get(string url, Headers? headers = null, string? entityTag = null, float timeoutSeconds = 60,
        long maxBytes = DefaultMaxBytes, bool followsAnyRedirect = false)
    {
        if (entityTag is not null) headers = [.. headers ?? [], ("If-None-Match", entityTag)];
        return Send(HttpMethod.Get, url, body: null, headers, timeoutSeconds, maxBytes, followsAnyRedirect);
    }

    /// <summary>Sends a HEAD request, which returns only the headers of a GET response, such as its entity tag and size.</summary>
    public static WebRequest Head(string url, Headers? headers = null, float timeoutSeconds = 60) =>
        Send(HttpMethod.Head, url, body: null, headers, timeoutSeconds, DefaultMaxBytes);

    /// <summary>Sends a POST request.</summary>
    /// <param name="body">Request body, for example a <see cref="StringContent"/>, or a <see cref="MultipartFormDataContent"/> with
    /// files.</param>
    /// <inheritdoc cref="Get"/>
    public static WebRequest Post(string url, HttpContent body, Headers? headers = null, float timeoutSeconds = 60,
        long maxBytes = DefaultMaxBytes) =>
        Send(HttpMethod.Post, url, body, headers, timeoutSeconds, maxBytes);

    /// <summary>Parses an absolute HTTP or HTTPS URL. Returns null for any other text.</summary>
    internal static Uri? ParseWebAddress(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var uri)
            && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps) ? uri : null;

    static WebRequest Send(HttpMethod method, string url, HttpContent? body, Headers? headers, float timeoutSeconds, long maxBytes,
        bool followsAnyRedirect = false)
    {
        if (ParseWebAddress(url) is not { } uri) return WebRequest.CreateFailed($"\"{url}\" is not a web address.");
        var request = new HttpRequestMessage(method, uri) { Content = body };
        request.Options.Set(RedirectHandler.AllowsOtherServers, followsAnyRedirect);
        foreach (var (name, value) in headers ?? [])
            if (!request.Headers.TryAddWithoutValidation(name, value)) body?.Headers.TryAddWithoutValidation(name, value);
        return new(request, timeoutSeconds, maxBytes);
    }
}
