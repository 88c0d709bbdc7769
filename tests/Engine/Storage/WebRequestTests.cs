using System.Text;

namespace Toybox.Engine.Tests;

public sealed class WebRequestTests
{
    const string EntityTag = "\"a1\"";

    [Fact]
    public void Head_returns_only_headers()
    {
        using var server = StartServerWithEntityTag();

        var head = LocalServer.WaitUntilDone(Web.Head(server.Url));

        Assert.True(head.HasSucceeded);
        Assert.Equal(EntityTag, head.GetHeader("etag"));
        Assert.Empty(head.Bytes);
    }

    [Fact]
    public void Get_returns_the_content()
    {
        using var server = StartServerWithEntityTag();

        var request = LocalServer.WaitUntilDone(Web.Get(server.Url));

        Assert.True(request.HasSucceeded);
        Assert.Equal("żaba", request.Text);
        Assert.Equal(200, request.Status);
        Assert.Equal(1, request.Progress);
        Assert.Equal(EntityTag, request.EntityTag);
    }

    [Fact]
    public void Unchanged_content_is_not_sent_again_if_the_entity_tag_is_known()
    {
        using var server = StartServerWithEntityTag();

        var request = LocalServer.WaitUntilDone(Web.Get(server.Url, entityTag: EntityTag));

        Assert.False(request.HasSucceeded);
        Assert.True(request.IsNotModified);
        Assert.Equal("", request.Text);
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
        var call = LocalServer.WaitUntilDone(Web.Post(server.Url, new StringContent("hello"), [("X-Toy", "duck")]));
        Assert.Equal("POST duck text/plain; charset=utf-8 hello", call.Text);
    }

    static LocalServer StartServerWithEntityTag() => new(static async (request, response) =>
    {
        response.Headers["ETag"] = EntityTag;
        if (request.Headers["If-None-Match"] == EntityTag) response.StatusCode = 304;
        else if (request.HttpMethod != "HEAD") await response.OutputStream.WriteAsync("żaba"u8.ToArray());
    });
}
