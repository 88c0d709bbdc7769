using System.Net;
using System.Text;

namespace Toybox.Engine.Tests;

/// <summary>Tests for the URLs of web requests: invalid addresses and redirects.</summary>
public sealed class RequestAddressTests
{
    // Placeholder for the address of another server, which is unknown until the server has started.
    const string OtherServer = "OTHER";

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
    public void Redirect_within_the_server_is_followed(string method, string location, int redirectStatus, string expectedText)
    {
        using var server = StartRedirectingServer(location, redirectStatus);

        var call = Request(method, server.Url);

        Assert.True(call.HasSucceeded);
        Assert.Equal(expectedText, call.Text);
        Assert.Equal(200, call.Status);
    }

    [Theory]
    [InlineData("GET", "/again", 302)]
    [InlineData("GET", "file:///etc/passwd", 302)]
    [InlineData("GET", OtherServer, 302)]
    [InlineData("POST", OtherServer, 307)]
    public void Redirect_to_itself_or_out_of_the_server_fails(string method, string location, int redirectStatus)
    {
        using var otherServer = new LocalServer(Echo);
        using var server = StartRedirectingServer(location.Replace(OtherServer, otherServer.Url), redirectStatus);

        var call = Request(method, server.Url);

        Assert.False(call.HasSucceeded);
        Assert.Equal("", call.Text);
        Assert.Equal(redirectStatus, call.Status);
    }

    [Fact]
    public void Redirect_to_another_server_can_be_allowed()
    {
        using var otherServer = new LocalServer(Echo);
        using var server = StartRedirectingServer(otherServer.Url, redirectStatus: 302);

        var call = LocalServer.WaitUntilDone(Web.Get(server.Url, followsAnyRedirect: true));

        Assert.True(call.HasSucceeded);
        Assert.Equal("GET / ", call.Text);
        Assert.Equal(200, call.Status);
    }

    // Starts a server that echoes requests for "/there", and redirects all others.
    static LocalServer StartRedirectingServer(string location, int redirectStatus) => new((request, response) =>
    {
        if (request.RawUrl == "/there") return Echo(request, response);
        response.StatusCode = redirectStatus;
        response.Headers["Location"] = location;
        return Task.CompletedTask;
    });

    static async Task Echo(HttpListenerRequest request, HttpListenerResponse response)
    {
        string body = await new StreamReader(request.InputStream).ReadToEndAsync();
        await response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes($"{request.HttpMethod} {request.RawUrl} {body}"));
    }

    static WebRequest Request(string method, string url) =>
        LocalServer.WaitUntilDone(method == "POST" ? Web.Post(url, new StringContent("toy")) : Web.Get(url));
}
