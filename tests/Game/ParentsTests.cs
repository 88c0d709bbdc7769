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

/// <summary>Uses the parents' area as a parent does.</summary>
public sealed class ParentsTests : IDisposable
{
    readonly PlaySession play;

    public ParentsTests()
    {
        AppSetup.Initialise();
        play = PlaySession.Open(FrontEnd.Parents).Run(.5f);
    }

    public void Dispose() => World.End();

    static MenuButtonPanel Menu => Scenes.FindFirst<MenuButtonPanel>()!;

    static string Title => Scenes.FindFirst<ParentCenter>()!.Object.Find("Title")!.Get<UiLabel>()!.Text;

    static SettingsService Settings => ServiceContainer.GetService<SettingsService>()!;

    static T Only<T>() where T : Component => Assert.Single(Scenes.FindAll<T>());

    void Open(int tab)
    {
        Menu.tabs[tab].button.Click();
        play.Run(.4f);
    }

    [Fact]
    public void One_page_is_open_at_a_time_and_colours_the_screen()
    {
        Assert.Equal(("Information", true), (Title, Menu.tabs[0].panel.IsActive));
        play.Tap("Overview");
        Assert.Equal("About this app", Title);
        Assert.All(Menu.tabs, tab => Assert.NotSame(tab.selectedSprite, tab.button.Object.Get<UiImage>()!.Texture));
        play.Tap("Settings").Run(.1f);
        Menu.tabs[3].button.Click();
        play.Run(.4f);
        Assert.Equal(["Help"], Menu.tabs.Where(tab => tab.panel.IsActive).Select(tab => tab.panel.Name));
        Assert.Equal(Menu.tabs[3].HeaderColor, Menu.headerImages[0].Colour);
        Open(0);
        Assert.Equal("Information", Title);
    }

    [Fact]
    public void Settings_are_kept_as_soon_as_they_are_switched()
    {
        Open(1);
        Only<SettingsSection>().Object.Find("Music")!.GetBelow<UiToggle>()!.Click();
        Assert.Equal(false, Settings.GetSetting(PreferenceKeys.BackgroundMusic));
        Assert.Equal((false, true),
            (Only<MusicToggle>().toggleOnImage.Object.IsActive, Only<MusicToggle>().toggleOffImage.Object.IsActive));

        var bedtime = Only<BedtimeModeToggle>();
        var hours = Only<BedtimeModeButton>();
        Assert.Equal("7 PM – 7 AM", hours.displayText.Text);
        bedtime.toggle.Click();
        hours.trigger.Click();
        Assert.Equal((false, "", false),
            (Settings.GetSetting(PreferenceKeys.BedtimeMode), hours.displayText.Text, hours.timePicker.IsActive));
        bedtime.toggle.Click();
        hours.trigger.Click();
        Assert.Equal(("7 PM – 7 AM", true), (hours.displayText.Text, hours.timePicker.IsActive));
    }

    [Fact]
    public void Bedtime_is_chosen_by_the_hour()
    {
        Open(1);
        var hours = Only<BedtimeModeButton>();
        hours.trigger.Click();
        play.Run(.2f);
        var picker = Only<BedtimeModeTimePicker>();
        picker.fromHours.plusButton.Click();
        // Too early: the first one still slides in.
        picker.fromHours.plusButton.Click();
        play.Run(.2f);
        picker.fromHours.plusButton.Click();
        picker.toHours.minusButton.Click();
        picker.doneButton.Click();
        Assert.Equal((TimeSpan.FromHours(21), TimeSpan.FromHours(6)),
            (Settings.GetSetting(PreferenceKeys.BedtimeModeStart), Settings.GetSetting(PreferenceKeys.BedtimeModeEnd)));
        Assert.Equal("9 PM – 6 AM", hours.displayText.Text);

        // It was closed while a number slid.
        hours.trigger.Click();
        play.Run(.2f);
        for (int i = 0; i < 7; i++)
        {
            picker.toHours.minusButton.Click();
            play.Run(.2f);
        }
        Assert.Equal(("11 PM", Vector2.Zero), (picker.toHours.displayText.Text, picker.toHours.displayText.Rect.AnchoredPosition));
        picker.toHours.minusButton.Click();
        play.Find("Hours view").Get<UiButton>()!.Click();
        Assert.Equal("9 PM – 6 AM", hours.displayText.Text);
        hours.trigger.Click();
        play.PressKey(Key.Back);
        Assert.Equal((false, "Settings"), (hours.timePicker.IsActive, Title));
    }

    [Fact]
    public void A_language_is_offered_once_it_is_complete_and_turns_the_screen_if_it_must()
    {
        Open(1);
        var exit = Scenes.FindFirst<ParentCenter>()!.exitButton.Rect;
        float right = exit.Transform.Position.X;
        Choose("Arabic");
        Assert.Equal(("الإعدادات", "العربية", true),
            (Title, Only<SetCurrentLanguage>().Object.Get<UiLabel>()!.Text, VantaroLanguage.IsLanguageManuallySet()));
        Assert.Equal(Screen.Size.X - right, exit.Transform.Position.X, .1f);
        Choose("German");
        Assert.Equal(("Einstellungen", right), (Title, exit.Transform.Position.X));
        World.Start();
        Assert.Equal("German", Languages.Current);

        void Choose(string name)
        {
            Only<SetCurrentLanguage>().Transform.Parent!.Object.Get<UiButton>()!.Click();
            play.Run(.1f);
            var entries = Scenes.FindAll<LanguageSelectButton>();
            Assert.Equal(Languages.Complete.Select(language => language.Name), entries.Select(entry => entry.LanguageKey));
            entries.First(entry => entry.LanguageKey == name).Object.Get<UiToggle>()!.Click();
            play.Run(.1f);
            Assert.Empty(Scenes.FindAll<LanguageSelectDropdown>());
        }
    }

    [Fact]
    public void The_report_tells_minutes_begun_and_unfolds()
    {
        Preferences.Set("reporting.TrainSetGo/MYT_header", 61f);
        for (int i = 0; i < 2; i++)
        {
            Open(2);
            var header = Scenes.FindAll<ActivityReportHeader>().Single(header => header.titleText.Text == "Train Ride");
            Assert.Empty(Scenes.FindAll<ActivityReportSection>());
            header.buttons[0].Click();
            play.Run(.2f);
            var rows = Scenes.FindAll<ActivityReportSection>();
            Assert.Equal(("Build a train", "2 min", "Finding new ideas", "0 min"),
                (rows[0].titleText.Text, rows[0].timeText.Text, rows[0].learningGoalText.Text, rows[1].timeText.Text));
            Assert.Equal(0, header.arrow.Transform.LocalAngles.Z, .01f);
            Open(3);
        }
    }

    [Theory]
    [InlineData("English", 1)]
    [InlineData("Arabic", -1)]
    public void Arrows_of_the_report_point_to_where_the_reader_goes_and_down_once_open(string language, int forward)
    {
        Languages.Current = language;
        Open(2);
        var header = Scenes.FindAll<ActivityReportHeader>()[0];
        var sign = header.arrow.Object.Find("Sign")!.Transform;
        foreach (var expected in new[] { new Vector3(forward, 0, 0), new(0, -1, 0), new(forward, 0, 0) })
        {
            Assert.Equal(0, Vector3.Distance(expected, Vector3.Transform(Vector3.UnitX, sign.Rotation)), .01f);
            header.buttons[0].Click();
            play.Run(.3f);
        }
    }

    sealed class Post : IFileSystemService
    {
        public Subject<bool> Answer { get; set; } = new();
        public string Uuid => "7";
        public bool IsEnabled { get; set; } = true;
        public bool IsSandbox { get; set; }
        public string baseUri { get; set; } = "";
        public Observable<bool> UploadBugReport() => Answer;
    }

    [Fact]
    public void Questions_unfold_and_one_report_can_be_sent()
    {
        var post = new Post();
        ServiceContainer.AddService<IFileSystemService>(post);
        SupportIdentifierService.SetUUID("7");
        Open(3);
        var question = Scenes.FindAll<FAQ>()[1];
        question.questionText.Object.Get<UiButton>()!.Click();
        Assert.Equal((true, false), (question.answerText.Object.IsActive, question.answerButton.IsInteractable));
        question.arrow.Object.Get<UiButton>()!.Click();
        Assert.Equal((false, 0), (question.answerText.Object.IsActive, MathF.Round(question.arrow.Transform.LocalAngles.Z) % 360));

        var help = Only<HelpSection>();
        Assert.True(help.sendBugReportButton.IsActive);
        help.OnBugReportSent(DialogResult.Cancel);
        help.OnBugReportSent(DialogResult.Ok);
        post.Answer.OnNext(true);
        Open(2);
        Open(3);
        Assert.Equal((true, false, false),
            (HelpSection.BugReportSent, help.sendBugReportButton.IsActive, Scenes.FindFirst<ErrorDialogView>() is not null));

        // An answer that ends without a word is none.
        post.Answer = new();
        help.OnBugReportSent(DialogResult.Ok);
        post.Answer.OnCompleted();
        Assert.NotNull(Scenes.FindFirst<ErrorDialogView>());
    }

    [Theory]
    [InlineData(true, Platform.All, Platform.Amazon)]
    [InlineData(true, Platform.GooglePlay)]
    [InlineData(false, Platform.iOS)]
    [InlineData(false, Platform.None, Platform.GooglePlay)]
    public void Questions_are_for_those_whom_they_concern(bool isShown, params Platform[] platforms) =>
        Assert.Equal(isShown ? ("q", "a") : ("", ""),
            HelpSection.GetQuestionAndAnswerForPlatform(
                new() { Platforms = platforms, AndroidQuestion = "q", AndroidAnswer = "a", IOSQuestion = "x" }));

    [Fact]
    public void Each_activity_tells_what_it_is_about()
    {
        foreach (var (name, places) in new[] { ("Farm", "5"), ("Puzzle_Bath", "1") })
        {
            Scenes.FindAll<ActivityInfoButton>().First(button => $"{button.productData.iapProductId}" == name).button.Click();
            play.Run(.2f);
            var info = Only<ItemInfoScreen>();
            Assert.Equal((places, 1), (info.sceneText.Text, info.loadedContentContainer.Children.Count));
            Assert.NotNull(info.activityIconImage.Texture);
            play.PressKey(Key.Back).Run(.2f);
            Assert.Empty(Scenes.FindAll<ItemInfoScreen>());
            Assert.NotNull(Scenes.FindFirst<ParentCenter>());
        }
    }

    [Fact]
    public void Play_waits_while_parents_read_what_it_is_good_for()
    {
        for (int visit = 0; visit < 2; visit++)
        {
            var display = new SceneObject("Goals").Add<ActivityLearningGoalDisplayV2>(goals =>
                (goals.activityId, goals.learningIcons) = ("Farm", [LearningGoalV2.FosterCuriosity, LearningGoalV2.MatchAndSort]));
            play.Run(1.9f);
            Assert.Null(Scenes.FindFirst<LearningGoalViewV2>());
            play.Run(.3f);
            Assert.Equal((visit == 0, visit == 0 ? 0 : 1), (Scenes.FindFirst<LearningGoalViewV2>() is not null, Time.Scale));
            if (visit > 0) break;
            Assert.Equal(2, Scenes.FindFirst<LearningGoalViewV2>()!.iconLayout.Children.Count);
            play.PressKey(Key.Back);
            Assert.Equal(1, Time.Scale);
            display.Object.Destroy();
        }

        // A link from outside leads away from what is explained.
        new SceneObject("Goals").Add<ActivityLearningGoalDisplay>(goals => goals.activityId = "Cars");
        play.Run(2.2f);
        Assert.Equal(0, Time.Scale);
        NavigationUtils.LoadScene(FrontEnd.Menu, showLoadingAnimation: true, isRemoteContent: false, FrontEnd.Parents, null);
        play.RunUntil(() => Scenes.FindFirst<MainMenu>() is not null && Scenes.Find(SceneLoader.SceneName) is null);
        Assert.Equal(1, Time.Scale);
    }

    [Theory]
    [InlineData("English")]
    [InlineData("Arabic")]
    public void The_way_on_to_the_game_is_larger_than_any_sign_and_covers_no_word(string language)
    {
        Languages.Current = language;
        new SceneObject("Goals").Add<ActivityLearningGoalDisplayV2>(goals => (goals.activityId, goals.learningIcons) = ("FamilyCamping",
            [LearningGoalV2.PlayOutStories, LearningGoalV2.CoordinateHandEye, LearningGoalV2.BuildRelations,
                LearningGoalV2.ProblemSolving]));
        play.Run(2.2f);
        var view = Scenes.FindFirst<LearningGoalViewV2>()!.Object;
        var way = view.Find("Close")!.Get<UiRect>()!;
        Assert.All(view.GetAllBelow<UiImage>().Where(image => image.Object.Name == "Sign" && image.Transform.Parent != way.Transform),
            sign => Assert.True(sign.Rect.Area.Size.Y < way.Area.Size.Y));
        // It swells as long as nobody taps it.
        for (int look = 0; look < 30; look++, play.Run(.05f))
            foreach (var label in view.GetAllBelow<UiLabel>())
            {
                var (low, high) = Seen(label.Rect);
                var (wayLow, wayHigh) = Seen(way);
                Assert.False(low.X < wayHigh.X && high.X > wayLow.X && low.Y < wayHigh.Y && high.Y > wayLow.Y, label.Text);
            }

        static (Vector2 Low, Vector2 High) Seen(UiRect rect)
        {
            Vector2 one = rect.Transform.PointToWorld(new(rect.Area.Min, 0)).AsVector2();
            Vector2 other = rect.Transform.PointToWorld(new(rect.Area.Max, 0)).AsVector2();
            return (Vector2.Min(one, other), Vector2.Max(one, other));
        }
    }

    [Fact]
    public void Every_goal_has_a_sign_with_words()
    {
        foreach (string path in Enum.GetValues<LearningGoal>().Select(LearningGoalView.MapPath).Concat(Enum.GetValues<LearningGoalV2>()
            .Select(LearningGoalViewV2.MapPath)).Concat(Enum.GetValues<LearningGoalV3>().Select(LearningGoalViewV3.MapPath)))
            Assert.NotEqual("", Languages.Translate(Assets.Get<IPrefab>(path)!.Name));
        Assert.Equal(["UI/LearningIcons/LearningIcon - Art and Music", "UI/Dialogs/LearningGoals/LearningIcon - Foster Curioisity",
            "UI/Dialogs/LearningLabels/LearningLabel - Play Together", ""], [LearningGoalView.MapPath(LearningGoal.ArtAndMusic),
            LearningGoalViewV2.MapPath(LearningGoalV2.FosterCuriosity), LearningGoalViewV3.MapPath(LearningGoalV3.PlayTogether),
            LearningGoalViewV3.MapPath((LearningGoalV3)99)]);
    }
}
