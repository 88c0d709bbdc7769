using System.Net.Http.Headers;

namespace Toybox;

/// <summary>A question to a server and, in time, its answer. Wait for it in a routine, or look at it each frame.</summary>
public sealed class WebRequest : IAsyncOperation
{
    static int open;

    readonly CancellationTokenSource cancel = new();
    HttpResponseHeaders? headers;
    HttpContentHeaders? bodyHeaders;
    volatile bool isDone;

    internal WebRequest(HttpRequestMessage request, float timeOut, long limit)
    {
        Interlocked.Increment(ref open);
        _ = Task.Run(() => Ask(request, timeOut, limit));
    }

    internal WebRequest(string error) => (Error, isDone) = (error, true);

    /// <summary>How many are not done yet. Play without a window runs far ahead of any server, unless it waits for these.</summary>
    public static int Pending => Volatile.Read(ref open);

    /// <summary>Answered, failed or cancelled.</summary>
    public bool IsDone => isDone;

    /// <summary>The server has answered as hoped, with a status from 200 to 299.</summary>
    public bool HasSucceeded => isDone && Error is null;

    /// <summary>What it was asked for is still as it was when it had the tag that was sent along.</summary>
    public bool IsNotModified => Status == 304;

    /// <summary>The server's three digits; 0 as long as there is no answer.</summary>
    public int Status { get; private set; }

    public string? Error { get; private set; }

    /// <summary>The share of the answer that has arrived, 0 to 1; it stays 0 until the end if the server does not tell its size.</summary>
    public float Progress { get; private set; }

    public byte[] Bytes { get; private set; } = [];

    public string Text => new StreamReader(new MemoryStream(Bytes)).ReadToEnd();

    /// <summary>The server's mark for this very content, exactly as it was sent.</summary>
    public string? EntityTag => Header("ETag");

    /// <summary>A line of the answer's head, whatever its letter case.</summary>
    public string? Header(string name) =>
        headers?.NonValidated.TryGetValues(name, out var values) == true || bodyHeaders?.NonValidated.TryGetValues(name, out values) == true
            ? values.ToString() : null;

    public void Cancel() => cancel.Cancel();

    async Task Ask(HttpRequestMessage request, float timeOut, long limit)
    {
        try
        {
            cancel.CancelAfter(TimeSpan.FromSeconds(timeOut));
            using (request)
            using (var answer = await Web.Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancel.Token))
            {
                (Status, headers, bodyHeaders) = ((int)answer.StatusCode, answer.Headers, answer.Content.Headers);
                if (request.Method != HttpMethod.Head) Bytes = await Receive(answer.Content, limit);
                if (!answer.IsSuccessStatusCode) Error = $"{request.RequestUri} answers {Status} {answer.ReasonPhrase}.";
                else Progress = 1;
            }
        }
        catch (OperationCanceledException) { Error = $"{request.RequestUri} has not answered in time, or is no longer wanted."; }
        catch (Exception error) { Error = $"{request.RequestUri}: {error.Message}"; }
        isDone = true;
        Interlocked.Decrement(ref open);
    }

    async Task<byte[]> Receive(HttpContent content, long limit)
    {
        long? size = content.Headers.ContentLength;
        if (size > limit) throw new IOException($"{size} bytes are more than the {limit} that are welcome.");
        using var all = new MemoryStream();
        await using var stream = await content.ReadAsStreamAsync(cancel.Token);
        var part = new byte[32 * 1024];
        while (await stream.ReadAsync(part, cancel.Token) is var count and > 0)
        {
            if (all.Length + count > limit) throw new IOException($"There are more than the {limit} bytes that are welcome.");
            all.Write(part, 0, count);
            if (size > 0) Progress = (float)((double)all.Length / size.Value);
        }
        return all.ToArray();
    }
}
