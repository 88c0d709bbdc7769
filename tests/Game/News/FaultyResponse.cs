using System.Net;
using System.Text;

namespace Toybox.Game.Tests;

/// <summary>Faulty server responses to requests for news or pictures.</summary>
static class FaultyResponse
{
    // Size of a response that the app refuses, in bytes.
    const int MoreThanAllowed = 2 << 20;

    static readonly byte[] picture = NewsServer.ReadPicture("icon", "TrainSetGo");

    /// <summary>Sends a response with the given kind of fault, such as "slow" or "half a picture".</summary>
    public static Task Send(string fault, HttpListenerResponse response) => fault switch
    {
        "slow" => Task.Delay(TimeSpan.FromSeconds(LocalServer.TimeoutSeconds)),
        "breaks off" => BreakOff(response),
        "endless" => Send(response, new byte[MoreThanAllowed]),
        "bad id" => Send(response, """{ "announcements": [ { "id": "7" } ] }"""u8.ToArray()),
        "other version" => Send(response, Encoding.UTF8.GetBytes(NewsFeed.Campaign(version: "2.0"))),
        "half a feed" => SendHalf(response, Encoding.UTF8.GetBytes(NewsFeed.Announcements())),
        "a picture" => Send(response, picture),
        "half a picture" => SendHalf(response, picture),
        "huge picture" => Send(response, Texture.FromDrawing(width: 5000, height: 1, _ => { }).ToPng()),
        _ => Send(response, "<html>Please log in</html>"u8.ToArray()),
    };

    static async Task Send(HttpListenerResponse response, byte[] bytes)
    {
        response.Headers["ETag"] = "\"1\"";
        await response.OutputStream.WriteAsync(bytes);
    }

    static Task SendHalf(HttpListenerResponse response, byte[] bytes) => Send(response, bytes[..(bytes.Length / 2)]);

    static async Task BreakOff(HttpListenerResponse response)
    {
        response.ContentLength64 = 1000;
        await Send(response, "{ \"an"u8.ToArray());
        response.Abort();
    }
}
