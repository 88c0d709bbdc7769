using System.Security.Cryptography;
using Mobbi;
using Mobbi.UI;
using Quillmark.Device;
using Quillmark.UI;

namespace Toybox.Framework.Tests;

public sealed class DownloadTests : LoadingTestBase
{
    const float MinVisibleProgress = .05f;

    static readonly byte[] song = [.. Enumerable.Range(0, 200_000).Select(i => (byte)i)];

    /// <summary>
    /// Starts a test server that sends the song of the farm scene in chunks. It pauses halfway until the loading bar has shown some
    /// progress.
    /// </summary>
    LocalServer StartSongServer() => new(async (_, response) =>
    {
        const int ChunkSize = 20_000;
        for (int start = 0; start < song.Length; start += ChunkSize)
        {
            await response.OutputStream.WriteAsync(song.AsMemory(start, ChunkSize));
            await response.OutputStream.FlushAsync();
            if (start >= song.Length / 2) await WaitForVisibleProgress();
        }
    });

    async Task WaitForVisibleProgress()
    {
        while (maxProgress is null or < MinVisibleProgress) await Task.Delay(2);
    }

    static LocalServer StartEmptyServer() => new(static (_, response) =>
    {
        response.StatusCode = 404;
        return Task.CompletedTask;
    });

    /// <summary>Opens the farm scene, whose song must first be downloaded from a server.</summary>
    static void OpenRemoteFarm(LocalServer server)
    {
        Bundles.Add(new("farm", server.Url, new BundleFile("farm/song", song.Length, Convert.ToHexString(SHA256.HashData(song)))));
        NavigationUtils.LoadScene("Farm", showLoadingAnimation: true, isRemoteContent: true, Menu,
            new() { labelReference = "farm", isRemoteContent = true });
    }

    [Fact]
    public void Back_key_cancels_a_slow_download()
    {
        Connectivity.SimulatedConnection = ConnectionType.Local;
        var canRespond = new TaskCompletionSource();
        using var server = new LocalServer((_, _) => canRespond.Task);

        OpenRemoteFarm(server);
        World.Simulate(.5f);
        Assert.True(Scenes.FindObject("Bar")!.IsActive);

        Keyboard.Press(Key.Back);
        World.Simulate(2);
        Assert.Equal(Menu, LoadedScenes);

        canRespond.SetResult();
        // Waits for the end of the download, which would otherwise continue in the next test.
        LocalServer.WaitUntilDone(Bundles.Download("farm"));
    }

    [Theory]
    [InlineData(ConnectionType.Local, DialogResult.Ok, "")]
    [InlineData(ConnectionType.Mobile, DialogResult.Yes, "NoYes")]
    public void Missing_assets_are_downloaded_only_once(ConnectionType network, DialogResult answer, string expectedDialogs)
    {
        Connectivity.SimulatedConnection = network;
        SetAnswer(answer);
        using var server = StartSongServer();

        OpenRemoteFarm(server);
        WaitUntilLoaded();
        Assert.Equal("Farm", LoadedScenes);
        Assert.Equal(expectedDialogs, string.Join(' ', offeredAnswers));
        Assert.InRange(maxProgress!.Value, MinVisibleProgress, 1);

        ReturnToMenu();
        Connectivity.SimulatedConnection = ConnectionType.Mobile;
        SceneLoadingService.Instance.LoadScene("Farm", showLoadingAnimation: true, isRemoteContent: true,
            new() { labelReference = "farm" });
        WaitUntilLoaded();
        Assert.Equal("Farm", LoadedScenes);
        Assert.Empty(offeredAnswers);
        Assert.Null(maxProgress);
    }

    [Theory]
    [InlineData(ConnectionType.Mobile, DialogResult.No, true, "NoYes")]
    [InlineData(ConnectionType.Mobile, DialogResult.Cancel, true, "NoYes")]
    [InlineData(ConnectionType.Local, DialogResult.Ok, false, "Ok")]
    [InlineData(ConnectionType.None, DialogResult.Ok, false, "Ok")]
    public void Rejected_or_failed_download_returns_to_the_menu(
        ConnectionType network, DialogResult answer, bool doesServerHaveSong, string expectedDialogs)
    {
        Connectivity.SimulatedConnection = network;
        SetAnswer(answer);
        using var server = doesServerHaveSong ? StartSongServer() : StartEmptyServer();

        OpenRemoteFarm(server);
        WaitUntilLoaded();
        Assert.Equal(Menu, LoadedScenes);
        Assert.Equal(expectedDialogs, string.Join(' ', offeredAnswers));

        // The back stack must not contain the activity that was not loaded.
        NavigationService.Instance.PopNavigationCommand();
        World.Simulate(.1f);
        Assert.Equal(Menu, LoadedScenes);
    }

    // Closes the current scene, and clears what was recorded while it was loaded.
    void ReturnToMenu()
    {
        maxProgress = null;
        offeredAnswers.Clear();
        NavigationService.Instance.PopNavigationCommand();
        WaitUntilLoaded();
    }
}
