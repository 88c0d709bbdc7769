using System.Security.Cryptography;
using Mobbi;
using Mobbi.UI;
using Quillmark.Core;
using Quillmark.Device;
using Quillmark.Messaging;
using Quillmark.UI;

namespace Toybox.Framework.Tests;

public sealed class SceneLoadingTests : IDisposable
{
    const string Menu = "SCN_MainMenu";

    static readonly byte[] song = [.. Enumerable.Range(0, 200_000).Select(i => (byte)i)];

    readonly string previousFolder = Files.DataFolder;
    readonly List<string> offeredAnswers = [];
    readonly List<string> errors = [];

    /// <summary>Highest progress that the loading bar has shown, from 0 to 1, or null if the bar was never visible.</summary>
    float? maxProgress;

    public SceneLoadingTests()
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

    public void Dispose()
    {
        Log.LineWritten -= AddError;
        World.End();
        Directory.Delete(Files.DataFolder, recursive: true);
        Files.DataFolder = previousFolder;
    }

    static string LoadedScenes => string.Join(' ', Scenes.Loaded.Select(static scene => scene.Name));

    void AddError(Log.Line line)
    {
        if (line.Level >= Log.Level.Error) errors.Add(line.Text);
    }

    void SetAnswer(DialogResult result) => ServiceContainer.AddService<IDialogService>(new AnsweringDialogService(result, offeredAnswers));

    static void Load(string scene) =>
        SceneLoadingService.Instance.LoadScene(scene, showLoadingAnimation: true, isRemoteContent: false, product: null);

    /// <summary>Waits until the loading scene has been replaced. Waits in real time, because assets may be downloading.</summary>
    void WaitUntilLoaded()
    {
        World.Step();
        var deadline = DateTime.UtcNow.AddSeconds(LocalServer.TimeoutSeconds);
        while (Scenes.Loaded.Count != 1 || LoadedScenes == SceneLoader.SceneName)
        {
            Assert.True(DateTime.UtcNow < deadline, $"Still {LoadedScenes}");
            if (Scenes.FindObject("Bar") is { IsActiveInHierarchy: true } bar)
                maxProgress = MathF.Max(maxProgress ?? 0, bar.Get<UiImage>()!.FillAmount);
            if (!AreAssetsDownloaded) Thread.Sleep(1);
            World.Step();
        }
    }

    static bool AreAssetsDownloaded => !Bundles.Contains("farm") || Bundles.GetDownloadSize("farm") == 0;

    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 1)]
    public void Scene_is_loaded_behind_the_loading_scene_which_is_then_faded_out(bool isShown, float seconds)
    {
        var service = SceneLoadingService.Instance;
        service.LoadScene("Farm", isShown, isRemoteContent: false, product: null);
        service.LoadScene(Menu, isShown, isRemoteContent: false, product: null);
        World.Step();
        Assert.Equal(SceneLoader.SceneName, LoadedScenes);
        Assert.Equal(isShown, Scenes.FindObject("Plane")!.IsActive);

        World.Simulate(.1f);
        Assert.Equal(SceneLoader.SceneName + " Farm", LoadedScenes);
        Assert.Equal("Farm", Scenes.Active.Name);

        World.Simulate(.4f);
        Assert.Equal(.5f, Scenes.FindFirst<UiGroup>()!.Alpha, .05f);

        service.LoadScene(Menu, isShown, isRemoteContent: false, product: null);
        var veil = Scenes.FindObject("Veil")!.Get<Camera>()!;
        Assert.Equal(isShown ? -.25f : null, veil.Overlay?.Properties.GetFloat("_Amount"));

        World.Simulate(seconds - .3f);
        Assert.Equal("Farm", LoadedScenes);
        Assert.Equal("Farm", Scenes.Active.Name);
        Assert.Empty(errors);
        Assert.False(MessagingManager.Instance.HasQueueItems(SceneLoader.MessageChannel));

        // The service ignored requests during loading, but now accepts a new request.
        service.LoadScene(Menu, showLoadingAnimation: false, isRemoteContent: false, product: null);
        WaitUntilLoaded();
        Assert.Equal(Menu, LoadedScenes);
    }

    [Fact]
    public void Veil_opens_gradually_after_the_loading_animation()
    {
        Load("Farm");
        World.Step();
        World.Simulate(.5f);
        var veil = Scenes.FindObject("Veil")!.Get<Camera>()!;

        World.Simulate(1);

        Assert.Equal(.375f, veil.Overlay!.Properties.GetFloat("_Amount"), .1f);
    }

    [Fact]
    public void Loading_scene_stays_until_the_first_sub_scene_is_loaded()
    {
        using var isBuilt = new ManualResetEventSlim();
        new TestActivity(count: 2).With("A", _ => isBuilt.Wait());
        Scenes.LoadsInBackground = true;
        Load("Row");
        WaitUntil(static () => Scenes.Find("Row") is not null);
        World.Simulate(5);
        Assert.Equal(SceneLoader.SceneName + " Row", LoadedScenes);
        Assert.Equal(1f, Scenes.FindFirst<UiGroup>()!.Alpha);

        isBuilt.Set();
        WaitUntil(static () => Scenes.Find(SceneLoader.SceneName) is null);
        Assert.NotNull(Scenes.Find("Row/A"));

        static void WaitUntil(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(() =>
        {
            World.Step();
            return condition();
        }, TimeSpan.FromSeconds(LocalServer.TimeoutSeconds)));
    }

    [Fact]
    public void Play_begins_when_the_scene_is_visible()
    {
        var activity = new TestActivity(count: 2);
        Load("Row");
        World.Simulate(1);
        Assert.Empty(activity.TakeEvents());

        // The loading scene begins to fade out.
        World.Simulate(.5f);
        Assert.Equal(["A entered", "OnTransitionTo A"], activity.TakeEvents());

        // The game is paused, as if a dialog for parents were open.
        Time.Scale = 0;
        World.Simulate(2);
        Assert.Null(Scenes.Find(SceneLoader.SceneName));
        Assert.Empty(activity.TakeEvents());

        Time.Scale = 1;
        World.Simulate(.1f);
        Assert.Equal(["A reached"], activity.TakeEvents());
    }

    [Fact]
    public void Player_can_go_to_the_next_sub_scene_before_play_has_begun()
    {
        var activity = new TestActivity(count: 2);
        Load("Row");
        World.Simulate(1.5f);
        activity.System.TransitionRight();
        World.Simulate(3);
        Assert.Equal(["A entered", "OnTransitionTo A", "SceneChanged", "OnTransitionStart", "A left", "B entered", "OnTransitionTo B",
            "B reached", "SceneChangeCompleted"], activity.TakeEvents());
    }

    [Fact]
    public void Closing_an_activity_returns_to_the_menu()
    {
        NavigationUtils.LoadScene("Farm", showLoadingAnimation: true, isRemoteContent: false, Menu, product: null);
        WaitUntilLoaded();
        Assert.Equal("Farm", LoadedScenes);

        NavigationService.Instance.PopNavigationCommand();
        NavigationService.Instance.PopNavigationCommand();
        WaitUntilLoaded();
        Assert.Equal(Menu, LoadedScenes);
    }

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
            while (start >= song.Length / 2 && !(maxProgress >= .05f)) await Task.Delay(2);
        }
    });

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
        Assert.InRange(maxProgress!.Value, .05f, 1);

        maxProgress = null;
        offeredAnswers.Clear();
        NavigationService.Instance.PopNavigationCommand();
        WaitUntilLoaded();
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

        // The navigation history must not contain the activity that was not loaded.
        NavigationService.Instance.PopNavigationCommand();
        World.Simulate(.1f);
        Assert.Equal(Menu, LoadedScenes);
    }

    [Fact]
    public void Activity_without_any_loadable_sub_scene_shows_an_error_and_the_menu()
    {
        SetAnswer(DialogResult.Ok);
        var activity = new TestActivity(count: 2);
        activity.brokenSubScenes.UnionWith(activity.Names);
        Load("Row");
        WaitUntilLoaded();

        Assert.Equal(Menu, LoadedScenes);
        Assert.Equal("Ok", string.Join(' ', offeredAnswers));
    }

    [Fact]
    public void Invalid_request_leads_back_to_the_menu()
    {
        SetAnswer(DialogResult.Ok);
        Scenes.Load(SceneLoader.SceneName);
        World.Step();
        Assert.Equal("[SceneLoader] No SceneLoadRequest found in messaging queue!", errors[0]);

        World.Simulate(2);
        Assert.Equal(SceneLoader.SceneName + " " + Menu, LoadedScenes);

        Load("Nowhere");
        World.Simulate(.1f);
        Assert.Equal("Ok", string.Join(' ', offeredAnswers));

        WaitUntilLoaded();
        Assert.Equal(Menu, LoadedScenes);
    }

    sealed class CameraScene : Scene
    {
        protected override void Build() => Add<Camera>();
    }

    sealed class LoadingScene : Scene
    {
        protected override void Build()
        {
            var screen = Add<UiRoot>(name: "Screen");
            var loader = Add<SceneLoader>();
            loader.loadingAnimation = Add("Plane");
            loader.canvasGroup = screen.Object.Add<UiGroup>();
            loader.loadBarImage = screen.Rect.AddChild("Bar").Add<UiImage>();
            loader.loadBarContainer = loader.loadBarImage.Object;
            loader.effectCamera = Add<Camera>(name: "Veil");
            loader.effectMaterial = new();
        }
    }

    /// <summary>Test double of the dialog service, which answers all questions immediately with the same result.</summary>
    sealed class AnsweringDialogService(DialogResult result, List<string> offeredAnswers) : IDialogService
    {
        public void ShowUserDialog(string content, DialogButtonOptions options, Action<DialogResult>? onClosed)
        {
            offeredAnswers.Add($"{options}");
            onClosed!(result);
        }

        public void ShowSuccessDialog(Action<DialogResult>? onClosed) => throw new NotSupportedException();

        public void ShowInfo(string content, Action? onClosed) => throw new NotSupportedException();

        public bool ShowError(string content, string errorCode, Action? onClosed) => throw new NotSupportedException();

        public void ShowGoToStoreReviewDialog(Action? onClosed) => throw new NotSupportedException();

        public void ShowEmailSupportDialog(Action? onClosed) => throw new NotSupportedException();

        public void ShowAdvertisementOverlay(Action? onClosed) => throw new NotSupportedException();

        public void ShowLoadingOverlay(string content) => throw new NotSupportedException();

        public void HideLoadingOverlay() => throw new NotSupportedException();
    }
}
