using System.Security.Cryptography;

namespace Toybox.Engine.Tests;

public sealed class InterruptedDownloadTests : IDisposable
{
    readonly float previousTimeout = BundleDownload.TimeoutSeconds;

    public void Dispose() => BundleDownload.TimeoutSeconds = previousTimeout;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Interrupted_download_is_resumed(bool stalls)
    {
        if (stalls) BundleDownload.TimeoutSeconds = .5f;
        const int BytesPerResponse = 70_000;
        using var farm = new FarmBundle(async (request, response, bytes) =>
        {
            int start = FarmBundle.ApplyRange(request, response, bytes);
            int remaining = bytes.Length - start;
            response.ContentLength64 = remaining;
            await response.OutputStream.WriteAsync(bytes.AsMemory(start, Math.Min(BytesPerResponse, remaining)));
            await response.OutputStream.FlushAsync();
            if (remaining <= BytesPerResponse) return;
            await Task.Delay(stalls ? 10_000 : 50);
            throw new IOException();
        });

        var download = farm.Download();

        Assert.Null(download.Error);
        Assert.Equal(FarmBundle.song, Assets.Get<byte[]>("Farm/the song"));
        Assert.Contains("/Farm/the%20song.ogg bytes=70000-", farm.requests);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Damaged_partial_download_is_restarted(bool sendsTooMuch)
    {
        using var farm = new FarmBundle((request, response, bytes) =>
        {
            int start = FarmBundle.ApplyRange(request, response, bytes);
            var content = start > 0 && sendsTooMuch ? new byte[bytes.Length] : bytes.AsMemory(start);
            return response.OutputStream.WriteAsync(content).AsTask();
        });
        string folder = Directory.CreateDirectory(Path.Combine(Files.DataFolder, "bundles")).FullName;
        File.WriteAllBytes(Path.Combine(folder, Convert.ToHexStringLower(SHA256.HashData(FarmBundle.song)) + ".ogg.part"), new byte[1000]);

        var download = farm.Download();

        Assert.Null(download.Error);
        Assert.Equal(FarmBundle.song, Assets.Get<byte[]>("Farm/the song"));
    }
}
