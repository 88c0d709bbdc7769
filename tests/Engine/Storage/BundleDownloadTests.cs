namespace Toybox.Engine.Tests;

public sealed class BundleDownloadTests
{
    [Fact]
    public void Downloaded_bundle_is_stored_and_its_files_are_found_by_name()
    {
        using var farm = new FarmBundle((_, response, bytes) => response.OutputStream.WriteAsync(bytes).AsTask());
        Assert.Equal(FarmBundle.Size, Bundles.GetDownloadSize("Farm"));
        Assert.Null(Assets.Get<string>("Farm/cow"));

        var download = Bundles.Download("Farm");
        Assert.Same(download, Bundles.Download("Farm"));

        LocalServer.WaitUntilDone(download);
        Assert.Null(download.Error);
        Assert.Equal(1, download.Progress);
        Assert.Equal(0, Bundles.GetDownloadSize("Farm"));
        Assert.Equal("Moo", Assets.Get<string>("Farm/cow"));
        Assert.Equal(FarmBundle.song, Assets.Get<byte[]>("the song"));

        Bundles.Release("Farm");
        Assert.True(Bundles.Download("Farm").IsDone);
        Assert.Equal(2, farm.requests.Count);

        Assert.True(Bundles.ClearCache());
        Assert.Equal(FarmBundle.Size, Bundles.GetDownloadSize("Farm"));
    }

    [Theory]
    [InlineData("wrong")]
    [InlineData("longer")]
    [InlineData("missing")]
    public void Download_with_wrong_content_fails_and_is_deleted(string fault)
    {
        using var farm = new FarmBundle(async (_, response, bytes) =>
        {
            if (fault == "missing") response.StatusCode = 404;
            else if (fault == "wrong") await response.OutputStream.WriteAsync(new byte[bytes.Length]);
            else await response.OutputStream.WriteAsync(new byte[bytes.Length + 1]);
        });

        var download = farm.Download();

        Assert.False(download.HasSucceeded);
        Assert.NotNull(download.Error);
        Assert.Equal(FarmBundle.Size, Bundles.GetDownloadSize("Farm"));
        Assert.Null(Assets.Get<byte[]>("Farm/the song"));
        Assert.All(Directory.GetFiles(Path.Combine(Files.DataFolder, "bundles")), file => Assert.Equal(0, new FileInfo(file).Length));
    }
}
