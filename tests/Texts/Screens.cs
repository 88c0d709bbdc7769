using Mobbi;
using Mobbi.UI;
using Quillmark.Core;
using Quillmark.UI;

namespace Toybox.Texts.Tests;

/// <summary>Opens all screens for parents in the current language: the parents' area, dialogs, the menu and the title screen.</summary>
/// <param name="report">Called for each screen.</param>
sealed class Screens(Screens.Report report)
{
    /// <summary>Called when a screen is visible.</summary>
    /// <param name="isTypical">Whether to take a screenshot. False for screens that only differ in their texts.</param>
    public delegate void Report(string name, bool isTypical);

    // Tabs of the parents' area, in their order.
    enum Tab { Activities, Settings, PlayTime, Help, Credits }

    const int Width = 1280;
    const int Height = 720;

    PlaySession play = null!;

    static IDialogService Dialogs => ServiceContainer.GetService<IDialogService>()!;

    public void Visit()
    {
        VisitParents();
        VisitActivities();
        VisitDialogs();
        play = PlaySession.Open(LandingPage.SceneName).Wait(2);
        report("Title page", isTypical: true);
        play = PlaySession.Open(Game.StartUpScenes.UpdateNotice).Wait(2);
        report("Update", isTypical: true);
        VisitMenu();
        World.End();
    }

    void VisitParents()
    {
        play = PlaySession.Open(Game.FrontEnd.ParentsScene).Wait(.5f);
        ReportWholePage("Information");
        play.Tap("Overview").Wait(.4f);
        ReportWholePage("About this app");
        OpenTab(Tab.Settings);
        ReportWholePage("Settings");
        ShowScreen("Bedtime", static () => Scenes.FindFirst<BedtimeModeButton>()!.trigger.Click());
        play.PressKey(Key.Back);
        ShowScreen("Languages", static () => Scenes.FindFirst<SetCurrentLanguage>()!.Transform.Parent!.Object.Get<UiButton>()!.Click());
        play.PressKey(Key.Back);
        OpenTab(Tab.PlayTime);
        foreach (var header in Scenes.FindAll<ActivityReportHeader>()) header.ToggleSectionView();
        ReportWholePage("Play time", maxHeight: 1500);
        OpenTab(Tab.Help);
        foreach (var question in Scenes.FindAll<FAQ>().Where(question => !question.answerText.Object.IsActive))
            question.arrow.Object.Get<UiButton>()!.Click();
        Scenes.FindFirst<HelpSection>()!.sendBugReportButton.IsActive = true;
        ReportWholePage("Help");
        OpenTab(Tab.Credits);
        play.Wait(1);
        ReportWholePage("Credits");
    }

    void OpenTab(Tab tab)
    {
        Scenes.FindFirst<MenuButtonPanel>()!.tabs[(int)tab].button.Click();
        play.Wait(.4f);
    }

    // Reports a screen. Enlarges the window first, so that the whole scrollable page is visible.
    void ReportWholePage(string name, bool isTypical = true, float maxHeight = 3400)
    {
        play.Wait(.1f);
        float hiddenHeight = Scenes.FindAll<UiScrollView>().Max(static view => view.Content!.Height - view.Object.Get<UiRect>()!.Height);
        if (hiddenHeight > 0)
        {
            Screen.Resize(Width, (int)MathF.Min(Height + hiddenHeight + 20, maxHeight));
            play.Wait(.1f);
        }
        report(name, isTypical);
        Screen.Resize(Width, Height);
    }

    void VisitActivities()
    {
        OpenTab(Tab.Activities);
        var buttons = Scenes.FindAll<ActivityInfoButton>();
        foreach (var button in buttons)
        {
            button.ShowInfoScreen(button.productData);
            var activity = button.productData.iapProductId;
            ReportWholePage($"Activity {activity}", isTypical: activity is MobbiIAPProductID.Farm or MobbiIAPProductID.Puzzle_Wild);
            button.infoScreen.Back();
        }
    }

    void VisitDialogs()
    {
        Ask("UI/ui_exit_prompt", DialogButtonOptions.YesNo);
        Ask("UI/app-rating_message", DialogButtonOptions.NoYes);
        Ask("UI/app-rating_message_yes", DialogButtonOptions.NoYes);
        Ask("Messages/ms_error_wifi_warning", DialogButtonOptions.NoYes);
        Ask("UI/ms_error_generic_download", DialogButtonOptions.Ok);
        Ask("UI/bug_report_description", DialogButtonOptions.OkCancel);
        ShowScreen("Notices", () => DialogService.Instance.ShowPushNotificationsExplanationDialog(null));
        ShowScreen("Bug report", () => DialogService.Instance.ShowBugReportView(null));
        ShowScreen("Opinion", () => DialogService.Instance.ShowLinkedTextDialogView(Languages.Translate("UI/app-rating_message_no"),
            onClosed: null, "a@b.c", "", isEmail: true));
        ShowScreen("Link",
            () => Dialogs.ShowInfo($"{Languages.Translate("UI/link_not_opened")}\nhttps://toybox.example/privacy", onClosed: null));
        ShowScreen("Thanks", () => Dialogs.ShowInfo(Languages.Translate("UI/bug_report_success"), onClosed: null));
        ShowScreen("Not sent", () => Dialogs.ShowError(Languages.Translate("UI/bug_report_fail"), "404", onClosed: null));
        ShowScreen("Not for children", () => Dialogs.ShowError(Languages.Translate("ParentGate/pg_fail"), "", onClosed: null));
        ShowScreen("Advertisement", () => Dialogs.ShowAdvertisementOverlay(null));
        foreach (var goals in Enum.GetValues<LearningGoalV2>().Chunk(4))
            ShowScreen($"Goals from {goals[0]}", () => ShowGoals(goals), isTypical: goals[0] == 0);
        ShowScreen("Gate", () => NavigationUtils.ShowAgeGateThen(static () => { }));

        void Ask(string term, DialogButtonOptions buttons) =>
            ShowScreen(term, () => Dialogs.ShowUserDialog(Languages.Translate(term), buttons, onClosed: null));
    }

    void ShowScreen(string name, Action open, bool isTypical = true)
    {
        open();
        play.Wait(.6f);
        report(name, isTypical);
        NavigationUtils.CloseAgeGate();
        DialogService.Instance.DestroyAllDialogs();
        play.Wait(.1f);
    }

    static void ShowGoals(LearningGoalV2[] goals) =>
        Assets.Get<IPrefab>("UI/Dialogs/LearningGoalsDialogViewV2")!.Instantiate(DialogService.Instance.Transform)
            .Get<LearningGoalViewV2>()!.SetIcons(goals, RgbaColour.White);

    void VisitMenu()
    {
        play = PlaySession.Open(Game.FrontEnd.MenuScene).Wait(2);
        report("Menu", isTypical: true);
        var plate = Scenes.FindFirst<Game.NamePlate>()!.Title;
        foreach (var entry in Game.Catalogue.All)
        {
            plate.Text = $"{entry.Title}\n{Languages.Translate("UI/ui_coming_soon")}";
            report($"Menu {entry.iapProductId}", isTypical: false);
        }
    }
}
