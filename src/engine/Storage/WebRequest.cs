using System.Net;
using System.Net.Http.Headers;

namespace Toybox;

/// <summary>HTTP request with its response. A coroutine can wait for it.</summary>
public sealed class WebRequest : IAsyncOperation
{
    static int pendingCount;

    readonly CancellationTokenSource cancellation = new();
    HttpResponseHeaders? headers;
    HttpContentHeaders? bodyHeaders;
    volatile bool isDone;

    internal WebRequest(HttpRequestMessage request, float timeoutSeconds, long maxBytes)
    {
        Interlocked.Increment(ref pendingCount);
        _ = Task.Run(() => Send(request, timeoutSeconds, maxBytes));
    }

    WebRequest(string error)
    {
        Error = error;
        isDone = true;
    }

    /// <summary>
    /// Number of unfinished requests. Tests wait until it is 0, because in headless mode, frames run much faster than a server responds.
    /// </summary>
    public static int PendingCount => Volatile.Read(ref pendingCount);

    /// <summary>Whether the request has completed, failed or been cancelled.</summary>
    public bool IsDone => isDone;

    /// <summary>Whether the server has responded with a success status (200 to 299).</summary>
    public bool HasSucceeded => isDone && Error is null;

    /// <summary>
    /// Whether the server has confirmed that the cached response is still valid (status 304). <see cref="HasSucceeded"/> is then false.
    /// </summary>
    public bool IsNotModified => Status == (int)HttpStatusCode.NotModified;

    /// <summary>HTTP status code, or 0 if there is no response yet.</summary>
    public int Status { get; private set; }

    /// <summary>Error message of a failed request, otherwise null.</summary>
    public string? Error { get; private set; }

    /// <summary>Download progress of the response, from 0 to 1. Remains 0 until the end if the server does not send the size.</summary>
    public float Progress { get; private set; }

    public byte[] Bytes { get; private set; } = [];

    public string Text => new StreamReader(new MemoryStream(Bytes)).ReadToEnd();

    /// <summary>Entity tag (ETag) of the response, exactly as sent by the server, or null.</summary>
    public string? EntityTag => GetHeader("ETag");

    /// <summary>Returns a response header, or null if there is none. Header names are case-insensitive.</summary>
    public string? GetHeader(string name)
    {
        if (headers?.NonValidated.TryGetValues(name, out var values) == true) return values.ToString();
        return bodyHeaders?.NonValidated.TryGetValues(name, out values) == true ? values.ToString() : null;
    }

    /// <summary>Creates a failed request without sending anything.</summary>
    internal static WebRequest CreateFailed(string error) => new(error);

    public void Cancel() => cancellation.Cancel();

    async Task Send(HttpRequestMessage request, float timeoutSeconds, long maxBytes)
    {
        try
        {
            cancellation.CancelAfter(TimeSpan.FromSeconds(timeoutSeconds));
            using (request)
            using (var response = await Web.Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancellation.Token))
            {
                Status = (int)response.StatusCode;
                headers = response.Headers;
                bodyHeaders = response.Content.Headers;
                if (request.Method != HttpMethod.Head) Bytes = await Receive(response.Content, maxBytes);
                if (!response.IsSuccessStatusCode) Error = $"{request.RequestUri} answers {Status} {response.ReasonPhrase}.";
                else Progress = 1;
            }
        }
        catch (OperationCanceledException) { Error = $"{request.RequestUri} has not answered in time, or is no longer wanted."; }
        catch (Exception error) { Error = $"{request.RequestUri}: {error.Message}"; }
        isDone = true;
        Interlocked.Decrement(ref pendingCount);
    }

    async Task<byte[]> Receive(HttpContent content, long maxBytes)
    {
        long? size = content.Headers.ContentLength;
        if (size > maxBytes) throw new IOException($"{size} bytes are more than the {maxBytes} that are welcome.");
        using var all = new MemoryStream();
        await using var stream = await content.ReadAsStreamAsync(cancellation.Token);
        var buffer = new byte[32 * 1024];
        while (true)
        {
            int count = await stream.ReadAsync(buffer, cancellation.Token);
            if (count == 0) return all.ToArray();
            if (all.Length + count > maxBytes) throw new IOException($"There are more than the {maxBytes} bytes that are welcome.");
            all.Write(buffer, 0, count);
            if (size > 0) Progress = (float)((double)all.Length / size.Value);
        }
    }
}
