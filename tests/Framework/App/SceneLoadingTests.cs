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
    readonly List<string> questions = [];
    readonly List<string> errors = [];

    /// <summary>The highest progress that the bar has shown; none if it was never seen.</summary>
    float? maxProgress;

    public SceneLoadingTests()
    {
        World.Start();
        Files.DataFolder = Directory.CreateTempSubdirectory("loading-").FullName;
        Scenes.Register(SceneLoader.SceneName, () => new Loading());
        Scenes.Register(Menu, () => new Plain());
        Scenes.Register("Farm", () => new Plain());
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

    static string Shown => string.Join(' ', Scenes.Loaded.Select(scene => scene.Name));

    void AddError(Log.Line line)
    {
        if (line.Level >= Log.Level.Error) errors.Add(line.Text);
    }

    void SetAnswer(DialogResult result) => ServiceContainer.AddService<IDialogService>(new Parent(result, questions));

    /// <summary>Until only one scene is left, whatever the network does.</summary>
    void WaitUntilLoaded()
    {
        World.Step();
        var end = DateTime.UtcNow.AddSeconds(LocalServer.TimeoutSeconds);
        for (; Scenes.Loaded.Count != 1 || Shown == SceneLoader.SceneName; World.Step())
        {
            Assert.True(DateTime.UtcNow < end, $"Still {Shown}");
            if (Scenes.FindObject("Bar") is { IsActiveInHierarchy: true } seen) maxProgress =
                MathF.Max(maxProgress ?? 0, seen.Get<UiImage>()!.FillAmount);
            if (!AreAssetsFetched) Thread.Sleep(1);
        }
    }

    static bool AreAssetsFetched => !Bundles.Contains("farm") || Bundles.GetDownloadSize("farm") == 0;

    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 1)]
    public void A_scene_comes_by_way_of_the_loading_scene_and_is_unveiled(bool isShown, float seconds)
    {
        var loading = SceneLoadingService.Instance;
        loading.LoadScene("Farm", isShown, false, null);
        loading.LoadScene(Menu, isShown, false, null);
        World.Step();
        Assert.Equal(SceneLoader.SceneName, Shown);
        Assert.Equal(isShown, Scenes.FindObject("Plane")!.IsActive);
        World.Simulate(.1f);
        Assert.Equal(SceneLoader.SceneName + " Farm", Shown);
        Assert.Equal("Farm", Scenes.Active.Name);
        World.Simulate(.4f);
        Assert.Equal(.5f, Scenes.FindFirst<UiGroup>()!.Alpha, .05f);
        loading.LoadScene(Menu, isShown, false, null);
        var veil = Scenes.FindObject("Veil")!.Get<Camera>()!;
        Assert.Equal(isShown ? -.25f : null, veil.Overlay?.Properties.GetFloat("_Amount"));
        if (isShown)
        {
            World.Simulate(1);
            Assert.Equal(.375f, veil.Overlay!.Properties.GetFloat("_Amount"), .1f);
        }
        World.Simulate(seconds - (isShown ? 1.4f : .4f) + .1f);
        Assert.Equal("Farm", Shown);
        Assert.Equal("Farm", Scenes.Active.Name);
        Assert.Empty(errors);
        Assert.False(MessagingManager.Instance.HasQueueItems(SceneLoader.MessageChannel));
        // Now it listens again.
        loading.LoadScene(Menu, false, false, null);
        WaitUntilLoaded();
        Assert.Equal(Menu, Shown);
    }

    [Fact]
    public void The_loading_scene_stays_until_the_first_place_of_an_activity_is_there()
    {
        using var isBuilt = new ManualResetEventSlim();
        new TestActivity(2).With("A", _ => isBuilt.Wait());
        Scenes.LoadsInBackground = true;
        SceneLoadingService.Instance.LoadScene("Row", true, false, null);
        Await(() => Scenes.Find("Row") is not null);
        World.Simulate(5);
        Assert.Equal(SceneLoader.SceneName + " Row", Shown);
        Assert.Equal(1f, Scenes.FindFirst<UiGroup>()!.Alpha);
        isBuilt.Set();
        Await(() => Scenes.Find(SceneLoader.SceneName) is null);
        Assert.NotNull(Scenes.Find("Row/A"));

        static void Await(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(() =>
        {
            World.Step();
            return condition();
        }, TimeSpan.FromSeconds(LocalServer.TimeoutSeconds)));
    }

    [Fact]
    public void Play_begins_when_the_child_can_see_it()
    {
        var row = new TestActivity(2);
        SceneLoadingService.Instance.LoadScene("Row", true, false, null);
        World.Simulate(1);
        Assert.Equal("", row.TakeEvents());
        // The veil opens.
        World.Simulate(.5f);
        Assert.Equal("A:in to:A", row.TakeEvents());
        // Parents are told something first.
        Time.Scale = 0;
        World.Simulate(2);
        Assert.Null(Scenes.Find(SceneLoader.SceneName));
        Assert.Equal("", row.TakeEvents());
        Time.Scale = 1;
        World.Simulate(.1f);
        Assert.Equal("A:reached", row.TakeEvents());
    }

    [Fact]
    public void Whoever_goes_on_before_play_has_begun_begins_with_the_next_place()
    {
        var row = new TestActivity(2);
        SceneLoadingService.Instance.LoadScene("Row", true, false, null);
        World.Simulate(1.5f);
        row.System.TransitionRight();
        World.Simulate(3);
        Assert.Equal("A:in to:A changed start A:left B:in to:B B:reached completed", row.TakeEvents());
    }

    [Fact]
    public void The_way_back_leads_to_where_an_activity_was_opened()
    {
        NavigationUtils.LoadScene("Farm", true, false, Menu, null);
        WaitUntilLoaded();
        Assert.Equal("Farm", Shown);
        NavigationService.Instance.PopNavigationCommand();
        NavigationService.Instance.PopNavigationCommand();
        WaitUntilLoaded();
        Assert.Equal(Menu, Shown);
    }

    [Fact]
    public void Nobody_has_to_wait_for_a_slow_network()
    {
        Connectivity.Override = ConnectionType.Local;
        var patience = new TaskCompletionSource();
        using var server = new LocalServer((_, _) => patience.Task);
        Bundles.Add(new("farm", server.Url, new BundleFile("farm/song", song.Length, Convert.ToHexString(SHA256.HashData(song)))));
        NavigationUtils.LoadScene("Farm", true, true, Menu, new() { labelReference = "farm", isRemoteContent = true });
        World.Simulate(.5f);
        Assert.True(Scenes.FindObject("Bar")!.IsActive);
        Keyboard.Press(Key.Back);
        World.Simulate(2);
        Assert.Equal(Menu, Shown);
        patience.SetResult();
        // Or it would be shared with the next test.
        LocalServer.Await(Bundles.Download("farm"));
    }

    [Theory]
    // Kind of network, the parent's answer, does the server answer; where it ends, what was asked, how full the bar was.
    [InlineData(ConnectionType.Local, DialogResult.Ok, true, "Farm", "")]
    [InlineData(ConnectionType.Mobile, DialogResult.Yes, true, "Farm", "NoYes")]
    [InlineData(ConnectionType.Mobile, DialogResult.No, true, Menu, "NoYes")]
    [InlineData(ConnectionType.Mobile, DialogResult.Cancel, true, Menu, "NoYes")]
    [InlineData(ConnectionType.Local, DialogResult.Ok, false, Menu, "Ok")]
    [InlineData(ConnectionType.None, DialogResult.Ok, false, Menu, "Ok")]
    public void What_is_missing_is_fetched_if_the_parents_do_not_mind(ConnectionType network, DialogResult result, bool serves, string end,
        string dialogs)
    {
        Connectivity.Override = network;
        SetAnswer(result);
        using var server = new LocalServer(async (_, response) =>
        {
            if (!serves) response.StatusCode = 404;
            else
                for (int at = 0; at < song.Length; at += 20_000)
                {
                    await response.OutputStream.WriteAsync(song.AsMemory(at, 20_000));
                    await response.OutputStream.FlushAsync();
                    // The rest comes when the bar has shown the first half, however seldom a busy machine gets to a frame.
                    while (at >= song.Length / 2 && !(maxProgress >= .05f)) await Task.Delay(2);
                }
        });
        Bundles.Add(new("farm", server.Url, new BundleFile("farm/song", song.Length, Convert.ToHexString(SHA256.HashData(song)))));
        NavigationUtils.LoadScene("Farm", true, true, Menu, new() { labelReference = "farm", isRemoteContent = true });
        WaitUntilLoaded();
        Assert.Equal(end, Shown);
        Assert.Equal(dialogs, string.Join(' ', questions));
        if (end == "Farm") Assert.InRange(maxProgress!.Value, .05f, 1);
        if (end == Menu)
        {
            // Nothing leads back to an activity that was never there.
            NavigationService.Instance.PopNavigationCommand();
            World.Simulate(.1f);
            Assert.Equal(Menu, Shown);
            return;
        }
        // The second time it is there.
        maxProgress = null;
        NavigationService.Instance.PopNavigationCommand();
        WaitUntilLoaded();
        Connectivity.Override = ConnectionType.Mobile;
        questions.Clear();
        SceneLoadingService.Instance.LoadScene("Farm", true, true, new() { labelReference = "farm" });
        WaitUntilLoaded();
        Assert.Equal("Farm", Shown);
        Assert.Empty(questions);
        Assert.Null(maxProgress);
    }

    [Fact]
    public void If_no_place_of_an_activity_can_be_loaded_parents_are_told_and_the_child_is_back_in_the_menu()
    {
        SetAnswer(DialogResult.Ok);
        var row = new TestActivity(2);
        row.brokenSubScenes.UnionWith(row.Names);
        SceneLoadingService.Instance.LoadScene("Row", true, false, null);
        WaitUntilLoaded();
        Assert.Equal(Menu, Shown);
        Assert.Equal("Ok", string.Join(' ', questions));
    }

    [Fact]
    public void Whatever_goes_wrong_the_child_is_back_in_the_menu()
    {
        SetAnswer(DialogResult.Ok);
        Scenes.Load(SceneLoader.SceneName);
        World.Step();
        Assert.Equal("[SceneLoader] No SceneLoadRequest found in messaging queue!", errors[0]);
        World.Simulate(2);
        Assert.Equal(SceneLoader.SceneName + " " + Menu, Shown);

        SceneLoadingService.Instance.LoadScene("Nowhere", true, false, null);
        World.Simulate(.1f);
        Assert.Equal("Ok", string.Join(' ', questions));
        WaitUntilLoaded();
        Assert.Equal(Menu, Shown);
    }

    sealed class Plain : Scene
    {
        protected override void Build() => Add<Camera>();
    }

    sealed class Loading : Scene
    {
        protected override void Build()
        {
            var screen = Add<UiRoot>(name: "Screen");
            var loader = Add<SceneLoader>();
            (loader.loadingAnimation, loader.canvasGroup) = (Add("Plane"), screen.Object.Add<UiGroup>());
            loader.loadBarImage = screen.Rect.AddChild("Bar").Add<UiImage>();
            loader.loadBarContainer = loader.loadBarImage.Object;
            (loader.effectCamera, loader.effectMaterial) = (Add<Camera>(name: "Veil"), new());
        }
    }

    /// <summary>Answers all questions alike.</summary>
    sealed class Parent(DialogResult result, List<string> asked) : IDialogService
    {
        public void ShowUserDialog(string content, DialogButtonOptions options, Action<DialogResult>? onClosed)
        {
            asked.Add($"{options}");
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
