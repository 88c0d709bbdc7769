using Mobbi;
using Mobbi.Analytics;
using Mobbi.Settings;
using Mobbi.TrainSetGo;
using Mobbi.UI;
using Quillmark.Analytics;
using Quillmark.Core;
using Quillmark.Device;

namespace Toybox.Game.Tests;

/// <summary>Goes through the app as children and parents do.</summary>
public sealed class AppInfoTests : IDisposable
{
    readonly string order = MainMenuDataSave.FilePath + "/MainMenuOrder.json";

    readonly FakeAnalytics analytics = new();
    PlaySession play = null!;

    public AppInfoTests()
    {
        AppSetup.Initialise();
        Directory.CreateDirectory(MainMenuDataSave.FilePath);
    }

    public void Dispose() => World.End();

    static string LoadedScenes => string.Join(' ', Scenes.Loaded.Select(scene => scene.Name));

    static MobbiIAPProductID[] Order => Scenes.FindFirst<ScrollViewMainMenu>()!.Order;

    void Open(string scene)
    {
        play = PlaySession.Open(scene);
        ServiceContainer.AddService<AnalyticsService>(analytics);
    }

    void WaitFor(string scene) => play.RunUntil(() => LoadedScenes == scene);

    void OpenMenu()
    {
        Open(FrontEnd.Menu);
        play.Run(1.5f);
    }

    PlaySession TapInList(MobbiIAPProductID activity, float seconds = .1f)
    {
        Scenes.FindFirst<ScrollViewMainMenu>()!.SnapToChildIndex(Array.IndexOf(Order, activity));
        return play.Run(1).Hold($"{activity}", seconds);
    }

    void PassGate(bool isGrownUp)
    {
        play.Run(.2f);
        foreach (char digit in $"{DateTime.Now.Year - (isGrownUp ? 40 : 5):0000}") play.Tap($"{digit}");
        play.Run(.5f);
    }

    [Fact]
    public void From_the_start_into_an_activity_and_back_again()
    {
        Open(PreloadScreen.SceneName);
        var seen = new List<string>();
        Scenes.SceneLoaded += scene => seen.Add(scene.Name);
        WaitFor(LandingPage.SceneName);
        Assert.Equal([StartUpScenes.Launch, SplashScreen.SceneName1, SplashScreen.SceneName2, StartUpScenes.Onboarding,
            LandingPage.SceneName], seen);
        play.Run(1).Tap("Page").Run(2);
        Assert.Equal(LandingPage.SceneName, LoadedScenes);
        play.Tap("Page").Run(1.2f);
        Assert.Equal(LandingPage.SceneName, LoadedScenes);
        play.Run(.3f);
        Assert.Equal(FrontEnd.Menu, LoadedScenes);

        play.Run(1.5f);
        TapInList(MobbiIAPProductID.TrainSetGo);
        // The menu is left already.
        play.PressKey(Key.Back).Tap(new Vector2(410, 360)).Run(.5f);
        Assert.Equal(FrontEnd.Menu, LoadedScenes);
        // Nor can an activity be left before it is there: that would lose the way back.
        play.RunUntil(() => LoadedScenes != FrontEnd.Menu).Run(.3f).PressKey(Key.Back).Run(1).PressKey(Key.Back);
        play.RunUntil(() => Scenes.FindFirst<LearningGoalViewV2>() is not null).Run(1).PressKey(Key.Back);
        WaitFor(TrainSetGoSet.SceneName);
        play.Run(1).Tap("Home");
        WaitFor(FrontEnd.Menu);
        Assert.Equal(["pack_entered TrainSetGo", "pack_exited TrainSetGo"], analytics.Packs);
        Assert.Equal(Array.IndexOf(Order, MobbiIAPProductID.TrainSetGo), MainMenu.LastButtonIndex);
    }

    [Fact]
    public void The_train_opens_from_the_menu_tells_parents_once_what_it_trains_and_counts_its_time()
    {
        OpenMenu();
        for (int visit = 0; visit < 2; visit++)
        {
            TapInList(MobbiIAPProductID.TrainSetGo);
            play.RunUntil(() => Scenes.Active.Name == TrainSetGoSet.SceneName).Run(3);
            Assert.Equal(visit == 0, Scenes.FindFirst<LearningGoalViewV2>() is not null);
            // Whoever reads that does not hear the plane of the loading scene.
            Assert.Null(Scenes.Find(SceneLoader.SceneName));
            if (visit == 0) play.PressKey(Key.Back);
            WaitFor(TrainSetGoSet.SceneName);
            play.Run(5).Tap("Home");
            WaitFor(FrontEnd.Menu);
            play.Run(3);
            Assert.False(Sound.IsPlaying(Audio_TrainSetGo.SFX.tsg_scene01_loop)
                || Sound.IsPlaying(Audio_TrainSetGo.SFX.tsg_train_engine_drive_loop));
        }
        Assert.InRange(Preferences.GetFloat("reporting.TrainSetGo/MYT_header"), 12, 30);
    }

    [Fact]
    public void A_finger_that_rests_on_an_activity_in_the_list_opens_it_too()
    {
        OpenMenu();
        TapInList(MobbiIAPProductID.TrainSetGo, seconds: .8f);
        Assert.True(Scenes.FindFirst<MainMenu>()!.IsLoadingScene);
    }

    [Fact]
    public void The_back_key_asks_before_the_app_is_left()
    {
        OpenMenu();
        play.PressKey(Key.Back);
        Assert.NotNull(Scenes.FindFirst<UserDialogView>());
        play.PressKey(Key.Back).Run(.1f);
        Assert.Null(Scenes.FindFirst<UserDialogView>());
        play.Run(.3f).Tap("Parents").Run(.3f).PressKey(Key.Back).Run(.1f);
        Assert.Equal((false, null, FrontEnd.Menu), (NavigationUtils.IsAgeGateOpen, Scenes.FindFirst<UserDialogView>(), LoadedScenes));
        // The gate has said that this is for grown-ups.
        play.PressKey(Key.Back).Run(.3f);
        Assert.Null(Scenes.FindFirst<ErrorDialogView>());
        play.PressKey(Key.Back).Run(.1f).Tap("Positive");
        Assert.True(World.IsQuitting);
    }

    [Fact]
    public void Night_falls_also_in_a_menu_that_is_open()
    {
        OpenMenu();
        var settings = ServiceContainer.GetService<SettingsService>()!;
        settings.StoreSetting(PreferenceKeys.BedtimeModeStart, TimeSpan.Zero);
        settings.StoreSetting(PreferenceKeys.BedtimeModeEnd, TimeSpan.FromDays(1));
        foreach (bool isBedtime in new[] { false, true, false })
        {
            settings.StoreSetting(PreferenceKeys.BedtimeMode, isBedtime);
            play.Run(11);
            var land = Scenes.FindFirst<AbstractMainMenuBackgroundElements>()!;
            Assert.Equal(isBedtime ? land.skyColors.topColorNight : land.skyColors.topColorDay, land.mainCamera.Background);
        }
    }

    [Fact]
    public void From_the_title_page_back_to_the_menu_with_one_press()
    {
        OpenMenu();
        play.Tap("Back");
        WaitFor(LandingPage.SceneName);
        play.PressKey(Key.Back);
        WaitFor(FrontEnd.Menu);
        play.Run(1).Tap("Back");
        WaitFor(LandingPage.SceneName);
        play.Run(3).Tap("Page");
        WaitFor(FrontEnd.Menu);
        // Nothing of the way there is left: the key only asks.
        play.Run(1.5f).PressKey(Key.Back).Run(.5f);
        Assert.Equal(FrontEnd.Menu, LoadedScenes);
        Assert.NotNull(Scenes.FindFirst<UserDialogView>());
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    public void Whoever_comes_back_from_a_game_sees_all_of_its_card(int width, int height)
    {
        try
        {
            Screen.Resize(width, height);
            foreach (int index in (int[])[0, 4, 20, Catalogue.All.Count - 4, Catalogue.All.Count - 1])
            {
                Open(FrontEnd.Menu);
                MainMenu.LastButtonIndex = index;
                NavigationUtils.LoadScene(FrontEnd.Menu, showLoadingAnimation: false, isRemoteContent: false, FrontEnd.Menu, null);
                play.Run(3);
                var list = Scenes.FindFirst<ScrollViewMainMenu>()!;
                var view = list.reorderableList.Object.GetAbove<UiScrollView>()!.Viewport;
                var card = list.scrollViewContent.Children[index].Object.Get<UiRect>()!;
                foreach (var corner in new[] { card.Area.Min, card.Area.Max })
                {
                    var position = view.Transform.PointFromWorld(card.Transform.PointToWorld(new(corner, 0))).AsVector2();
                    Assert.True(view.Area.Contains(position), $"{index}: {position} is not in {view.Area}");
                }
            }
        }
        finally { Screen.Resize(1280, 720); }
    }

    [Theory]
    [InlineData("SCN_01_LandingPage")]
    [InlineData(FrontEnd.Menu)]
    public void Only_parents_get_to_their_area(string from)
    {
        Open(from);
        play.Run(3).Tap("Parents");
        PassGate(isGrownUp: false);
        play.Tap("Close").Run(.3f).Tap("Close").Run(1);
        Assert.Equal(from, LoadedScenes);
        play.Tap("Parents");
        PassGate(isGrownUp: true);
        WaitFor(FrontEnd.Parents);
        NavigationService.Instance.PopNavigationCommand();
        WaitFor(from);
        Assert.Equal(["age_gate_parent_center_failed", "age_gate_parent_center_succeeded"], analytics.Gates);
    }

    [Fact]
    public void The_order_of_the_list_outlasts_the_app_also_one_that_is_killed()
    {
        OpenMenu();
        var before = Order;
        Scenes.FindFirst<ScrollViewMainMenu>()!.SnapToChildIndex(0);
        int pointerId = play.Run(1).Press($"{before[1]}");
        play.Run(1.2f).Move(pointerId, $"{before[3]}", 1).Release(pointerId).Run(.1f);
        MobbiIAPProductID[] wanted = [before[0], before[2], before[3], before[1], .. before[4..]];
        Assert.Equal(wanted, Order);
        string written = $"[{string.Join(',', wanted.Select(id => (int)id))}]";
        Assert.Equal(written, File.ReadAllText(order));

        OpenMenu();
        Assert.Equal(wanted, Order);
        // What is new comes first.
        World.End();
        File.WriteAllText(order, $"[{string.Join(',', wanted.Where(id => id != MobbiIAPProductID.Farm).Select(id => (int)id))}]");
        OpenMenu();
        Assert.Equal([MobbiIAPProductID.Farm, .. wanted.Where(id => id != MobbiIAPProductID.Farm)], Order);
    }

    [Theory]
    [InlineData("null")]
    [InlineData("[\"Farm\"]")]
    [InlineData("[10,3,10]", MobbiIAPProductID.Farm, MobbiIAPProductID.WinterHoliday)]
    [InlineData("[10,3,1", MobbiIAPProductID.Farm, MobbiIAPProductID.WinterHoliday)]
    public void Of_a_damaged_order_what_can_be_read_stays_and_the_file_is_kept(string text, params MobbiIAPProductID[] read)
    {
        File.WriteAllText(order, text);
        for (int start = 0; start < 2; start++)
        {
            OpenMenu();
            Assert.Equal(read.Union(Catalogue.All.Select(entry => entry.iapProductId)), Order);
        }
        Assert.Equal(text, File.ReadAllText(order + ".broken"));
    }

    [Fact]
    public void Every_activity_leads_home_when_opened_by_itself_and_nothing_holds_on_to_its_scenes()
    {
        var held = new List<string>();
        foreach (var activity in Catalogue.All.Where(entry => !entry.IsComingSoon))
        {
            var seen = VisitAndLeave(activity.sceneName);
            // Toys that were being moulded beside the play may take a little longer.
            SpinWait.SpinUntil(() =>
            {
                Thread.Sleep(200);
                GC.Collect();
                return !seen.Any(scene => scene.IsAlive);
            }, TimeSpan.FromSeconds(30));
            held.AddRange(seen.Where(scene => scene.IsAlive).Select(scene => $"{scene.Target}"));
        }
        Assert.Empty(held);
    }

    static List<WeakReference> VisitAndLeave(string scene)
    {
        World.Start();
        FrontEnd.OpenFirst(scene);
        World.Run(4);
        // What a finger has found is forgotten as well.
        Pointers.Press(0, Screen.Size / 2);
        World.Run(.1f);
        Pointers.Release(0);
        World.Run(.1f);
        List<WeakReference> seen = [.. Scenes.Loaded.Select(loaded => new WeakReference(loaded))];
        // Its learning goals may lie over it.
        for (int presses = 0; presses < 3 && Scenes.Find(scene) is not null; presses++)
        {
            ServiceContainer.GetService<INavigationService>()!.PopNavigationCommand();
            World.Run(.2f);
        }
        World.Run(3);
        Assert.Equal(FrontEnd.Menu, LoadedScenes);
        return seen;
    }

    [Fact]
    public void Every_activity_tells_parents_at_first_what_it_trains()
    {
        foreach (var activity in Catalogue.All.Where(entry => !entry.isPuzzle && !entry.IsComingSoon))
        {
            Open(FrontEnd.Menu);
            NavigationUtils.LoadScene(activity.sceneName, showLoadingAnimation: false, isRemoteContent: false, FrontEnd.Menu, activity);
            play.RunUntil(() => Scenes.Active.Name == activity.sceneName);
            Assert.True(Scenes.FindFirst<ActivityLearningGoalDisplayBase>() is not null, $"{activity.sceneName} lacks AddLearningGoals.");
        }
    }

    [Fact]
    public void What_is_not_built_yet_answers_but_does_not_open()
    {
        var waiting = Catalogue.All[^1];
        string scene = waiting.sceneName;
        waiting.sceneName = "";
        try
        {
            OpenMenu();
            TapInList(waiting.iapProductId).Run(3);
            Assert.Equal((FrontEnd.Menu, false), (LoadedScenes, Scenes.FindFirst<MainMenu>()!.IsLoadingScene));
            Assert.Null(new ContentController().FindProductDataData($"{waiting.iapProductId}"));
        }
        finally
        {
            waiting.sceneName = scene;
        }
        Assert.Equal(MobbiIAPProductID.CreativeBuilding, new ContentController().FindProductDataData("creativebuilding")?.iapProductId);
    }

    [Theory]
    [InlineData("toybox://open?scope=content&content_id=creativebuilding", true)]
    [InlineData("toybox://open?scope=content&content_id=5", true)]
    [InlineData("toybox://open?scope=Content&content_id=creativebuilding", false)]
    [InlineData("toybox://open?scope=content&content_id=Nowhere", false)]
    public void A_link_opens_an_activity_that_there_is(string link, bool opens)
    {
        Open(FrontEnd.Menu);
        play.Run(.5f);
        // The app store's links come the same way, and whoever waits for those complains.
        DeepLinks.Deliver(link);
        World.Run(5);
        Assert.Equal(!opens, LoadedScenes == FrontEnd.Menu);
        if (!opens) return;
        if (Scenes.FindFirst<LearningGoalViewV2>() is not null) ServiceContainer.GetService<INavigationService>()!.PopNavigationCommand();
        World.Run(3);
        Scenes.FindObject("Home")!.Get<UiButton>()!.Click();
        World.Run(4);
        Assert.Equal(FrontEnd.Menu, LoadedScenes);
        // The one of the second menu has given way.
        Assert.Single(Scenes.FindAll<DeepLinkToContentController>());
    }

    [Fact]
    public void Home_leads_out_of_both_places_of_the_building_game()
    {
        OpenMenu();
        TapInList(MobbiIAPProductID.CreativeBuilding);
        play.RunUntil(() => Scenes.FindFirst<LearningGoalViewV2>() is not null).Run(1).PressKey(Key.Back);
        WaitFor("CreativeBuilding");
        play.Run(3).Tap("Doorway").Run(2);
        Assert.Equal("CreativeBuilding/Free", Scenes.Shown!.Name);
        play.Tap("Home");
        WaitFor(FrontEnd.Menu);
    }

    [Fact]
    public void Banners_go_on_by_themselves_and_the_one_in_the_middle_opens()
    {
        Open(FrontEnd.Menu);
        var banners = Scenes.FindFirst<BannerView>()!;
        var moves = new List<float>();
        banners.AutoScrollBegin += () => moves.Add(MathF.Round((float)Time.Now));
        play.Run(17.2f);
        Assert.Equal([1, 9, 17], moves);
        var cells = Scenes.FindAll<BannerCell>().OrderBy(cell => cell.absolutePosition).ToArray();
        // On their way none of them answers.
        Assert.True(cells[0].absolutePosition > .01f);
        play.Tap("Banners").Run(1);
        Assert.False(Scenes.FindFirst<MainMenu>()!.IsLoadingScene);
        play.Tap("Banners").Run(.2f);
        Assert.True(Scenes.FindFirst<MainMenu>()!.IsLoadingScene);
    }

    [Fact]
    public void Every_activity_has_its_pictures_and_texts()
    {
        World.Start();
        Assert.Equal(Enum.GetValues<MobbiIAPProductID>().Length - 1, Catalogue.All.Count);
        foreach (var entry in Catalogue.All)
        {
            Assert.NotNull(Assets.Get<Texture>(entry.ImagePath));
            Assert.True(entry.isPuzzle || Catalogue.BannerOf(entry) is not null);
            Assert.NotEqual("", entry.Title);
            Assert.NotEqual("", entry.ShortDescriptionString);
        }
    }

    [Fact]
    public void Parents_who_like_silence_get_it()
    {
        Preferences.Set(PreferenceKeys.BackgroundMusic, 0);
        OpenMenu();
        Assert.False(Scenes.FindFirst<MainMenuAudio>()!.layerOneMusic.IsPlaying);
        ServiceContainer.GetService<SettingsService>()!.StoreSetting(PreferenceKeys.BackgroundMusic, true);
        OpenMenu();
        Assert.True(Scenes.FindFirst<MainMenuAudio>()!.layerOneMusic is { IsPlaying: true, Volume: 1 });
    }

    [Fact]
    public void A_child_finds_no_dead_end()
    {
        var report = TouchFuzzer.Play(PreloadScreen.SceneName, 240, seed: 5);
        Assert.True(report.HasPassed, $"{report}");
    }

    sealed class FakeAnalytics : AnalyticsService
    {
        readonly List<AnalyticsEvent> events = [];

        public IEnumerable<string> Packs => events.Where(item => item.Name.StartsWith("pack", StringComparison.Ordinal))
            .Select(item => $"{item.Name} {item.Values["activity_name"]}");

        public IEnumerable<string> Gates =>
            events.Where(item => item.Name.StartsWith("age", StringComparison.Ordinal)).Select(item => item.Name);

        public override void LogScreenView(string screenName, string className) { }

        public override void Send(AnalyticsEvent item) => events.Add(item);
    }
}
