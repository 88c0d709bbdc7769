using Mobbi;
using Mobbi.UI;
using Quillmark.Core;
using Quillmark.UI;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests that load activities. The app has a menu, a loading screen and downloadable assets.</summary>
public abstract class LoadingTestBase : IDisposable
{
    protected const string Menu = "SCN_MainMenu";

    /// <summary>Buttons of each dialog shown so far, such as "NoYes".</summary>
    protected readonly List<string> offeredAnswers = [];
    private protected readonly LogRecorder log = new();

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
        Scenes.Load(Menu);
        World.Step();
    }

    protected static string LoadedScenes => string.Join(' ', Scenes.Loaded.Select(static scene => scene.Name));

    static bool AreAssetsDownloaded => !Bundles.Contains("farm") || Bundles.GetDownloadSize("farm") == 0;

    static bool IsLoadingSceneOpen => Scenes.Find(SceneLoader.SceneName) is not null;

    public virtual void Dispose()
    {
        World.End();
        Directory.Delete(Files.DataFolder, recursive: true);
        Files.DataFolder = previousFolder;
    }

    /// <summary>Sets the result that all dialogs return.</summary>
    protected void SetAnswer(DialogResult result) =>
        ServiceContainer.AddService<IDialogService>(new AnsweringDialogService(result, offeredAnswers));

    protected static void Load(string scene) =>
        SceneLoadingService.Instance.LoadScene(scene, showLoadingAnimation: true, isRemoteContent: false, product: null);

    /// <summary>Waits until the loading scene has been replaced. Runs in real time, because assets may be downloading.</summary>
    /// <param name="everyFrame">Called before each frame, or null.</param>
    protected static void WaitUntilLoaded(Action? everyFrame = null)
    {
        World.Step();
        var deadline = DateTime.UtcNow.AddSeconds(LocalServer.TimeoutSeconds);
        while (IsLoadingSceneOpen || Scenes.Loaded.Count != 1)
        {
            Assert.True(DateTime.UtcNow < deadline, $"Still {LoadedScenes}");
            everyFrame?.Invoke();
            if (!AreAssetsDownloaded) Thread.Sleep(1);
            World.Step();
        }
    }
}
