using System.Security.Cryptography;
using Mobbi;
using Mobbi.UI;
using Quillmark.Device;
using Quillmark.UI;

namespace Toybox.Framework.Tests;

/// <summary>Tests of the farm scene, whose song is downloaded before the scene is loaded.</summary>
public sealed class DownloadTests : LoadingTestBase
{
    const float MinVisibleProgress = .05f;

    static readonly byte[] song = [.. Enumerable.Range(0, 200_000).Select(static i => (byte)i)];

    readonly TaskCompletionSource hasShownProgress = new();

    /// <summary>Highest progress that the loading bar has shown, from 0 to 1, or null if the bar was never visible.</summary>
    float? maxProgress;

    [Fact]
    public void Back_key_cancels_a_slow_download()
    {
        Connectivity.SimulatedConnection = ConnectionType.Local;
        var canRespond = new TaskCompletionSource();
        using var server = new LocalServer((_, _) => canRespond.Task);

        OpenFarm(server);
        World.Simulate(.5f);
        Assert.True(Scenes.FindObject("Bar")!.IsActive);

        Keyboard.Press(Key.Back);
        World.Simulate(2);
        Assert.Equal(Menu, LoadedScenes);

        canRespond.SetResult();
        // Waits for the end of the download, which would otherwise continue in the next test.
        LocalServer.WaitUntilDone(Bundles.Download("farm"));
    }

    [Fact]
    public void Download_in_a_local_network_starts_without_a_question()
    {
        Connectivity.SimulatedConnection = ConnectionType.Local;
        SetAnswer(DialogResult.Ok);
        using var server = StartSongServer();

        OpenFarm(server);
        WaitUntilDownloaded();

        Assert.Equal("Farm", LoadedScenes);
        Assert.Empty(offeredAnswers);
    }

    [Fact]
    public void Download_in_a_mobile_network_must_be_confirmed()
    {
        Connectivity.SimulatedConnection = ConnectionType.Mobile;
        SetAnswer(DialogResult.Yes);
        using var server = StartSongServer();

        OpenFarm(server);
        WaitUntilDownloaded();

        Assert.Equal("Farm", LoadedScenes);
        Assert.Equal(["NoYes"], offeredAnswers);
    }

    [Fact]
    public void Loading_bar_shows_the_progress_of_the_download()
    {
        Connectivity.SimulatedConnection = ConnectionType.Local;
        using var server = StartSongServer();

        OpenFarm(server);
        WaitUntilDownloaded();

        Assert.InRange(maxProgress!.Value, MinVisibleProgress, 1);
    }

    [Theory]
    [InlineData(ConnectionType.Local)]
    [InlineData(ConnectionType.Mobile)]
    public void Downloaded_assets_are_not_downloaded_again(ConnectionType network)
    {
        Connectivity.SimulatedConnection = network;
        SetAnswer(DialogResult.Yes);
        using var server = StartSongServer();
        OpenFarm(server);
        WaitUntilDownloaded();
        ReturnToMenu();

        Connectivity.SimulatedConnection = ConnectionType.Mobile;
        SceneLoadingService.Instance.LoadScene("Farm", showLoadingAnimation: true, isRemoteContent: true,
            new() { labelReference = "farm" });
        WaitUntilDownloaded();

        Assert.Equal("Farm", LoadedScenes);
        Assert.Empty(offeredAnswers);
        Assert.Null(maxProgress);
    }

    [Theory]
    [InlineData(DialogResult.No)]
    [InlineData(DialogResult.Cancel)]
    public void Rejected_download_returns_to_the_menu(DialogResult answer)
    {
        Connectivity.SimulatedConnection = ConnectionType.Mobile;
        SetAnswer(answer);
        using var server = StartSongServer();

        AssertReturnsToMenu(server, expectedDialog: "NoYes");
    }

    [Theory]
    [InlineData(ConnectionType.Local)]
    [InlineData(ConnectionType.None)]
    public void Failed_download_shows_an_error_and_returns_to_the_menu(ConnectionType network)
    {
        Connectivity.SimulatedConnection = network;
        SetAnswer(DialogResult.Ok);
        using var server = StartEmptyServer();

        AssertReturnsToMenu(server, expectedDialog: "Ok");
    }

    void AssertReturnsToMenu(LocalServer server, string expectedDialog)
    {
        OpenFarm(server);
        WaitUntilDownloaded();
        Assert.Equal(Menu, LoadedScenes);
        Assert.Equal([expectedDialog], offeredAnswers);

        // The back stack must not contain the activity that was not loaded.
        NavigationService.Instance.PopNavigationCommand();
        World.Simulate(.1f);
        Assert.Equal(Menu, LoadedScenes);
    }

    /// <summary>Starts a test server that sends the song in chunks. It pauses halfway until the loading bar shows some progress.</summary>
    LocalServer StartSongServer() => new(async (_, response) =>
    {
        const int ChunkSize = 20_000;
        for (int start = 0; start < song.Length; start += ChunkSize)
        {
            await response.OutputStream.WriteAsync(song.AsMemory(start, ChunkSize));
            await response.OutputStream.FlushAsync();
            if (start >= song.Length / 2) await hasShownProgress.Task.WaitAsync(TimeSpan.FromSeconds(LocalServer.TimeoutSeconds));
        }
    });

    static LocalServer StartEmptyServer() => new(static (_, response) =>
    {
        response.StatusCode = 404;
        return Task.CompletedTask;
    });

    static void OpenFarm(LocalServer server)
    {
        Bundles.Add(new("farm", server.Url, new BundleFile("farm/song", song.Length, Convert.ToHexString(SHA256.HashData(song)))));
        NavigationUtils.LoadScene("Farm", showLoadingAnimation: true, isRemoteContent: true, Menu,
            new() { labelReference = "farm", isRemoteContent = true });
    }

    void WaitUntilDownloaded() => WaitUntilLoaded(everyFrame: RecordProgress);

    void RecordProgress()
    {
        if (Scenes.FindObject("Bar") is not { IsActiveInHierarchy: true } bar) return;
        maxProgress = MathF.Max(maxProgress ?? 0, bar.Get<UiImage>()!.FillAmount);
        if (maxProgress >= MinVisibleProgress) hasShownProgress.TrySetResult();
    }

    // Closes the current scene, and clears what was recorded while it was loaded.
    void ReturnToMenu()
    {
        NavigationService.Instance.PopNavigationCommand();
        WaitUntilLoaded();
        maxProgress = null;
        offeredAnswers.Clear();
    }
}
