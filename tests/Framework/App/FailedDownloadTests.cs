using Mobbi.UI;
using Quillmark.Device;
using Quillmark.UI;

namespace Toybox.Framework.Tests;

/// <summary>Tests for cancelled, rejected and failed downloads, after which the app returns to the menu.</summary>
public sealed class FailedDownloadTests : DownloadTestBase
{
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

    static LocalServer StartEmptyServer() => new(static (_, response) =>
    {
        response.StatusCode = 404;
        return Task.CompletedTask;
    });
}
