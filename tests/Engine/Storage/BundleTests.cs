using System.Net;
using System.Security.Cryptography;

namespace Toybox.Engine.Tests;

public sealed class BundleTests : IDisposable
{
    readonly string previousFolder = Files.DataFolder;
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
        BundleDownload.TimeoutSeconds = 30;
        Directory.Delete(Files.DataFolder, recursive: true);
        Files.DataFolder = previousFolder;
    }

    [Fact]
    public void A_bundle_beside_the_program_has_nothing_to_fetch()
    {
        Bundles.Add(new("Beside"));
        Assert.Equal(0, Bundles.GetDownloadSize("Beside"));
        var fetch = Bundles.Download("Beside");
        Assert.True(fetch.IsDone);
        Assert.True(fetch.HasSucceeded);
        Assert.Equal(1, fetch.Progress);
        Assert.Throws<KeyNotFoundException>(() => Bundles.GetDownloadSize("Nobody"));
        Assert.IsType<KeyNotFoundException>(Bundles.Download("Nobody").Error);
    }

    [Fact]
    public void What_has_been_fetched_is_there_for_good_and_found_by_name()
    {
        using var server = Serve((_, response, bytes) => response.OutputStream.WriteAsync(bytes).AsTask());
        AddFarm(server.Url);
        Assert.Equal(song.Length + text.Length, Bundles.GetDownloadSize("Farm"));
        Assert.Null(Assets.Get<string>("Farm/cow"));
        var fetch = Bundles.Download("Farm");
        Assert.Same(fetch, Bundles.Download("Farm"));
        LocalServer.Await(fetch);
        Assert.Null(fetch.Error);
        Assert.Equal(1, fetch.Progress);
        Assert.Equal(0, Bundles.GetDownloadSize("Farm"));
        Assert.Equal("Moo", Assets.Get<string>("Farm/cow"));
        Assert.Equal(song, Assets.Get<byte[]>("the song"));
        Bundles.Release("Farm");
        Assert.True(Bundles.Download("Farm").IsDone);
        Assert.Equal(2, requests.Count);
        Assert.True(Bundles.ClearCache());
        Assert.Equal(song.Length + text.Length, Bundles.GetDownloadSize("Farm"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_fetch_that_breaks_off_or_stalls_goes_on_where_it_was(bool stalls)
    {
        if (stalls) BundleDownload.TimeoutSeconds = .5f;
        using var server = Serve(async (request, response, bytes) =>
        {
            int from = ApplyRange(request, response, bytes);
            response.ContentLength64 = bytes.Length - from;
            await response.OutputStream.WriteAsync(bytes.AsMemory(from, Math.Min(70_000, bytes.Length - from)));
            await response.OutputStream.FlushAsync();
            if (bytes.Length - from <= 70_000) return;
            await Task.Delay(stalls ? 10_000 : 50);
            throw new IOException();
        });
        AddFarm(server.Url);
        var fetch = Bundles.Download("Farm");
        LocalServer.Await(fetch);
        Assert.Null(fetch.Error);
        Assert.Equal(song, Assets.Get<byte[]>("Farm/the song"));
        Assert.Contains("/Farm/the%20song.ogg bytes=70000-", requests);
    }

    [Theory]
    [InlineData("wrong")]
    [InlineData("longer")]
    [InlineData("missing")]
    public void Bytes_that_are_not_the_right_ones_never_count(string kind)
    {
        using var server = Serve(async (_, response, bytes) =>
        {
            if (kind == "missing") response.StatusCode = 404;
            else if (kind == "wrong") await response.OutputStream.WriteAsync(new byte[bytes.Length]);
            else await response.OutputStream.WriteAsync(new byte[bytes.Length + 1]);
        });
        AddFarm(server.Url);
        var fetch = Bundles.Download("Farm");
        LocalServer.Await(fetch);
        Assert.False(fetch.HasSucceeded);
        Assert.NotNull(fetch.Error);
        Assert.Equal(song.Length + text.Length, Bundles.GetDownloadSize("Farm"));
        Assert.Null(Assets.Get<byte[]>("Farm/the song"));
        Assert.All(Directory.GetFiles(Path.Combine(Files.DataFolder, "bundles")), file => Assert.Equal(0, new FileInfo(file).Length));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Spoilt_bytes_of_an_earlier_try_are_fetched_anew(bool tooMany)
    {
        using var server = Serve((request, response, bytes) =>
        {
            int from = ApplyRange(request, response, bytes);
            return response.OutputStream.WriteAsync(from > 0 && tooMany ? new byte[bytes.Length] : bytes.AsMemory(from)).AsTask();
        });
        AddFarm(server.Url);
        string folder = Directory.CreateDirectory(Path.Combine(Files.DataFolder, "bundles")).FullName;
        File.WriteAllBytes(Path.Combine(folder, Convert.ToHexStringLower(SHA256.HashData(song)) + ".ogg.part"), new byte[1000]);
        var fetch = Bundles.Download("Farm");
        LocalServer.Await(fetch);
        Assert.Null(fetch.Error);
        Assert.Equal(song, Assets.Get<byte[]>("Farm/the song"));
    }

    [Theory]
    [InlineData("../song.ogg", null)]
    [InlineData("/etc/song.ogg", null)]
    [InlineData("a/../../song.ogg", null)]
    [InlineData("a\\..\\song.ogg", null)]
    [InlineData("c:/song.ogg", null)]
    [InlineData("song.ogg", "../../../../../../../../../../../../../../../../../../etc/passwd")]
    public void No_name_leads_out_of_its_folder(string name, string? hash) =>
        Assert.Throws<ArgumentException>(() =>
            Bundles.Add(new("Bad", "http://127.0.0.1/", new BundleFile(name, 3, hash ?? new string('a', 64)))));

    // The byte from which a part of the file is asked for.
    static int ApplyRange(HttpListenerRequest request, HttpListenerResponse response, byte[] bytes)
    {
        if (request.Headers["Range"] is not { } range) return 0;
        int from = int.Parse(range["bytes=".Length..^1]);
        response.StatusCode = 206;
        response.Headers["Content-Range"] = $"bytes {from}-{bytes.Length - 1}/{bytes.Length}";
        return from;
    }

    void AddFarm(string url) => Bundles.Add(new("Farm", url, Entry("Farm/the song.ogg", song), Entry("Farm/cow.txt", text)));

    static BundleFile Entry(string name, byte[] bytes) => new(name, bytes.Length, Convert.ToHexString(SHA256.HashData(bytes)));

    LocalServer Serve(Func<HttpListenerRequest, HttpListenerResponse, byte[], Task> answer) => new((request, response) =>
    {
        lock (requests) requests.Add($"{request.Url!.AbsolutePath} {request.Headers["Range"]}");
        return answer(request, response, request.Url.AbsolutePath.EndsWith(".ogg") ? song : text);
    });
}
