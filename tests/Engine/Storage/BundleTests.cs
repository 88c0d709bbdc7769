using System.Net;
using System.Security.Cryptography;

namespace Toybox.Engine.Tests;

public sealed class BundleTests : IDisposable
{
    readonly string previousFolder = Files.DataFolder;
    readonly float previousTimeout = BundleDownload.TimeoutSeconds;
    readonly byte[] song = RandomNumberGenerator.GetBytes(200_000);
    readonly byte[] text = "Moo"u8.ToArray();
    readonly List<string> requests = [];

    public BundleTests()
    {
        World.Start();
        Files.DataFolder = Directory.CreateTempSubdirectory("bundles-").FullName;
    }

    public void Dispose()
    {
        BundleDownload.TimeoutSeconds = previousTimeout;
        Directory.Delete(Files.DataFolder, recursive: true);
        Files.DataFolder = previousFolder;
    }

    [Fact]
    public void Packaged_bundle_needs_no_download()
    {
        Bundles.Add(new("Packaged"));
        Assert.Equal(0, Bundles.GetDownloadSize("Packaged"));

        var download = Bundles.Download("Packaged");
        Assert.True(download.IsDone);
        Assert.True(download.HasSucceeded);
        Assert.Equal(1, download.Progress);
    }

    [Fact]
    public void Unknown_bundle_cannot_be_downloaded()
    {
        Assert.Throws<KeyNotFoundException>(() => Bundles.GetDownloadSize("Unknown"));
        Assert.IsType<KeyNotFoundException>(Bundles.Download("Unknown").Error);
    }

    [Fact]
    public void Downloaded_bundle_is_stored_and_its_files_are_found_by_name()
    {
        using var server = Serve((_, response, bytes) => response.OutputStream.WriteAsync(bytes).AsTask());
        AddFarm(server.Url);
        int size = song.Length + text.Length;
        Assert.Equal(size, Bundles.GetDownloadSize("Farm"));
        Assert.Null(Assets.Get<string>("Farm/cow"));

        var download = Bundles.Download("Farm");
        Assert.Same(download, Bundles.Download("Farm"));

        LocalServer.WaitUntilDone(download);
        Assert.Null(download.Error);
        Assert.Equal(1, download.Progress);
        Assert.Equal(0, Bundles.GetDownloadSize("Farm"));
        Assert.Equal("Moo", Assets.Get<string>("Farm/cow"));
        Assert.Equal(song, Assets.Get<byte[]>("the song"));

        Bundles.Release("Farm");
        Assert.True(Bundles.Download("Farm").IsDone);
        Assert.Equal(2, requests.Count);

        Assert.True(Bundles.ClearCache());
        Assert.Equal(size, Bundles.GetDownloadSize("Farm"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Interrupted_download_is_resumed(bool stalls)
    {
        if (stalls) BundleDownload.TimeoutSeconds = .5f;
        const int BytesPerResponse = 70_000;
        using var server = Serve(async (request, response, bytes) =>
        {
            int start = ApplyRange(request, response, bytes);
            int remaining = bytes.Length - start;
            response.ContentLength64 = remaining;
            await response.OutputStream.WriteAsync(bytes.AsMemory(start, Math.Min(BytesPerResponse, remaining)));
            await response.OutputStream.FlushAsync();
            if (remaining <= BytesPerResponse) return;
            await Task.Delay(stalls ? 10_000 : 50);
            throw new IOException();
        });

        var download = DownloadFarm(server.Url);

        Assert.Null(download.Error);
        Assert.Equal(song, Assets.Get<byte[]>("Farm/the song"));
        Assert.Contains("/Farm/the%20song.ogg bytes=70000-", requests);
    }

    [Theory]
    [InlineData("wrong")]
    [InlineData("longer")]
    [InlineData("missing")]
    public void Download_with_wrong_content_fails_and_is_deleted(string fault)
    {
        using var server = Serve(async (_, response, bytes) =>
        {
            if (fault == "missing") response.StatusCode = 404;
            else if (fault == "wrong") await response.OutputStream.WriteAsync(new byte[bytes.Length]);
            else await response.OutputStream.WriteAsync(new byte[bytes.Length + 1]);
        });

        var download = DownloadFarm(server.Url);

        Assert.False(download.HasSucceeded);
        Assert.NotNull(download.Error);
        Assert.Equal(song.Length + text.Length, Bundles.GetDownloadSize("Farm"));
        Assert.Null(Assets.Get<byte[]>("Farm/the song"));
        Assert.All(Directory.GetFiles(Path.Combine(Files.DataFolder, "bundles")), file => Assert.Equal(0, new FileInfo(file).Length));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Damaged_partial_download_is_restarted(bool sendsTooMuch)
    {
        using var server = Serve((request, response, bytes) =>
        {
            int start = ApplyRange(request, response, bytes);
            var content = start > 0 && sendsTooMuch ? new byte[bytes.Length] : bytes.AsMemory(start);
            return response.OutputStream.WriteAsync(content).AsTask();
        });
        string folder = Directory.CreateDirectory(Path.Combine(Files.DataFolder, "bundles")).FullName;
        File.WriteAllBytes(Path.Combine(folder, Convert.ToHexStringLower(SHA256.HashData(song)) + ".ogg.part"), new byte[1000]);

        var download = DownloadFarm(server.Url);

        Assert.Null(download.Error);
        Assert.Equal(song, Assets.Get<byte[]>("Farm/the song"));
    }

    [Theory]
    [InlineData("../song.ogg", null)]
    [InlineData("/etc/song.ogg", null)]
    [InlineData("a/../../song.ogg", null)]
    [InlineData("a\\..\\song.ogg", null)]
    [InlineData("c:/song.ogg", null)]
    [InlineData("song.ogg", "../../../../../../../../../../../../../../../../../../etc/passwd")]
    public void File_names_cannot_lead_out_of_the_folder(string name, string? hash)
    {
        var file = new BundleFile(name, Size: 3, hash ?? new string('a', 64));
        Assert.Throws<ArgumentException>(() => Bundles.Add(new("Bad", Source: "http://127.0.0.1/", file)));
    }

    /// <summary>
    /// Applies the requested byte range to the response headers of the test server, and returns the position of the first requested byte.
    /// </summary>
    static int ApplyRange(HttpListenerRequest request, HttpListenerResponse response, byte[] bytes)
    {
        if (request.Headers["Range"] is not { } range) return 0;
        int start = int.Parse(range["bytes=".Length..^1]);
        response.StatusCode = 206;
        response.Headers["Content-Range"] = $"bytes {start}-{bytes.Length - 1}/{bytes.Length}";
        return start;
    }

    void AddFarm(string url) => Bundles.Add(new("Farm", url, DescribeFile("Farm/the song.ogg", song), DescribeFile("Farm/cow.txt", text)));

    BundleDownload DownloadFarm(string url)
    {
        AddFarm(url);
        var download = Bundles.Download("Farm");
        LocalServer.WaitUntilDone(download);
        return download;
    }

    static BundleFile DescribeFile(string name, byte[] bytes) => new(name, bytes.Length, Convert.ToHexString(SHA256.HashData(bytes)));

    LocalServer Serve(Func<HttpListenerRequest, HttpListenerResponse, byte[], Task> respond) => new((request, response) =>
    {
        lock (requests) requests.Add($"{request.Url!.AbsolutePath} {request.Headers["Range"]}");
        return respond(request, response, request.Url.AbsolutePath.EndsWith(".ogg") ? song : text);
    });
}
