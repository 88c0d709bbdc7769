using System.Net;
using System.Security.Cryptography;

namespace Toybox.Engine.Tests;

/// <summary>Test asset bundle with a song and a text, which is downloaded from a local server.</summary>
sealed class FarmBundle : IDisposable
{
    public static readonly byte[] song = CreateSong(bytes: 200_000);

    static readonly byte[] text = "Moo"u8.ToArray();

    // Locked, because the server adds requests on other threads.
    readonly List<string> requests = [];
    readonly LocalServer server;

    /// <summary>Starts the world and the server, and registers the bundle.</summary>
    /// <param name="respond">Sends the response to a request. Receives the content of the requested file, and the index of the first
    /// requested byte, which is above 0 if a download is being resumed.</param>
    public FarmBundle(Func<HttpListenerResponse, byte[], int, Task> respond)
    {
        World.Start();
        server = new((request, response) =>
        {
            string path = request.Url!.AbsolutePath;
            lock (requests) requests.Add($"{path} {request.Headers["Range"]}");
            byte[] file = path.EndsWith(".ogg") ? song : text;
            int firstByte = GetFirstByte(request);
            if (firstByte > 0) AnnounceRest(response, firstByte, file.Length);
            return respond(response, file, firstByte);
        });
        Bundles.Add(new("Farm", server.Url, DescribeFile("Farm/the song.ogg", song), DescribeFile("Farm/cow.txt", text)));
    }

    /// <summary>Total size of all files in the bundle, in bytes.</summary>
    public static int Size => song.Length + text.Length;

    /// <summary>Path and byte range of each request that the server has received so far.</summary>
    public string[] Requests
    {
        get { lock (requests) return [.. requests]; }
    }

    public void Dispose() => server.Dispose();

    public BundleDownload Download() => LocalServer.WaitUntilDone(Bundles.Download("Farm"));

    static int GetFirstByte(HttpListenerRequest request) =>
        request.Headers["Range"] is { } range ? int.Parse(range["bytes=".Length..^1]) : 0;

    // Sets the status code and header of a partial response (HTTP 206).
    static void AnnounceRest(HttpListenerResponse response, int firstByte, int fileSize)
    {
        response.StatusCode = 206;
        response.Headers["Content-Range"] = $"bytes {firstByte}-{fileSize - 1}/{fileSize}";
    }

    static byte[] CreateSong(int bytes)
    {
        var content = new byte[bytes];
        new Random(1).NextBytes(content);
        return content;
    }

    static BundleFile DescribeFile(string name, byte[] bytes) => new(name, bytes.Length, Convert.ToHexString(SHA256.HashData(bytes)));
}
