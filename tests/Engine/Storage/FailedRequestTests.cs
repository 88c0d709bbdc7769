namespace Toybox.Engine.Tests;

public sealed class FailedRequestTests
{
    [Theory]
    [InlineData("missing", 404)]
    [InlineData("large", 200)]
    [InlineData("endless", 200)]
    [InlineData("broken", 200)]
    public void Failed_request_has_an_error_and_does_not_throw(string path, int status)
    {
        using var server = new LocalServer(async (request, response) =>
        {
            var output = response.OutputStream;
            switch (request.Url!.AbsolutePath)
            {
                case "/missing":
                    response.StatusCode = 404;
                    break;
                case "/large":
                    response.ContentLength64 = 5000;
                    await output.WriteAsync(new byte[5000]);
                    break;
                case "/endless":
                    while (true) await output.WriteAsync(new byte[500]);
                case "/broken":
                    response.ContentLength64 = 900;
                    await output.WriteAsync(new byte[100]);
                    await output.FlushAsync();
                    throw new IOException();
            }
        });
        var call = LocalServer.WaitUntilDone(Web.Get(server.Url + path, timeoutSeconds: LocalServer.TimeoutSeconds, maxBytes: 1000));
        AssertFailed(call);
        Assert.Equal(status, call.Status);
    }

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

    static void AssertFailed(WebRequest request)
    {
        Assert.False(request.HasSucceeded);
        Assert.NotNull(request.Error);
        Assert.Empty(request.Bytes);
    }
}
