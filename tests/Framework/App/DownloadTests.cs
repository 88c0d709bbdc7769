using Mobbi;
using Mobbi.UI;
using Quillmark.Device;
using Quillmark.UI;

namespace Toybox.Framework.Tests;

public sealed class DownloadTests : DownloadTestBase
{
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

    // Clears the recorded dialogs and loading progress, and then returns to the menu.
    void ReturnToMenu()
    {
        maxProgress = null;
        offeredAnswers.Clear();
        NavigationService.Instance.PopNavigationCommand();
        WaitUntilDownloaded();
    }
}
