using System.Net;
using System.Text;

namespace Toybox.Game.Tests;

/// <summary>Faulty server responses to requests for news or pictures.</summary>
static class FaultyResponse
{
    // Size of a response that exceeds the app's limit, in bytes.
    const int MoreThanAllowed = 2 << 20;

    static readonly byte[] picture = NewsServer.ReadPicture("icon", "TrainSetGo");

    public static Task Send(NewsFault fault, HttpListenerResponse response) => fault switch
    {
        NewsFault.Timeout => Task.Delay(TimeSpan.FromSeconds(LocalServer.TimeoutSeconds)),
        NewsFault.BrokenConnection => BreakOff(response),
        NewsFault.TooLong => Send(response, new byte[MoreThanAllowed]),
        NewsFault.InvalidId => Send(response, """{ "announcements": [ { "id": "7" } ] }"""u8.ToArray()),
        NewsFault.UnknownVersion => Send(response, Encoding.UTF8.GetBytes(NewsFeed.Campaign(version: "2.0"))),
        NewsFault.HalfFeed => SendHalf(response, Encoding.UTF8.GetBytes(NewsFeed.Announcements())),
        NewsFault.Picture => Send(response, picture),
        NewsFault.HalfPicture => SendHalf(response, picture),
        NewsFault.HugePicture => Send(response, Texture.FromDrawing(width: 5000, height: 1, _ => { }).ToPng()),
        NewsFault.LoginPage => Send(response, "<html>Please log in</html>"u8.ToArray()),
        _ => throw new ArgumentOutOfRangeException(nameof(fault)),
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
