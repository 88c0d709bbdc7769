using Mobbi;
using Mobbi.UI;
using Quillmark.Core;
using Quillmark.UI;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests that load activities. The app has a menu, a loading screen and downloadable assets.</summary>
public abstract class LoadingTestBase : IDisposable
{
    protected const string Menu = "SCN_MainMenu";

    protected readonly List<string> offeredAnswers = [];
    protected readonly List<string> errors = [];

    /// <summary>Highest progress that the loading bar has shown, from 0 to 1, or null if the bar was never visible.</summary>
    protected float? maxProgress;

    readonly string previousFolder = Files.DataFolder;

    protected LoadingTestBase()
    {
        World.Start();
        Files.DataFolder = Directory.CreateTempSubdirectory("loading-").FullName;
        Scenes.Register(SceneLoader.SceneName, static () => new LoadingScene());
        Scenes.Register(Menu, static () => new CameraScene());
        Scenes.Register("Farm", static () => new CameraScene());
        ServiceContainer.AddService<INavigationService>(NavigationService.Instance);
        ServiceContainer.AddService<ISceneLoadingService>(SceneLoadingService.Instance);
        Log.LineWritten += AddError;
        Scenes.Load(Menu);
        World.Step();
    }

    protected static string LoadedScenes => string.Join(' ', Scenes.Loaded.Select(static scene => scene.Name));

    static bool AreAssetsDownloaded => !Bundles.Contains("farm") || Bundles.GetDownloadSize("farm") == 0;

    static bool IsLoading => Scenes.Loaded.Count != 1 || LoadedScenes == SceneLoader.SceneName;

    public virtual void Dispose()
    {
        Log.LineWritten -= AddError;
        World.End();
        Directory.Delete(Files.DataFolder, recursive: true);
        Files.DataFolder = previousFolder;
    }

    protected void SetAnswer(DialogResult result) =>
        ServiceContainer.AddService<IDialogService>(new AnsweringDialogService(result, offeredAnswers));

    protected static void Load(string scene) =>
        SceneLoadingService.Instance.LoadScene(scene, showLoadingAnimation: true, isRemoteContent: false, product: null);

    /// <summary>Waits until the loading scene has been replaced. Waits in real time, because assets may be downloading.</summary>
    protected void WaitUntilLoaded()
    {
        World.Step();
        var deadline = DateTime.UtcNow.AddSeconds(LocalServer.TimeoutSeconds);
        while (IsLoading)
        {
            Assert.True(DateTime.UtcNow < deadline, $"Still {LoadedScenes}");
            RecordProgress();
            if (!AreAssetsDownloaded) Thread.Sleep(1);
            World.Step();
        }
    }

    void RecordProgress()
    {
        if (Scenes.FindObject("Bar") is { IsActiveInHierarchy: true } bar)
            maxProgress = MathF.Max(maxProgress ?? 0, bar.Get<UiImage>()!.FillAmount);
    }

    void AddError(Log.Line line)
    {
        if (line.Level >= Log.Level.Error) errors.Add(line.Text);
    }
}
