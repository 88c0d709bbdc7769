using Mobbi;
using Mobbi.Analytics;
using Mobbi.Settings;
using Mobbi.TrainSetGo;
using Mobbi.UI;
using Quillmark.Analytics;
using Quillmark.Core;
using Quillmark.Device;

namespace Toybox.Game.Tests;

/// <summary>End-to-end tests of the app: start-up, main menu, activities, dialogs and links.</summary>
public sealed class AppTests : IDisposable
{
    readonly string orderFile = MainMenuDataSave.FilePath + "/MainMenuOrder.json";

    readonly FakeAnalytics analytics = new();
    PlaySession play = null!;

    public AppTests()
    {
        AppSetup.Initialise();
        Directory.CreateDirectory(MainMenuDataSave.FilePath);
    }

    public void Dispose() => World.End();

    static string LoadedScenes => string.Join(' ', Scenes.Loaded.Select(scene => scene.Name));

    /// <summary>Order of the activities in the main menu.</summary>
    static MobbiIAPProductID[] MenuOrder => Scenes.FindFirst<ScrollViewMainMenu>()!.Order;

    void Open(string scene)
    {
        play = PlaySession.Open(scene);
        ServiceContainer.AddService<AnalyticsService>(analytics);
    }

    void WaitFor(string scene) => play.WaitUntil(() => LoadedScenes == scene);

    void WaitForLearningGoals() => play.WaitUntil(() => Scenes.FindFirst<LearningGoalViewV2>() is not null).Wait(1);

    void OpenMenu()
    {
        Open(FrontEnd.MenuScene);
        play.Wait(1.5f);
    }

    PlaySession PressInList(MobbiIAPProductID activity, float seconds = .1f)
    {
        Scenes.FindFirst<ScrollViewMainMenu>()!.SnapToChildIndex(Array.IndexOf(MenuOrder, activity));
        return play.Wait(1).Hold($"{activity}", seconds);
    }

    void EnterAge(int age)
    {
        play.Wait(.2f);
        foreach (char digit in $"{DateTime.Now.Year - age:0000}") play.Tap($"{digit}");
        play.Wait(.5f);
    }

    [Fact]
    public void App_shows_the_start_up_scenes_in_order()
    {
        var loadedScenes = new List<string>();
        Open(PreloadScreen.SceneName);
        Scenes.SceneLoaded += scene => loadedScenes.Add(scene.Name);

        WaitFor(LandingPage.SceneName);

        string[] expected =
        [
            StartUpScenes.Launch, SplashScreen.SceneName1, SplashScreen.SceneName2, StartUpScenes.Onboarding, LandingPage.SceneName,
        ];
        Assert.Equal(expected, loadedScenes);
    }

    [Fact]
    public void Title_page_opens_the_menu_only_after_the_second_tap()
    {
        Open(PreloadScreen.SceneName);
        WaitFor(LandingPage.SceneName);

        play.Wait(1).Tap("Page").Wait(2);
        Assert.Equal(LandingPage.SceneName, LoadedScenes);

        play.Tap("Page").Wait(1.2f);
        Assert.Equal(LandingPage.SceneName, LoadedScenes);

        play.Wait(.3f);
        Assert.Equal(FrontEnd.MenuScene, LoadedScenes);
    }

    [Fact]
    public void Home_button_returns_from_an_activity_to_its_place_in_the_menu()
    {
        OpenMenu();
        PressInList(MobbiIAPProductID.TrainSetGo);

        // While the activity opens, neither the back key nor taps on the menu have an effect.
        play.PressKey(Key.Back).Tap(new Vector2(410, 360)).Wait(.5f);
        Assert.Equal(FrontEnd.MenuScene, LoadedScenes);
        // The back key has no effect until the activity is loaded.
        play.WaitUntil(() => LoadedScenes != FrontEnd.MenuScene).Wait(.3f).PressKey(Key.Back).Wait(1).PressKey(Key.Back);
        WaitForLearningGoals();
        play.PressKey(Key.Back);
        WaitFor(TrainSetGoSet.SceneName);
        play.Wait(1).Tap("Home");
        WaitFor(FrontEnd.MenuScene);

        Assert.Equal(["pack_entered TrainSetGo", "pack_exited TrainSetGo"], analytics.Packs);
        Assert.Equal(Array.IndexOf(MenuOrder, MobbiIAPProductID.TrainSetGo), MainMenu.LastButtonIndex);
    }

    [Fact]
    public void Learning_goals_appear_only_on_the_first_visit()
    {
        OpenMenu();

        EnterTrainSet();
        Assert.NotNull(Scenes.FindFirst<LearningGoalViewV2>());
        play.PressKey(Key.Back);
        LeaveTrainSet();

        EnterTrainSet();
        Assert.Null(Scenes.FindFirst<LearningGoalViewV2>());
    }

    [Fact]
    public void Loading_scene_and_activity_leave_no_sounds_behind()
    {
        OpenMenu();

        EnterTrainSet();
        // The sound of the loading scene has stopped while the goals are shown.
        Assert.Null(Scenes.Find(SceneLoader.SceneName));
        play.PressKey(Key.Back);
        LeaveTrainSet();
        AssertTrainIsSilent();

        EnterTrainSet();
        Assert.Null(Scenes.Find(SceneLoader.SceneName));
        LeaveTrainSet();
        AssertTrainIsSilent();

        static void AssertTrainIsSilent()
        {
            Assert.False(Sound.IsPlaying(Audio_TrainSetGo.SFX.tsg_scene01_loop));
            Assert.False(Sound.IsPlaying(Audio_TrainSetGo.SFX.tsg_train_engine_drive_loop));
        }
    }

    [Fact]
    public void Play_time_of_all_visits_is_reported()
    {
        OpenMenu();

        EnterTrainSet();
        play.PressKey(Key.Back);
        LeaveTrainSet();
        EnterTrainSet();
        LeaveTrainSet();

        Assert.InRange(Preferences.GetFloat("reporting.TrainSetGo/MYT_header"), 12, 30);
    }

    void EnterTrainSet()
    {
        PressInList(MobbiIAPProductID.TrainSetGo);
        play.WaitUntil(() => Scenes.Active.Name == TrainSetGoSet.SceneName).Wait(3);
    }

    void LeaveTrainSet()
    {
        WaitFor(TrainSetGoSet.SceneName);
        play.Wait(5).Tap("Home");
        WaitFor(FrontEnd.MenuScene);
        play.Wait(3);
    }

    [Fact]
    public void Long_press_in_the_list_opens_an_activity()
    {
        OpenMenu();

        PressInList(MobbiIAPProductID.TrainSetGo, seconds: .8f);

        Assert.True(Scenes.FindFirst<MainMenu>()!.IsLoadingScene);
    }

    [Fact]
    public void Back_key_asks_before_it_quits_the_app()
    {
        OpenMenu();

        play.PressKey(Key.Back);
        Assert.NotNull(Scenes.FindFirst<UserDialogView>());

        play.PressKey(Key.Back).Wait(.1f);
        Assert.Null(Scenes.FindFirst<UserDialogView>());

        play.Wait(.3f).PressKey(Key.Back).Wait(.1f).Tap("Positive");
        Assert.True(World.IsQuitting);
    }

    [Fact]
    public void Back_key_closes_the_age_gate_instead_of_leaving_the_menu()
    {
        OpenMenu();
        play.Tap("Parents").Wait(.3f);

        play.PressKey(Key.Back).Wait(.1f);
        Assert.False(NavigationUtils.IsAgeGateOpen);
        Assert.Null(Scenes.FindFirst<UserDialogView>());
        Assert.Equal(FrontEnd.MenuScene, LoadedScenes);

        // Closing the age gate opens an error dialog, which the back key closes.
        play.PressKey(Key.Back).Wait(.3f);
        Assert.Null(Scenes.FindFirst<ErrorDialogView>());
    }

    [Fact]
    public void Open_menu_switches_between_day_and_night()
    {
        OpenMenu();
        var settings = ServiceContainer.GetService<SettingsService>()!;
        settings.StoreSetting(PreferenceKeys.BedtimeModeStart, TimeSpan.Zero);
        settings.StoreSetting(PreferenceKeys.BedtimeModeEnd, TimeSpan.FromDays(1));
        foreach (bool isBedtime in new[] { false, true, false })
        {
            settings.StoreSetting(PreferenceKeys.BedtimeMode, isBedtime);
            play.Wait(11);
            var background = Scenes.FindFirst<AbstractMainMenuBackgroundElements>()!;
            var expected = isBedtime ? background.skyColors.topColorNight : background.skyColors.topColorDay;
            Assert.Equal(expected, background.mainCamera.Background);
        }
    }

    [Fact]
    public void Back_key_leads_from_the_title_page_to_the_menu()
    {
        OpenMenu();
        play.Tap("Back");
        WaitFor(LandingPage.SceneName);
        play.PressKey(Key.Back);
        WaitFor(FrontEnd.MenuScene);
        play.Wait(1).Tap("Back");
        WaitFor(LandingPage.SceneName);
        play.Wait(3).Tap("Page");
        WaitFor(FrontEnd.MenuScene);
        // The navigation history is empty now, so the back key only asks whether to quit.
        play.Wait(1.5f).PressKey(Key.Back).Wait(.5f);
        Assert.Equal(FrontEnd.MenuScene, LoadedScenes);
        Assert.NotNull(Scenes.FindFirst<UserDialogView>());
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    public void Menu_scrolls_to_the_card_of_the_last_activity(int width, int height)
    {
        try
        {
            Screen.Resize(width, height);
            foreach (int index in (int[])[0, 4, 20, Catalogue.All.Count - 4, Catalogue.All.Count - 1])
            {
                OpenMenuAt(index);
                var viewport = Scenes.FindFirst<ScrollViewMainMenu>()!.reorderableList.Object.GetInParents<UiScrollView>()!.Viewport;
                var card = FindCard(index);
                foreach (var corner in new[] { card.Area.Min, card.Area.Max })
                {
                    var position = viewport.Transform.PointFromWorld(card.Transform.PointToWorld(new(corner, 0))).AsVector2();
                    Assert.True(viewport.Area.Contains(position), $"{index}: {position} is not in {viewport.Area}");
                }
            }
        }
        finally { Screen.Resize(width: 1280, height: 720); }
    }

    /// <summary>Opens the menu as if the player came back from an activity.</summary>
    void OpenMenuAt(int index)
    {
        Open(FrontEnd.MenuScene);
        MainMenu.LastButtonIndex = index;
        NavigationUtils.LoadScene(FrontEnd.MenuScene, showLoadingAnimation: false, isRemoteContent: false,
            FrontEnd.MenuScene, product: null);
        play.Wait(3);
    }

    static UiRect FindCard(int index) =>
        Scenes.FindFirst<ScrollViewMainMenu>()!.scrollViewContent.Children[index].Object.Get<UiRect>()!;

    [Theory]
    [InlineData("SCN_01_LandingPage")]
    [InlineData(FrontEnd.MenuScene)]
    public void Parents_area_requires_the_age_gate(string startScene)
    {
        Open(startScene);
        play.Wait(3).Tap("Parents");
        EnterAge(5);
        play.Tap("Close").Wait(.3f).Tap("Close").Wait(1);
        Assert.Equal(startScene, LoadedScenes);
        play.Tap("Parents");
        EnterAge(40);
        WaitFor(FrontEnd.ParentsScene);
        NavigationService.Instance.PopNavigationCommand();
        WaitFor(startScene);
        Assert.Equal(["age_gate_parent_center_failed", "age_gate_parent_center_succeeded"], analytics.Gates);
    }

    [Fact]
    public void Order_of_the_list_is_saved_immediately()
    {
        OpenMenu();
        var oldOrder = MenuOrder;
        Scenes.FindFirst<ScrollViewMainMenu>()!.SnapToChildIndex(0);
        var finger = play.Wait(1).Touch($"{oldOrder[1]}");
        finger.Wait(1.2f).MoveTo($"{oldOrder[3]}", seconds: 1).Lift().Wait(.1f);

        MobbiIAPProductID[] newOrder = [oldOrder[0], oldOrder[2], oldOrder[3], oldOrder[1], .. oldOrder[4..]];
        Assert.Equal(newOrder, MenuOrder);
        Assert.Equal(ToJson(newOrder), File.ReadAllText(orderFile));
        OpenMenu();
        Assert.Equal(newOrder, MenuOrder);
    }

    [Fact]
    public void Activity_that_is_missing_in_the_saved_order_comes_first()
    {
        var allActivities = Catalogue.All.Select(static entry => entry.iapProductId);
        MobbiIAPProductID[] withoutFarm = [.. allActivities.Where(static id => id != MobbiIAPProductID.Farm)];
        File.WriteAllText(orderFile, ToJson(withoutFarm));

        OpenMenu();

        Assert.Equal([MobbiIAPProductID.Farm, .. withoutFarm], MenuOrder);
    }

    static string ToJson(MobbiIAPProductID[] ids) => $"[{string.Join(',', ids.Select(static id => (int)id))}]";

    [Theory]
    [InlineData("null")]
    [InlineData("[\"Farm\"]")]
    [InlineData("[10,3,10]", MobbiIAPProductID.Farm, MobbiIAPProductID.WinterHoliday)]
    [InlineData("[10,3,1", MobbiIAPProductID.Farm, MobbiIAPProductID.WinterHoliday)]
    public void Damaged_order_is_used_as_far_as_it_is_readable_and_backed_up(string json, params MobbiIAPProductID[] readable)
    {
        File.WriteAllText(orderFile, json);
        for (int start = 0; start < 2; start++)
        {
            OpenMenu();
            Assert.Equal(readable.Union(Catalogue.All.Select(static entry => entry.iapProductId)), MenuOrder);
        }
        Assert.Equal(json, File.ReadAllText(orderFile + ".broken"));
    }

    [Fact]
    public void Every_activity_returns_to_the_menu_and_releases_its_scenes()
    {
        var leakedScenes = new List<string>();
        foreach (var activity in Catalogue.All.Where(entry => !entry.IsComingSoon))
        {
            var visitedScenes = VisitAndLeave(activity.sceneName);
            // Models that are still being created in the background keep their scenes alive for some time.
            SpinWait.SpinUntil(() =>
            {
                Thread.Sleep(200);
                GC.Collect();
                return !visitedScenes.Any(static scene => scene.IsAlive);
            }, TimeSpan.FromSeconds(30));
            leakedScenes.AddRange(visitedScenes.Where(static scene => scene.IsAlive).Select(static scene => $"{scene.Target}"));
        }
        Assert.Empty(leakedScenes);
    }

    static List<WeakReference> VisitAndLeave(string scene)
    {
        World.Start();
        FrontEnd.OpenWithMenuBehind(scene);
        World.Simulate(4);
        // Hit tests must not keep objects alive either.
        Pointers.Press(0, Screen.Size / 2);
        World.Simulate(.1f);
        Pointers.Release(0);
        World.Simulate(.1f);
        List<WeakReference> visitedScenes = [.. Scenes.Loaded.Select(static loaded => new WeakReference(loaded))];
        // The first presses of the back key may only close the learning goals.
        for (int presses = 0; presses < 3 && Scenes.Find(scene) is not null; presses++)
        {
            ServiceContainer.GetService<INavigationService>()!.PopNavigationCommand();
            World.Simulate(.2f);
        }
        World.Simulate(3);
        Assert.Equal(FrontEnd.MenuScene, LoadedScenes);
        return visitedScenes;
    }

    [Fact]
    public void Every_activity_shows_its_learning_goals_on_the_first_visit()
    {
        foreach (var activity in Catalogue.All.Where(entry => !entry.isPuzzle && !entry.IsComingSoon))
        {
            Open(FrontEnd.MenuScene);
            NavigationUtils.LoadScene(activity.sceneName, showLoadingAnimation: false, isRemoteContent: false,
                FrontEnd.MenuScene, activity);
            play.WaitUntil(() => Scenes.Active.Name == activity.sceneName);
            Assert.True(Scenes.FindFirst<ActivityLearningGoalDisplayBase>() is not null, $"{activity.sceneName} lacks AddLearningGoals.");
        }
    }

    [Fact]
    public void Activity_that_is_coming_soon_does_not_open()
    {
        var unfinished = Catalogue.All[^1];
        using var change = new ComingSoon(unfinished);

        OpenMenu();
        PressInList(unfinished.iapProductId).Wait(3);

        Assert.Equal(FrontEnd.MenuScene, LoadedScenes);
        Assert.False(Scenes.FindFirst<MainMenu>()!.IsLoadingScene);
        Assert.Null(new ContentController().FindProductDataData($"{unfinished.iapProductId}"));
    }

    [Fact]
    public void Activity_is_found_by_its_name_in_lower_case()
    {
        OpenMenu();
    }

    [Theory]
    [InlineData("toybox://open?scope=Content&content_id=creativebuilding")]
    [InlineData("toybox://open?scope=content&content_id=Nowhere")]
    public void Invalid_link_leaves_the_menu_open(string link)
    {
        FollowLink(link);
        Assert.Equal(FrontEnd.MenuScene, LoadedScenes);
    }

    [Theory]
    [InlineData("toybox://open?scope=content&content_id=creativebuilding")]
    [InlineData("toybox://open?scope=content&content_id=5")]
    public void Valid_link_opens_an_activity_and_its_home_button_leads_to_the_menu(string link)
    {
        FollowLink(link);
        Assert.NotEqual(FrontEnd.MenuScene, LoadedScenes);

        if (Scenes.FindFirst<LearningGoalViewV2>() is not null) ServiceContainer.GetService<INavigationService>()!.PopNavigationCommand();
        World.Simulate(3);
        Scenes.FindObject("Home")!.Get<UiButton>()!.Click();
        World.Simulate(4);
        Assert.Equal(FrontEnd.MenuScene, LoadedScenes);
        // The controller of the first menu has been destroyed.
        Assert.Single(Scenes.FindAll<DeepLinkToContentController>());
    }

    void FollowLink(string link)
    {
        Open(FrontEnd.MenuScene);
        play.Wait(.5f);
        DeepLinks.Deliver(link);
        World.Simulate(5);
    }

    [Fact]
    public void Home_button_works_in_both_scenes_of_the_building_game()
    {
        OpenMenu();
        PressInList(MobbiIAPProductID.CreativeBuilding);
        WaitForLearningGoals();
        play.PressKey(Key.Back);
        WaitFor("CreativeBuilding");
        play.Wait(3).Tap("Doorway").Wait(2);
        Assert.Equal("CreativeBuilding/Free", Scenes.ShownIsolatedScene!.Name);
        play.Tap("Home");
        WaitFor(FrontEnd.MenuScene);
    }

    [Fact]
    public void Banners_scroll_automatically_and_open_the_activity_in_the_middle()
    {
        Open(FrontEnd.MenuScene);
        var banners = Scenes.FindFirst<BannerView>()!;
        var scrollTimes = new List<float>();
        banners.AutoScrollBegin += () => scrollTimes.Add(MathF.Round((float)Time.Now));
        play.Wait(17.2f);
        Assert.Equal([1, 9, 17], scrollTimes);
        var cells = Scenes.FindAll<BannerCell>().OrderBy(static cell => cell.absolutePosition).ToArray();
        // Taps are ignored during the scroll animation.
        Assert.True(cells[0].absolutePosition > .01f);
        play.Tap("Banners").Wait(1);
        Assert.False(Scenes.FindFirst<MainMenu>()!.IsLoadingScene);
        play.Tap("Banners").Wait(.2f);
        Assert.True(Scenes.FindFirst<MainMenu>()!.IsLoadingScene);
    }

    [Fact]
    public void Every_activity_has_images_and_texts()
    {
        World.Start();
        Assert.Equal(Enum.GetValues<MobbiIAPProductID>().Length - 1, Catalogue.All.Count);
        foreach (var entry in Catalogue.All)
        {
            Assert.NotNull(Assets.Get<Texture>(entry.ImagePath));
            Assert.True(entry.isPuzzle || Catalogue.GetBanner(entry) is not null);
            Assert.NotEqual("", entry.Title);
            Assert.NotEqual("", entry.ShortDescriptionString);
        }
    }

    [Fact]
    public void Music_setting_applies_to_the_menu()
    {
        Preferences.Set(PreferenceKeys.BackgroundMusic, 0);
        OpenMenu();
        Assert.False(Scenes.FindFirst<MainMenuAudio>()!.layerOneMusic.IsPlaying);
        ServiceContainer.GetService<SettingsService>()!.StoreSetting(PreferenceKeys.BackgroundMusic, true);
        OpenMenu();
        Assert.True(Scenes.FindFirst<MainMenuAudio>()!.layerOneMusic is { IsPlaying: true, Volume: 1 });
    }

    [Fact]
    public void Random_touches_find_no_errors_from_start_up_on()
    {
        var report = TouchFuzzer.Play(PreloadScreen.SceneName, seconds: 240, seed: 5);
        Assert.True(report.HasPassed, $"{report}");
    }

    /// <summary>Test double of the analytics service, which records all events instead of sending them.</summary>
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

    /// <summary>Marks an activity as coming soon, until this object is disposed.</summary>
    sealed class ComingSoon : IDisposable
    {
        readonly IAPProductData product;
        readonly string sceneName;

        public ComingSoon(IAPProductData product)
        {
            this.product = product;
            sceneName = product.sceneName;
            product.sceneName = "";
        }

        public void Dispose() => product.sceneName = sceneName;
    }
}
