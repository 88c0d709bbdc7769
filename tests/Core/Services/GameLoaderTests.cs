using Quillmark.Logs;
using Quillmark.UI;

namespace Toybox.Core.Tests;

public sealed class GameLoaderTests : IDisposable
{
    readonly LogRecorder log = new();

    public GameLoaderTests()
    {
        World.Start();
        TestLoader.steps.Clear();
    }

    public void Dispose() => World.End();

    [Theory]
    [InlineData(false, "app remote scene")]
    [InlineData(true, "app scene")]
    public void Loader_initialises_the_app_once_and_continues_after_a_failure(bool failsInSetup, string expectedSteps)
    {
        TestLoader.failsInSetup = failsInSetup;
        var loader = TestLoader.Instance;
        Assert.Empty(TestLoader.steps);

        loader.Initialize();
        loader.Initialize();
        Scenes.Open(new EmptyScene());
        Assert.Equal(expectedSteps, string.Join(' ', TestLoader.steps));

        // A second loader does not repeat the initialisation, and does not report scene changes.
        loader.Object.DestroyNow();
        TestLoader.Instance.Initialize();
        Scenes.Open(new EmptyScene());
        Assert.Equal(expectedSteps, string.Join(' ', TestLoader.steps));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Loader_creates_the_console_and_logs_its_progress(bool failsInSetup)
    {
        TestLoader.failsInSetup = failsInSetup;
        var loader = TestLoader.Instance;

        loader.Initialize();
        Assert.Equal("(Singleton) GameLoader", loader.Object.Name);
        Assert.NotNull(ConsoleView.Instance);
        Assert.Equal(!failsInSetup, log.Lines.Contains("[GameLoader::OnInitialize] Calling InitRemoteServices"));
        Assert.Equal(failsInSetup, File.ReadAllText(FileSystemLog.Path).Contains("[EXCEPTION] - InvalidOperationException: No app today"));

        Scenes.Open(new EmptyScene());
        Assert.Contains("GAME LOADER - Active Scene Changed from Kept to EmptyScene ", log.Lines);
    }
}
