using Quillmark.Core;
using Quillmark.Logs;
using Quillmark.UI;

namespace Toybox.Core.Tests;

public sealed class GameLoaderTests : IDisposable
{
    sealed class Loader : GameLoader<Loader>
    {
        public static bool fails;
        public static readonly List<string> steps = [];

        protected override void AppSetup()
        {
            steps.Add("app");
            if (fails) throw new InvalidOperationException("No app today");
        }

        protected override void InitRemoteServices(string message) => steps.Add($"remote{message}");

        protected override void OnSceneChange() => steps.Add("scene");
    }

    sealed class Empty : Scene
    {
        protected override void Build() { }
    }

    readonly List<string> lines = [];

    public GameLoaderTests()
    {
        World.Start();
        Loader.steps.Clear();
        Log.LineWritten += AddLine;
    }

    public void Dispose()
    {
        Log.LineWritten -= AddLine;
        World.End();
    }

    void AddLine(Log.Line line) => lines.Add(line.Text);

    [Theory]
    [InlineData(false, "app remote scene")]
    [InlineData(true, "app scene")]
    public void The_app_starts_once_and_goes_on_after_a_failure(bool fails, string steps)
    {
        Loader.fails = fails;
        var loader = Loader.Instance;
        Assert.Empty(Loader.steps);
        loader.Initialize();
        loader.Initialize();
        Assert.Equal("(Singleton) GameLoader", loader.Object.Name);
        Assert.NotNull(ConsoleView.Instance);
        Assert.Equal(!fails, lines.Contains("[GameLoader::OnInitialize] Calling InitRemoteServices"));
        Assert.Equal(fails, File.ReadAllText(FileSystemLog.Path).Contains("[EXCEPTION] - InvalidOperationException: No app today"));

        Scenes.Open(new Empty());
        Assert.Contains("GAME LOADER - Active Scene Changed from Kept to Empty ", lines);
        Assert.Equal(steps, string.Join(' ', Loader.steps));

        // Another loader finds everything done, and nobody tells of scenes any more.
        loader.Object.DestroyNow();
        Loader.Instance.Initialize();
        Scenes.Open(new Empty());
        Assert.Equal(steps, string.Join(' ', Loader.steps));
    }
}
