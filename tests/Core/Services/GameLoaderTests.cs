using Quillmark.Logs;
using Quillmark.UI;

namespace Toybox.Core.Tests;

public sealed class GameLoaderTests : IDisposable
{
    const string RemoteServicesLine = "[GameLoader::OnInitialize] Calling InitRemoteServices";
    const string SceneChangeLine = "GAME LOADER - Active Scene Changed from Kept to EmptyScene ";
    const string SetupError = "[EXCEPTION] - InvalidOperationException: No app today";

    readonly LogRecorder log = new();

    public GameLoaderTests()
    {
        World.Start();
        TestLoader.steps.Clear();
        TestLoader.failsInSetup = false;
    }

    public void Dispose() => World.End();

    [Fact]
    public void Loader_initialises_the_app_only_once()
    {
        var loader = TestLoader.Instance;
        Assert.Empty(TestLoader.steps);

        loader.Initialize();
        loader.Initialize();
        Scenes.Open(new EmptyScene());

        Assert.Equal(["app", "remote", "scene"], TestLoader.steps);
    }

    [Fact]
    public void Second_loader_has_no_effect()
    {
        var loader = TestLoader.Instance;
        loader.Initialize();
        loader.Object.DestroyNow();
        TestLoader.steps.Clear();

        TestLoader.Instance.Initialize();
        Scenes.Open(new EmptyScene());

        Assert.Empty(TestLoader.steps);
    }

    [Fact]
    public void Loader_reports_scene_changes_even_if_the_setup_has_failed()
    {
        TestLoader.failsInSetup = true;

        TestLoader.Instance.Initialize();
        Scenes.Open(new EmptyScene());

        Assert.Equal(["app", "scene"], TestLoader.steps);
        Assert.Contains(SceneChangeLine, log.Lines);
    }

    [Fact]
    public void Failed_setup_is_not_repeated()
    {
        TestLoader.failsInSetup = true;
        var loader = TestLoader.Instance;

        loader.Initialize();
        loader.Initialize();
        Scenes.Open(new EmptyScene());
        Assert.Equal(["app", "scene"], TestLoader.steps);

        loader.Object.DestroyNow();
        TestLoader.Instance.Initialize();
        Scenes.Open(new EmptyScene());
        Assert.Equal(["app", "scene"], TestLoader.steps);
    }

    [Fact]
    public void Loader_creates_the_console()
    {
        var loader = TestLoader.Instance;

        loader.Initialize();

        Assert.Equal("(Singleton) GameLoader", loader.Object.Name);
        Assert.NotNull(ConsoleView.Instance);
    }

    [Fact]
    public void Loader_logs_its_progress()
    {
        TestLoader.Instance.Initialize();
        Assert.Contains(RemoteServicesLine, log.Lines);
        Assert.DoesNotContain(SetupError, File.ReadAllText(FileSystemLog.Path));

        Scenes.Open(new EmptyScene());
        Assert.Contains(SceneChangeLine, log.Lines);
    }

    [Fact]
    public void Failed_setup_is_logged_and_ends_the_initialisation()
    {
        TestLoader.failsInSetup = true;

        TestLoader.Instance.Initialize();

        Assert.NotNull(ConsoleView.Instance);
        Assert.DoesNotContain(RemoteServicesLine, log.Lines);
        Assert.Contains(SetupError, File.ReadAllText(FileSystemLog.Path));
    }
}
