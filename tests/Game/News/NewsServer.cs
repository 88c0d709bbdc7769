using System.Net;
using System.Text;

namespace Toybox.Game.Tests;

/// <summary>Test double for the server that provides announcements, the cross-promotion campaign and their pictures.</summary>
sealed class NewsServer : IDisposable
{
    /// <summary>Method and resource name of each request, such as "GET Farm icon".</summary>
    public readonly List<string> requests = [];

    public string announcements = NewsFeed.Announcements();
    public string campaign = NewsFeed.Campaign();
    public string entityTag = "\"1\"";

    /// <summary>
    /// Optional function that sends a faulty response for a resource. Returns null to make the server send the regular response.
    /// </summary>
    public Func<string, HttpListenerResponse, Task?>? faultInjection;

    readonly LocalServer server;

    public NewsServer() => server = new(Respond);

    public string Url => server.Url;

    public void Dispose() => server.Dispose();

    /// <summary>Returns the content of the packaged picture that the server sends for an activity.</summary>
    /// <param name="kind">Either "icon" or "banner".</param>
    public static byte[] ReadPicture(string kind, string activity)
    {
        string folder = kind == "icon" ? "MainMenuIcons" : "MainMenuBanners";
        return File.ReadAllBytes(Path.Combine(Files.PackagedFolder, $"Assets/VyxMain/{folder}/{activity}.webp"));
    }

    async Task Respond(HttpListenerRequest request, HttpListenerResponse response)
    {
        string[] path = request.RawUrl!.Split('/');
        string kind = path[1];
        string name = path[2];
        string resource = kind == "media" ? name : $"{name} {kind}";
        lock (requests) requests.Add($"{request.HttpMethod} {resource}");
        if (faultInjection?.Invoke(resource, response) is { } faultyResponse)
        {
            await faultyResponse;
            return;
        }
        response.Headers["ETag"] = entityTag;
        if (request.HttpMethod == "HEAD") return;
        await response.OutputStream.WriteAsync(resource switch
        {
            "announcements" => Encoding.UTF8.GetBytes(announcements),
            "campaigns" => Encoding.UTF8.GetBytes(campaign),
            _ => ReadPicture(kind, name),
        });
    }
}
