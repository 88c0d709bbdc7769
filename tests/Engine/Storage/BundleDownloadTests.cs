using System.Net;

namespace Toybox.Engine.Tests;

public sealed class BundleDownloadTests
{
    /// <summary>Fault in a file that the test server sends.</summary>
    public enum Fault
    {
        WrongBytes,
        ExtraByte,
        MissingFile,
    }

    [Fact]
    public void Files_of_a_downloaded_bundle_are_found_by_name()
    {
        using var farm = new FarmBundle(SendFile);
        Assert.Equal(FarmBundle.Size, Bundles.GetDownloadSize("Farm"));
        Assert.Null(Assets.Get<string>("Farm/cow"));

        var download = Bundles.Download("Farm");
        Assert.Same(download, Bundles.Download("Farm"));

        LocalServer.WaitUntilDone(download);
        Assert.Null(download.Error);
        Assert.Equal(1, download.Progress);
        Assert.Equal("Moo", Assets.Get<string>("Farm/cow"));
        Assert.Equal(FarmBundle.song, Assets.Get<byte[]>("the song"));
    }

    [Fact]
    public void Downloaded_bundle_is_stored_until_the_cache_is_cleared()
    {
        using var farm = new FarmBundle(SendFile);
        farm.Download();
        Assert.Equal(0, Bundles.GetDownloadSize("Farm"));

        Bundles.Release("Farm");
        Assert.True(Bundles.Download("Farm").IsDone);
        Assert.Equal(2, farm.Requests.Length);

        Assert.True(Bundles.ClearCache());
        Assert.Equal(FarmBundle.Size, Bundles.GetDownloadSize("Farm"));
    }

    [Theory]
    [InlineData(Fault.WrongBytes)]
    [InlineData(Fault.ExtraByte)]
    [InlineData(Fault.MissingFile)]
    public void Download_with_wrong_content_fails_and_is_deleted(Fault fault)
    {
        using var farm = new FarmBundle(async (response, file, _) =>
        {
            if (fault == Fault.MissingFile)
            {
                response.StatusCode = 404;
                return;
            }
            int length = fault == Fault.ExtraByte ? file.Length + 1 : file.Length;
            await response.OutputStream.WriteAsync(new byte[length]);
        });

        var download = farm.Download();

        Assert.False(download.HasSucceeded);
        Assert.NotNull(download.Error);
        Assert.Equal(FarmBundle.Size, Bundles.GetDownloadSize("Farm"));
        Assert.Null(Assets.Get<byte[]>("Farm/the song"));
        Assert.All(Directory.GetFiles(Path.Combine(Files.DataFolder, "bundles")), file => Assert.Equal(0, new FileInfo(file).Length));
    }

    static Task SendFile(HttpListenerResponse response, byte[] file, int firstByte) =>
        response.OutputStream.WriteAsync(file.AsMemory(firstByte)).AsTask();
}
