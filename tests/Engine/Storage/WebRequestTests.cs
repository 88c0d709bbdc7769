using System.Net;
using System.Text;

namespace Toybox.Engine.Tests;

public sealed class WebRequestTests
{
    [Fact]
    public void Unchanged_content_is_not_sent_again_if_the_entity_tag_is_known()
    {
        const string EntityTag = "\"a1\"";
        using var server = new LocalServer(async (request, response) =>
        {
            response.Headers["ETag"] = EntityTag;
            if (request.Headers["If-None-Match"] == EntityTag) response.StatusCode = 304;
            else if (request.HttpMethod != "HEAD") await response.OutputStream.WriteAsync("żaba"u8.ToArray());
        });

        var head = WaitFor(Web.Head(server.Url));
        Assert.True(head.HasSucceeded);
        Assert.Equal(EntityTag, head.GetHeader("etag"));
        Assert.Empty(head.Bytes);

        var first = WaitFor(Web.Get(server.Url));
        Assert.True(first.HasSucceeded);
        Assert.Equal("żaba", first.Text);
        Assert.Equal(200, first.Status);
        Assert.Equal(1, first.Progress);

        var second = WaitFor(Web.Get(server.Url, entityTag: first.EntityTag));
        Assert.False(second.HasSucceeded);
        Assert.True(second.IsNotModified);
        Assert.Equal("", second.Text);
    }

    [Fact]
    public void Post_sends_body_and_headers()
    {
        using var server = new LocalServer(async (request, response) =>
        {
            string body = await new StreamReader(request.InputStream).ReadToEndAsync();
            string echo = $"{request.HttpMethod} {request.Headers["X-Toy"]} {request.ContentType} {body}";
            await response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes(echo));
        });
        var call = WaitFor(Web.Post(server.Url, new StringContent("hello"), [("X-Toy", "duck")]));
        Assert.Equal("POST duck text/plain; charset=utf-8 hello", call.Text);
    }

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
        var call = WaitFor(Web.Get(server.Url + path, timeoutSeconds: LocalServer.TimeoutSeconds, maxBytes: 1000));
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
        AssertFailed(WaitFor(Web.Get(server.Url, timeoutSeconds: .5f)));
    }

    static void AssertFailed(WebRequest request)
    {
        Assert.False(request.HasSucceeded);
        Assert.NotNull(request.Error);
        Assert.Empty(request.Bytes);
    }

    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("ftp://127.0.0.1/x")]
    [InlineData("/etc/passwd")]
    [InlineData("")]
    public void Request_requires_a_web_address(string url)
    {
        var request = Web.Get(url);
        Assert.True(request.IsDone);
        Assert.False(request.HasSucceeded);
        Assert.Equal(0, request.Status);
    }

    [Theory]
    [InlineData("GET", "/there", 302, "GET /there ")]
    [InlineData("POST", "/there", 303, "GET /there ")]
    [InlineData("POST", "/there", 307, "POST /there toy")]
    [InlineData("GET", "/again", 302, null)]
    [InlineData("GET", "file:///etc/passwd", 302, null)]
    [InlineData("GET", "OTHER", 302, null)]
    [InlineData("POST", "OTHER", 307, null)]
    [InlineData("FREE", "OTHER", 302, "GET / ")]
    public void Redirects_are_followed_only_within_the_same_server_unless_allowed(
        string method, string location, int redirectStatus, string? expected)
    {
        using var otherServer = new LocalServer(Echo);
        using var server = new LocalServer((request, response) =>
        {
            if (request.RawUrl == "/there") return Echo(request, response);
            response.StatusCode = redirectStatus;
            response.Headers["Location"] = location.Replace("OTHER", otherServer.Url);
            return Task.CompletedTask;
        });
        var call = WaitFor(method == "POST"
            ? Web.Post(server.Url, new StringContent("toy"))
            : Web.Get(server.Url, followsAnyRedirect: method == "FREE"));
        Assert.Equal(expected is not null, call.HasSucceeded);
        Assert.Equal(expected ?? "", call.Text);
        Assert.Equal(expected is null ? redirectStatus : 200, call.Status);

        static async Task Echo(HttpListenerRequest request, HttpListenerResponse response)
        {
            string body = await new StreamReader(request.InputStream).ReadToEndAsync();
            await response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes($"{request.HttpMethod} {request.RawUrl} {body}"));
        }
    }

    static WebRequest WaitFor(WebRequest request)
    {
        LocalServer.WaitUntilDone(request);
        return request;
    }
}
