using System.Text;

namespace Toybox.Engine.Tests;

public sealed class WebTests
{
    [Fact]
    public void An_entity_tag_saves_fetching_the_same_again()
    {
        using var server = new LocalServer(async (request, response) =>
        {
            response.Headers["ETag"] = "\"a1\"";
            if (request.Headers["If-None-Match"] == "\"a1\"") response.StatusCode = 304;
            else if (request.HttpMethod != "HEAD") await response.OutputStream.WriteAsync("żaba"u8.ToArray());
        });
        var head = Done(Web.Head(server.Address));
        Assert.Equal((true, "\"a1\"", 0), (head.HasSucceeded, head.Header("etag"), head.Bytes.Length));
        var first = Done(Web.Get(server.Address));
        Assert.Equal((true, "żaba", 200, 1), (first.HasSucceeded, first.Text, first.Status, first.Progress));
        var second = Done(Web.Get(server.Address, knownTag: first.EntityTag));
        Assert.Equal((false, true, ""), (second.HasSucceeded, second.IsUnchanged, second.Text));
    }

    [Fact]
    public void A_post_carries_its_body_and_headers()
    {
        using var server = new LocalServer(async (request, response) =>
        {
            string body = await new StreamReader(request.InputStream).ReadToEndAsync();
            string all = $"{request.HttpMethod} {request.Headers["X-Toy"]} {request.ContentType} {body}";
            await response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes(all));
        });
        var call = Done(Web.Post(server.Address, new StringContent("hello"), [("X-Toy", "duck")]));
        Assert.Equal("POST duck text/plain; charset=utf-8 hello", call.Text);
    }

    [Theory]
    [InlineData("missing", 404)]
    [InlineData("slow", 200)]
    [InlineData("large", 200)]
    [InlineData("endless", 200)]
    [InlineData("broken", 200)]
    public void Failures_are_told_and_never_thrown(string path, int status)
    {
        using var server = new LocalServer(async (request, response) =>
        {
            var output = response.OutputStream;
            switch (request.Url!.AbsolutePath)
            {
                case "/missing":
                    response.StatusCode = 404;
                    break;
                case "/slow":
                    await output.WriteAsync(new byte[10]);
                    await output.FlushAsync();
                    await Task.Delay(10_000);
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
        var call = Done(Web.Get(server.Address + path, timeOut: path == "slow" ? .5f : LocalServer.Patience, limit: 1000));
        Assert.False(call.HasSucceeded);
        if (path != "slow") Assert.Equal(status, call.Status);
        Assert.NotNull(call.Error);
        Assert.Empty(call.Bytes);
    }

    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("ftp://127.0.0.1/x")]
    [InlineData("/etc/passwd")]
    [InlineData("")]
    public void Only_web_servers_are_asked(string address)
    {
        var call = Web.Get(address);
        Assert.Equal((true, false, 0), (call.IsDone, call.HasSucceeded, call.Status));
    }

    static WebCall Done(WebCall call)
    {
        LocalServer.Await(call);
        return call;
    }
}
