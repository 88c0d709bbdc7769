using System.Security.Cryptography;

namespace Toybox.Engine.Tests;

public sealed class InterruptedDownloadTests : IDisposable
{
    const int BytesPerResponse = 70_000;

    readonly float previousTimeout = BundleDownload.TimeoutSeconds;

    public void Dispose() => BundleDownload.TimeoutSeconds = previousTimeout;

    [Fact]
    public void Broken_download_is_resumed()
    {
        const int PauseMilliseconds = 50;
        using var farm = CreateInterruptedBundle(PauseMilliseconds);

        AssertDownloadsSong(farm);

        Assert.Contains($"/Farm/the%20song.ogg bytes={BytesPerResponse}-", farm.Requests);
    }

    [Fact]
    public void Stalled_download_is_resumed_after_a_timeout()
    {
        const int PauseMilliseconds = 10_000;
        BundleDownload.TimeoutSeconds = .5f;
        using var farm = CreateInterruptedBundle(PauseMilliseconds);

        AssertDownloadsSong(farm);

        Assert.Contains($"/Farm/the%20song.ogg bytes={BytesPerResponse}-", farm.Requests);
    }

    [Fact]
    public void Damaged_partial_download_is_restarted()
    {
        using var farm = new FarmBundle(static (response, file, firstByte) =>
            response.OutputStream.WriteAsync(file.AsMemory(firstByte)).AsTask());
        SaveDamagedPart();

        AssertDownloadsSong(farm);
    }

    [Fact]
    public void Partial_download_is_restarted_if_the_server_sends_too_much()
    {
        using var farm = new FarmBundle(static (response, file, firstByte) =>
        {
            byte[] content = firstByte == 0 ? file : new byte[file.Length];
            return response.OutputStream.WriteAsync(content).AsTask();
        });
        SaveDamagedPart();

        AssertDownloadsSong(farm);
    }

    // Creates a bundle whose server sends a limited number of bytes, pauses, and then breaks the connection.
    static FarmBundle CreateInterruptedBundle(int pauseMilliseconds) => new(async (response, file, firstByte) =>
    {
        int remaining = file.Length - firstByte;
        response.ContentLength64 = remaining;
        await response.OutputStream.WriteAsync(file.AsMemory(firstByte, Math.Min(BytesPerResponse, remaining)));
        await response.OutputStream.FlushAsync();
        if (remaining <= BytesPerResponse) return;
        await Task.Delay(pauseMilliseconds);
        throw new IOException();
    });

    // Saves a corrupt partial download of the song.
    static void SaveDamagedPart()
    {
        string folder = Directory.CreateDirectory(Path.Combine(Files.DataFolder, "bundles")).FullName;
        string checksum = Convert.ToHexStringLower(SHA256.HashData(FarmBundle.song));
        File.WriteAllBytes(Path.Combine(folder, $"{checksum}.ogg.part"), new byte[1000]);
    }

    static void AssertDownloadsSong(FarmBundle farm)
    {
        Assert.Null(farm.Download().Error);
        Assert.Equal(FarmBundle.song, Assets.Get<byte[]>("Farm/the song"));
    }
}
