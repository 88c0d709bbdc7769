/*
 * Runs the parents' area as a user would: tests click its controls, let the session run for a
 * short time and read the scene or the stored settings. The constructor starts the app and opens
 * the scene for each test, and `Dispose` ends that world. Most tests begin with `Open`, which
 * selects a tab, and then find components with `FindSingle` or `Scenes`. The waits matter, because
 * pages, lists and moving numbers need time to settle. Tests of bug reports first register a
 * `FakeUploadService`, whose result they control.
 */
using Mobbi;
using Mobbi.Settings;
using Mobbi.UI;
using Quillmark.Core;
using Quillmark.Device;
using Quillmark.Logs;
using Quillmark.UI;
using Quillmark.Vantaro;
using R3;

namespace Toybox.Game.Tests;

/// <summary>Tests of the parents' area: pages, settings, languages, reports and help.</summary>
public sealed class ParentsTests : IDisposable
{
    /// <summary>
    /// Used as an index into the tabs of the menu, so the order of the values must match the order
    /// of the tabs.
    /// </summary>
    enum Page { Information, Settings, Reports, Help }

    readonly PlaySession play;

    public ParentsTests()
    {
        AppSetup.Initialise();
        play = PlaySession.Open(FrontEnd.ParentsScene).Wait(.5f);
    }

    /// <summary>
    /// xUnit calls this after each test, so scenes and time scale of one test don't reach the next.
    /// </summary>
    public void Dispose() => World.End();

    static MenuButtonPanel Menu => Scenes.FindFirst<MenuButtonPanel>()!;

    static string Title => Scenes.FindFirst<ParentCenter>()!.Object.Find("Title")!.Get<UiLabel>()!.Text;

    static SettingsService Settings => ServiceContainer.GetService<SettingsService>()!;

    /// <summary>
    /// Fails the test for no match as well as for several, so callers can rely on the result being
    /// the only one.
    /// </summary>
    static T FindSingle<T>() where T : Component => Assert.Single(Scenes.FindAll<T>());

    /// <summary>
    /// The wait lets the page change finish; components looked up sooner could belong to the page
    /// before.
    /// </summary>
    void Open(Page page)
    {
        Menu.tabs[(int)page].button.Click();
        play.Wait(.4f);
    }

    [Fact]
    public void Tab_shows_its_page_and_changes_the_header_colour()
    {
        Assert.Equal("Information", Title);
        Assert.True(Menu.tabs[(int)Page.Information].panel.IsActive);
        play.Tap("Overview");
        Assert.Equal("About this app", Title);
        // The overview belongs to no tab, so no button may show the sprite that marks its tab as
        // selected.
        Assert.All(Menu.tabs, tab => Assert.NotSame(tab.selectedSprite, tab.button.Object.Get<UiImage>()!.Texture));
        // The short wait puts the next click soon after the first change of page. Only the help
        // panel may be active in the end.
        play.Tap("Settings").Wait(.1f);
        Menu.tabs[(int)Page.Help].button.Click();
        play.Wait(.4f);
        Assert.Equal(["Help"], Menu.tabs.Where(tab => tab.panel.IsActive).Select(tab => tab.panel.Name));
        Assert.Equal(Menu.tabs[(int)Page.Help].HeaderColor, Menu.headerImages[0].Colour);
        Open(Page.Information);
        Assert.Equal("Information", Title);
    }

    [Fact]
    public void Music_setting_is_saved_when_it_is_changed()
    {
        Open(Page.Settings);

        FindSingle<SettingsSection>().Object.Find("Music")!.GetInChildren<UiToggle>()!.Click();

        // No time passes between the click and this line, so the change has to be stored
        // immediately.
        Assert.Equal(false, Settings.GetSetting(PreferenceKeys.BackgroundMusic));
        Assert.False(FindSingle<MusicToggle>().toggleOnImage.Object.IsActive);
        Assert.True(FindSingle<MusicToggle>().toggleOffImage.Object.IsActive);
    }

    [Fact]
    public void Bedtime_hours_can_be_chosen_only_while_bedtime_is_on()
    {
        Open(Page.Settings);
        var bedtime = FindSingle<BedtimeModeToggle>();
        var hours = FindSingle<BedtimeModeButton>();
        Assert.Equal("7 PM – 7 AM", hours.displayText.Text);

        bedtime.toggle.Click();
        // With bedtime off, this click must have no effect: the picker stays closed.
        hours.trigger.Click();
        Assert.Equal(false, Settings.GetSetting(PreferenceKeys.BedtimeMode));
        Assert.Equal("", hours.displayText.Text);
        Assert.False(hours.timePicker.IsActive);

        // The hours were never changed, so they must return as they were when bedtime is on again.
        bedtime.toggle.Click();
        hours.trigger.Click();
        Assert.Equal("7 PM – 7 AM", hours.displayText.Text);
        Assert.True(hours.timePicker.IsActive);
    }

    [Fact]
    public void Bedtime_is_chosen_in_full_hours()
    {
        var picker = OpenTimePicker();
        picker.fromHours.plusButton.Click();
        // This click is ignored, because the number is still moving.
        picker.fromHours.plusButton.Click();
        // Lets the number come to rest, so that the next click counts.
        play.Wait(.2f);
        picker.fromHours.plusButton.Click();
        picker.toHours.minusButton.Click();
        picker.doneButton.Click();
        // Bedtime starts at 7 PM, or 19. Two of the three clicks count, which gives 21; one click
        // takes the end from 7 to 6.
        Assert.Equal(TimeSpan.FromHours(21), Settings.GetSetting(PreferenceKeys.BedtimeModeStart));
        Assert.Equal(TimeSpan.FromHours(6), Settings.GetSetting(PreferenceKeys.BedtimeModeEnd));
        Assert.Equal("9 PM – 6 AM", FindSingle<BedtimeModeButton>().displayText.Text);
    }

    [Fact]
    public void Time_picker_that_was_closed_during_an_animation_works_when_it_is_opened_again()
    {
        var picker = OpenTimePicker();
        picker.toHours.minusButton.Click();
        // Closes the picker with no wait after the click, while the number is still moving. The
        // new end, 6 AM, is kept nevertheless.
        picker.doneButton.Click();

        OpenTimePicker();
        // Counts down from 6 AM past midnight: 5, 4, 3, 2, 1, 0, and the seventh click gives 23,
        // or 11 PM. The same picker object is used as before it was closed, so a leftover of the
        // interrupted animation would show here.
        ClickTimes(picker.toHours.minusButton, 7);
        Assert.Equal("11 PM", picker.toHours.displayText.Text);
        // The number must rest at its normal place, not at an offset left by the animation.
        Assert.Equal(Vector2.Zero, picker.toHours.displayText.Rect.AnchoredPosition);
    }

    [Fact]
    public void Time_picker_is_dismissed_by_a_touch_beside_it_or_the_back_key()
    {
        var hours = FindHoursButton();
        var picker = OpenTimePicker();
        // Changes the end to 6 AM, so that the next check can tell a dismissed picker from a
        // confirmed one.
        picker.toHours.minusButton.Click();
        play.Find("Hours view").Get<UiButton>()!.Click();
        // Dismissing must drop the change: only the done button saves the hours.
        Assert.Equal("7 PM – 7 AM", hours.displayText.Text);

        OpenTimePicker();
        play.PressKey(Key.Back);
        Assert.False(hours.timePicker.IsActive);
        // The back key closes only the picker; the settings page stays open.
        Assert.Equal("Settings", Title);
    }

    /// <summary>
    /// Opens the settings page even if it is already open, so tests can call this from any tab.
    /// </summary>
    BedtimeModeButton FindHoursButton()
    {
        Open(Page.Settings);
        return FindSingle<BedtimeModeButton>();
    }

    /// <summary>
    /// Clicks the button with the hours and waits for the picker to open. Requires bedtime to be
    /// on, since the button does nothing otherwise.
    /// </summary>
    BedtimeModeTimePicker OpenTimePicker()
    {
        FindHoursButton().trigger.Click();
        play.Wait(.2f);
        return FindSingle<BedtimeModeTimePicker>();
    }

    // Waits after each click until the number has stopped moving.
    void ClickTimes(UiButton button, int count)
    {
        for (int i = 0; i < count; i++)
        {
            button.Click();
            play.Wait(.2f);
        }
    }

    [Fact]
    public void Language_list_contains_all_complete_languages_and_mirrors_the_layout_if_necessary()
    {
        Open(Page.Settings);
        var exit = Scenes.FindFirst<ParentCenter>()!.exitButton.Rect;
        // Kept from before the first choice, as the reference for the mirrored and for the
        // restored position.
        float exitX = exit.Transform.Position.X;
        Choose("Arabic");
        Assert.Equal("الإعدادات", Title);
        Assert.Equal("العربية", FindSingle<SetCurrentLanguage>().Object.Get<UiLabel>()!.Text);
        Assert.True(VantaroLanguage.IsLanguageManuallySet());
        // The button must be as far from one edge in Arabic as it was from the other before. With
        // a width of 1000, 40 becomes 960.
        Assert.Equal(Screen.Size.X - exitX, exit.Transform.Position.X, .1f);
        Choose("German");
        Assert.Equal("Einstellungen", Title);
        Assert.Equal(exitX, exit.Transform.Position.X);
        // Starts the app again. The language must now come from what was stored, and German was
        // the last choice.
        World.Start();
        Assert.Equal("German", Languages.CurrentName);

        // Opens the list, checks that it is complete, chooses an entry and checks that the list
        // has closed. Since it runs twice, the list is also checked after the layout has been
        // mirrored.
        void Choose(string name)
        {
            // The label is a child of the button, so the click goes to its parent.
            FindSingle<SetCurrentLanguage>().Transform.Parent!.Object.Get<UiButton>()!.Click();
            play.Wait(.1f);
            var entries = Scenes.FindAll<LanguageSelectButton>();
            Assert.Equal(Languages.Complete.Select(language => language.Name), entries.Select(entry => entry.LanguageKey));
            entries.First(entry => entry.LanguageKey == name).Object.Get<UiToggle>()!.Click();
            play.Wait(.1f);
            Assert.Empty(Scenes.FindAll<LanguageSelectDropdown>());
        }
    }

    [Fact]
    public void Report_rounds_play_time_up_to_minutes_and_can_be_expanded()
    {
        // Stored in seconds and set before the report is opened. 61 seconds are a little more than
        // a minute, so rounding up gives 2.
        Preferences.Set("reporting.TrainSetGo/MYT_header", 61f);
        // The second pass repeats all checks after a visit to another page, which shows that the
        // report is collapsed when it returns and can be expanded again.
        for (int i = 0; i < 2; i++)
        {
            Open(Page.Reports);
            var header = Scenes.FindAll<ActivityReportHeader>().Single(header => header.titleText.Text == "Train Ride");
            Assert.Empty(Scenes.FindAll<ActivityReportSection>());
            header.buttons[0].Click();
            play.Wait(.2f);
            var rows = Scenes.FindAll<ActivityReportSection>();
            Assert.Equal("Build a train", rows[0].titleText.Text);
            Assert.Equal("2 min", rows[0].timeText.Text);
            Assert.Equal("Finding new ideas", rows[0].learningGoalText.Text);
            // No time has been stored for the second section, and zero must stay 0 instead of
            // being rounded up to 1.
            Assert.Equal("0 min", rows[1].timeText.Text);
            Assert.Equal(0, header.arrow.Transform.LocalEulerAngles.Z, .01f);
            Open(Page.Help);
        }
    }

    [Theory]
    [InlineData("English", 1)]
    [InlineData("Arabic", -1)]
    public void Report_arrows_point_in_reading_direction_and_down_when_expanded(string language, int readingDirection)
    {
        // Chosen before the report is opened, so that its arrows are built for this reading
        // direction.
        Languages.CurrentName = language;
        Open(Page.Reports);
        var header = Scenes.FindAll<ActivityReportHeader>()[0];
        var arrow = header.arrow.Object.Find("Sign")!.Transform;
        // Expected directions when collapsed, after the first click and after the second. The
        // check comes before the click, so the first value applies to the untouched page.
        foreach (var expected in new[] { new Vector3(readingDirection, 0, 0), new(0, -1, 0), new(readingDirection, 0, 0) })
        {
            // Compares directions, not angles, so -90 and 270 degrees count as equal. Both turn
            // the X axis to (0, -1, 0).
            Assert.Equal(0, Vector3.Distance(expected, Vector3.Transform(Vector3.UnitX, arrow.Rotation)), .01f);
            header.buttons[0].Click();
            play.Wait(.3f);
        }
    }

    /// <summary>
    /// Takes the place of the upload service, so no report leaves the test. An upload stays pending
    /// until the test calls `OnNext` or `OnCompleted` on `Result`. A `Subject` doesn't replay
    /// values, so the help page must have subscribed before then.
    /// </summary>
    sealed class FakeUploadService : IFileSystemService
    {
        /// <summary>Observable that returns the result of the next upload of a bug report.</summary>
        public Subject<bool> Result { get; set; } = new();
        public string Uuid => "7";
        public bool IsEnabled { get; set; } = true;
        public bool IsSandbox { get; set; }
        public string baseUri { get; set; } = "";
        public Observable<bool> UploadBugReport() => Result;
    }

    [Fact]
    public void Answer_expands_when_its_question_is_tapped()
    {
        Open(Page.Help);
        var question = Scenes.FindAll<FAQ>()[1];

        question.questionText.Object.Get<UiButton>()!.Click();
        Assert.True(question.answerText.Object.IsActive);
        // While the answer is open, the button of the question is disabled; the arrow is used to
        // close it.
        Assert.False(question.answerButton.IsInteractable);

        question.arrow.Object.Get<UiButton>()!.Click();
        Assert.False(question.answerText.Object.IsActive);
        // A full turn counts as none: an angle of 359.9999 is rounded to 360, and the modulo makes
        // it 0.
        Assert.Equal(0, MathF.Round(question.arrow.Transform.LocalEulerAngles.Z) % 360);
    }

    [Fact]
    public void Bug_report_can_be_sent_once()
    {
        // Registered before the help page opens, so that the page finds the service when it
        // decides whether to offer the report button.
        var uploadService = AddUploadService();
        Open(Page.Help);
        var help = FindSingle<HelpSection>();
        Assert.True(help.sendBugReportButton.IsActive);

        // Cancelling must leave the report unsent, so that the confirmation after it can still
        // start the upload.
        help.OnBugReportSent(DialogResult.Cancel);
        help.OnBugReportSent(DialogResult.Ok);
        // Reports success to whoever has subscribed, which here is the upload started by the
        // confirmation.
        uploadService.Result.OnNext(true);
        // Leaves the page and returns, to show that the button stays hidden after the page has
        // been opened again.
        Open(Page.Reports);
        Open(Page.Help);

        Assert.True(HelpSection.BugReportSent);
        Assert.False(help.sendBugReportButton.IsActive);
        Assert.Null(Scenes.FindFirst<ErrorDialogView>());
    }

    [Fact]
    public void Bug_report_that_completes_without_a_result_has_failed()
    {
        var uploadService = AddUploadService();
        Open(Page.Help);

        FindSingle<HelpSection>().OnBugReportSent(DialogResult.Ok);
        // Ends the upload without a value. A handler that reacted only to `true` or `false` would
        // stay silent, but the user has to see an error.
        uploadService.Result.OnCompleted();

        Assert.NotNull(Scenes.FindFirst<ErrorDialogView>());
    }

    /// <summary>
    /// Registers the fake service and sets the same identifier that its `Uuid` returns. Call it
    /// before opening the help page, and keep the result to complete the upload.
    /// </summary>
    static FakeUploadService AddUploadService()
    {
        var uploadService = new FakeUploadService();
        ServiceContainer.AddService<IFileSystemService>(uploadService);
        SupportIdentifierService.SetUUID("7");
        return uploadService;
    }

    /// <summary>
    /// The first argument says whether the question is shown; the rest become its platforms. The
    /// iOS text "x" is in neither expected result, so using it by mistake would fail. `None` listed
    /// first hides the question even with `GooglePlay` after it.
    /// </summary>
    [Theory]
    [InlineData(true, Platform.All, Platform.Amazon)]
    [InlineData(true, Platform.GooglePlay)]
    [InlineData(false, Platform.iOS)]
    [InlineData(false, Platform.None, Platform.GooglePlay)]
    public void Questions_depend_on_the_platform(bool isShown, params Platform[] platforms) =>
        Assert.Equal(isShown ? ("q", "a") : ("", ""),
            HelpSection.GetQuestionAndAnswerForPlatform(
                new() { Platforms = platforms, AndroidQuestion = "q", AndroidAnswer = "a", IOSQuestion = "x" }));

    [Fact]
    public void Activities_have_an_information_page()
    {
        foreach (var (name, sceneCount) in new[] { ("Farm", "5"), ("Puzzle_Bath", "1") })
        {
            Scenes.FindAll<ActivityInfoButton>().First(button => $"{button.productData.iapProductId}" == name).button.Click();
            play.Wait(.2f);
            var info = FindSingle<ItemInfoScreen>();
            Assert.Equal(sceneCount, info.sceneText.Text);
            Assert.Single(info.loadedContentContainer.Children);
            Assert.NotNull(info.activityIconImage.Texture);
            // Back must return to the information page, where the next pass of the loop looks for
            // its button.
            play.PressKey(Key.Back).Wait(.2f);
            Assert.Empty(Scenes.FindAll<ItemInfoScreen>());
            Assert.NotNull(Scenes.FindFirst<ParentCenter>());
        }
    }

    [Fact]
    public void Learning_goals_pause_the_game_on_the_first_visit()
    {
        var display = ShowGoals();
        Assert.NotNull(Scenes.FindFirst<LearningGoalViewV2>());
        Assert.Equal(0, Time.Scale);
        Assert.Equal(2, Scenes.FindFirst<LearningGoalViewV2>()!.iconLayout.Children.Count);
        play.PressKey(Key.Back);
        Assert.Equal(1, Time.Scale);
        // Removes the display of the first visit, so that only the new one could show goals below.
        display.Object.Destroy();

        ShowGoals();
        Assert.Null(Scenes.FindFirst<LearningGoalViewV2>());
        Assert.Equal(1, Time.Scale);
    }

    // Waits until the goals of an activity appear, which takes two seconds. They only appear on the first visit.
    ActivityLearningGoalDisplayV2 ShowGoals()
    {
        var display = new SceneObject(name: "Goals").Add<ActivityLearningGoalDisplayV2>(static goals =>
        {
            goals.activityId = "Farm";
            goals.learningIcons = [LearningGoalV2.FosterCuriosity, LearningGoalV2.MatchAndSort];
        });
        // Still within the delay, so nothing may be visible yet. The wait after the check makes it
        // 2.2 seconds in total; whether goals have appeared then is up to the caller to test.
        play.Wait(1.9f);
        Assert.Null(Scenes.FindFirst<LearningGoalViewV2>());
        play.Wait(.3f);
        return display;
    }

    [Fact]
    public void Link_to_another_scene_resumes_the_game_that_learning_goals_have_paused()
    {
        new SceneObject(name: "Goals").Add<ActivityLearningGoalDisplay>(goals => goals.activityId = "Cars");
        play.Wait(2.2f);
        // Confirms the pause first; without it, a scale of 1 at the end would prove nothing.
        Assert.Equal(0, Time.Scale);

        NavigationUtils.LoadScene(FrontEnd.MenuScene, showLoadingAnimation: true, isRemoteContent: false,
            FrontEnd.ParentsScene, product: null);
        // Waits for the menu to exist and for the loading scene to disappear, so the scale is read
        // after the change of scene is complete.
        play.WaitUntil(() => Scenes.FindFirst<MainMenu>() is not null && Scenes.Find(SceneLoader.SceneName) is null);

        Assert.Equal(1, Time.Scale);
    }

    [Theory]
    [InlineData("English")]
    [InlineData("Arabic")]
    public void Close_button_of_the_learning_goals_is_larger_than_all_icons_and_covers_no_text(string language)
    {
        // Precedes the creation of the dialog, which is then laid out for this language.
        Languages.CurrentName = language;
        new SceneObject(name: "Goals").Add<ActivityLearningGoalDisplayV2>(static goals =>
        {
            goals.activityId = "FamilyCamping";
            goals.learningIcons = [LearningGoalV2.PlayOutStories, LearningGoalV2.CoordinateHandEye, LearningGoalV2.BuildRelations,
                LearningGoalV2.ProblemSolving];
        });
        play.Wait(2.2f);
        var view = Scenes.FindFirst<LearningGoalViewV2>()!.Object;
        var closeButton = view.Find("Close")!.Get<UiRect>()!;
        // Leaves out the sign inside the close button itself, which has the same name as the
        // icons' signs.
        var icons = view.GetAllInChildren<UiImage>()
            .Where(image => image.Object.Name == "Sign" && image.Transform.Parent != closeButton.Transform);
        Assert.All(icons, icon => Assert.True(icon.Rect.Area.Size.Y < closeButton.Area.Size.Y));
        // The close button pulsates until it is tapped, and must not cover any text at its largest size.
        for (int sample = 0; sample < 30; sample++)
        {
            // Measured anew in each of the 30 samples, since the size changes between them. At .05
            // seconds apart, they cover 1.5 seconds.
            var (buttonMin, buttonMax) = WorldBounds(closeButton);
            foreach (var label in view.GetAllInChildren<UiLabel>())
            {
                var (min, max) = WorldBounds(label.Rect);
                // Both axes must overlap, and edges that only touch are allowed: with X ranges 0
                // to 10 and 10 to 20, 10 > 10 is false.
                bool isCovered = min.X < buttonMax.X && max.X > buttonMin.X && min.Y < buttonMax.Y && max.Y > buttonMin.Y;
                Assert.False(isCovered, label.Text);
            }
            play.Wait(.05f);
        }

        // Transforms two opposite corners, so the pulse's scale is included, and sorts them per
        // axis in case the transform has swapped them: (5, 0) and (2, 3) give (2, 0) and (5, 3).
        static (Vector2 Min, Vector2 Max) WorldBounds(UiRect rect)
        {
            Vector2 first = rect.Transform.PointToWorld(new(rect.Area.Min, 0)).AsVector2();
            Vector2 second = rect.Transform.PointToWorld(new(rect.Area.Max, 0)).AsVector2();
            return (Vector2.Min(first, second), Vector2.Max(first, second));
        }
    }

    [Fact]
    public void Every_learning_goal_has_an_icon_with_a_text()
    {
        // Collects the paths of all values of the three enums, so a goal added later is covered
        // without touching the test.
        string[] paths =
        [
            .. Enum.GetValues<LearningGoal>().Select(LearningGoalView.MapPath),
            .. Enum.GetValues<LearningGoalV2>().Select(LearningGoalViewV2.MapPath),
            .. Enum.GetValues<LearningGoalV3>().Select(LearningGoalViewV3.MapPath),
        ];
        // Looks up the translation by the prefab's name. A goal with no prefab fails here too, as
        // its name can't be read.
        foreach (string path in paths) Assert.NotEqual("", Languages.Translate(Assets.Get<IPrefab>(path)!.Name));
        Assert.Equal("UI/LearningIcons/LearningIcon - Art and Music", LearningGoalView.MapPath(LearningGoal.ArtAndMusic));
        Assert.Equal("UI/Dialogs/LearningGoals/LearningIcon - Foster Curioisity",
            LearningGoalViewV2.MapPath(LearningGoalV2.FosterCuriosity));
        Assert.Equal("UI/Dialogs/LearningLabels/LearningLabel - Play Together", LearningGoalViewV3.MapPath(LearningGoalV3.PlayTogether));
        // The cast gives a value outside the enum, for which the path must be empty.
        Assert.Equal("", LearningGoalViewV3.MapPath((LearningGoalV3)99));
    }
}
