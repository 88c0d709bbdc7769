using System.Net;

namespace Toybox.Engine.Tests;

public sealed class FailedRequestTests
{
    const int MaxBytes = 1000;

    [Fact]
    public void Request_for_a_missing_page_fails() => AssertFails(expectedStatus: 404, static response =>
    {
        response.StatusCode = 404;
        return Task.CompletedTask;
    });

    [Fact]
    public void Response_that_announces_too_many_bytes_fails() => AssertFails(expectedStatus: 200, static async response =>
    {
        response.ContentLength64 = 5 * MaxBytes;
        await response.OutputStream.WriteAsync(new byte[5 * MaxBytes]);
    });

    [Fact]
    public void Response_without_an_end_fails() => AssertFails(expectedStatus: 200, static async response =>
    {
        while (true) await response.OutputStream.WriteAsync(new byte[MaxBytes / 2]);
    });

    [Fact]
    public void Interrupted_response_fails() => AssertFails(expectedStatus: 200, static async response =>
    {
        response.ContentLength64 = 900;
        await response.OutputStream.WriteAsync(new byte[100]);
        await response.OutputStream.FlushAsync();
        throw new IOException();
    });

    [Fact]
    public void Slow_request_fails_after_its_timeout()
    {
        using var server = new LocalServer(static async (_, response) =>
        {
            await response.OutputStream.WriteAsync(new byte[10]);
            await response.OutputStream.FlushAsync();
            await Task.Delay(10_000);
        });
        AssertFailed(LocalServer.WaitUntilDone(Web.Get(server.Url, timeoutSeconds: .5f)));
    }

    static void AssertFails(int expectedStatus, Func<HttpListenerResponse, Task> respond)
    {
        using var server = new LocalServer((_, response) => respond(response));
        var request = LocalServer.WaitUntilDone(Web.Get(server.Url, timeoutSeconds: LocalServer.TimeoutSeconds, maxBytes: MaxBytes));
        AssertFailed(request);
        Assert.Equal(expectedStatus, request.Status);
    }

    static void AssertFailed(WebRequest request)
    {
        Assert.False(request.HasSucceeded);
        Assert.NotNull(request.Error);
        Assert.Empty(request.Bytes);
    }
}
