using System.Security.Cryptography;
using Mobbi.UI;

namespace Toybox.Framework.Tests;

/// <summary>Base class for download tests, which load a farm scene that needs a downloaded song.</summary>
public abstract class DownloadTestBase : LoadingTestBase
{
    protected const float MinVisibleProgress = .05f;

    static readonly byte[] song = [.. Enumerable.Range(0, 200_000).Select(static i => (byte)i)];

    readonly TaskCompletionSource hasShownProgress = new();

    /// <summary>Maximum progress shown by the loading bar, from 0 to 1, or null if the bar was never visible.</summary>
    protected float? maxProgress;

    /// <summary>Starts a test server that sends the song in chunks. It pauses halfway until the loading bar shows some progress.</summary>
    private protected LocalServer StartSongServer() => new(async (_, response) =>
    {
        const int ChunkSize = 20_000;
        for (int start = 0; start < song.Length; start += ChunkSize)
        {
            await response.OutputStream.WriteAsync(song.AsMemory(start, ChunkSize));
            await response.OutputStream.FlushAsync();
            if (start >= song.Length / 2) await hasShownProgress.Task.WaitAsync(TimeSpan.FromSeconds(LocalServer.TimeoutSeconds));
        }
    });

    private protected static void OpenFarm(LocalServer server)
    {
        Bundles.Add(new("farm", server.Url, new BundleFile("farm/song", song.Length, Convert.ToHexString(SHA256.HashData(song)))));
        NavigationUtils.LoadScene("Farm", showLoadingAnimation: true, isRemoteContent: true, Menu,
            new() { labelReference = "farm", isRemoteContent = true });
    }

    protected void WaitUntilDownloaded() => WaitUntilLoaded(everyFrame: RecordProgress);

    void RecordProgress()
    {
        if (Scenes.FindObject("Bar") is not { IsActiveInHierarchy: true } bar) return;
        maxProgress = MathF.Max(maxProgress ?? 0, bar.Get<UiImage>()!.FillAmount);
        if (maxProgress >= MinVisibleProgress) hasShownProgress.TrySetResult();
    }
}
