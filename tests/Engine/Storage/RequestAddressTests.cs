using System.Net;
using System.Text;

namespace Toybox.Engine.Tests;

/// <summary>Tests of the addresses to which the app sends requests.</summary>
public sealed class RequestAddressTests
{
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
        var call = LocalServer.WaitUntilDone(method == "POST"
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
}
