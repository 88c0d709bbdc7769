using Mobbi;
using Mobbi.UI;
using Quillmark.Core;
using Quillmark.Device;
using Quillmark.UI;

namespace Toybox.Framework.Tests;

public sealed class DialogTests
{
    readonly NavigationService navigation;
    readonly DialogService dialogs;
    readonly List<string> events = [];

    public DialogTests()
    {
        World.Start();
        navigation = NavigationService.Instance;
        ServiceContainer.AddService<INavigationService>(navigation);
        dialogs = DialogService.Instance;
    }

    int Shown => dialogs.Transform.Children.Count;

    static void Back()
    {
        Keyboard.Press(Key.Back);
        Keyboard.Release(Key.Back);
        World.Simulate(.1f);
    }

    // On the newest dialog.
    void Press(string button)
    {
        dialogs.Transform.Children[^1].Object.Find(button)!.Get<UiButton>()!.Click();
        World.Step();
    }

    static string Captions(Transform view) => string.Join(' ', new[] { "Positive", "Negative" }.Select(name => view.Object.Find(name)!)
        .Where(button => button.IsActive).OrderBy(button => button.Transform.Position.X)
        .Select(button => button.Find("Text")!.Get<UiLabel>()!.Text));

    [Theory]
    [InlineData(DialogButtonOptions.YesNo, "yes no", "Positive", DialogResult.Yes)]
    [InlineData(DialogButtonOptions.NoYes, "no yes", "Negative", DialogResult.No)]
    [InlineData(DialogButtonOptions.OkCancel, "ok cancel", "Positive", DialogResult.Ok)]
    [InlineData(DialogButtonOptions.OkCancel, "ok cancel", "Negative", DialogResult.Cancel)]
    [InlineData(DialogButtonOptions.Ok, "ok", "Positive", DialogResult.Ok)]
    [InlineData(DialogButtonOptions.Ok, "ok", null, DialogResult.Cancel)]
    [InlineData(null, "later yes", "Positive", DialogResult.Yes)]
    [InlineData(null, "later yes", "Negative", DialogResult.No)]
    public void A_question_tells_how_it_was_answered(DialogButtonOptions? buttons, string captions, string? pressed, DialogResult result)
    {
        Assets.Register("Texts/English", () => """{"UI/ui_yes":"yes","UI/ui_no":"no","UI/ui_ok":"ok","UI/ui_cancel":"cancel","UI/ui_maybelater":"later"}""");
        DialogResult? answer = null;
        if (buttons is { } usual) dialogs.ShowUserDialog("Go on?", usual, given => answer = given);
        else dialogs.ShowPushNotificationsExplanationDialog(given => answer = given);
        World.Step();
        Assert.Equal(captions, Captions(dialogs.Transform.Children[0]));
        if (pressed is null) Back();
        else Press(pressed);
        Assert.Equal(result, answer);
        Assert.Equal(0, Shown);
    }

    [Fact]
    public void The_same_complaint_is_made_once_a_second()
    {
        Assert.True(dialogs.ShowError("lost", "7", () => events.Add(Shown == 0 ? "gone" : "still there")));
        World.Simulate(.5f);
        Assert.False(dialogs.ShowError("lost", "7", null));
        Assert.True(dialogs.ShowError("broken", "8", null));
        Assert.Equal(2, Shown);
        Time.Scale = 0;
        Assert.False(dialogs.ShowError("broken", "8", null));
        World.Simulate(5);
        Assert.False(dialogs.ShowError("broken", "8", null));
        Time.Scale = 1;
        Back();
        Back();
        Assert.Equal(["still there"], events);
        World.Simulate(1);
        Assert.True(dialogs.ShowError("broken", "8", null));
    }

    [Fact]
    public void An_overlay_keeps_the_back_key_away_from_what_lies_below()
    {
        dialogs.ShowInfo("Hello", () => events.Add("closed"));
        dialogs.ShowLoadingOverlay("Wait");
        dialogs.ShowLoadingOverlay("Wait");
        Assert.Equal(2, Shown);
        Back();
        Assert.Empty(events);
        dialogs.HideLoadingOverlay();
        dialogs.HideLoadingOverlay();
        World.Step();
        Assert.Equal(1, Shown);
        Back();
        Assert.Equal(["closed"], events);
    }

    [Fact]
    public void What_a_new_scene_has_forgotten_closes_alone()
    {
        dialogs.ShowInfo("Hello", () => events.Add("info"));
        dialogs.ShowLoadingOverlay("");
        navigation.PushNavigationCommand(new SceneNavigationCommand(() => events.Add("left the scene")));
        dialogs.HideLoadingOverlay();
        World.Step();
        Assert.Equal(1, Shown);
        Press("Close");
        Assert.Equal("info", string.Join(' ', events));
        Assert.Equal(0, Shown);
        navigation.PopNavigationCommand();
        Assert.Equal(["info", "left the scene"], events);
    }

    [Fact]
    public void Two_fingers_on_two_buttons_answer_once()
    {
        navigation.PushNavigationCommand(new SceneNavigationCommand(() => events.Add("left the scene")));
        dialogs.ShowUserDialog("Go on?", DialogButtonOptions.YesNo, result => events.Add($"{result}"));
        var view = dialogs.GetInChildren<UserDialogView>()!;
        view.NegativeButtonPressed();
        view.PositiveButtonPressed();
        Assert.Equal(["No"], events);
    }

    [Theory]
    [InlineData("Positive", "Negative", "", 0)]
    [InlineData("Negative", "Close", "mailto:support@toybox.example?subject=Mobbi%20Feedback%20from%20Android%20In-App%20Review", 0)]
    public void Who_does_not_like_the_app_can_write_why(string first, string second, string opened, int left)
    {
        ExternalLinks.Opened += events.Add;
        dialogs.ShowGoToStoreReviewDialog(null);
        World.Step();
        Press(first);
        Press(second);
        Assert.Equal(opened, string.Concat(events));
        Assert.Equal(left, Shown);
    }

    [Fact]
    public void A_report_is_sent_or_not_and_a_letter_leaves_the_question_open()
    {
        ExternalLinks.Opened += events.Add;
        dialogs.ShowBugReportView(result => events.Add($"{result}"));
        World.Step();
        Press("Write");
        Assert.Equal(1, Shown);
        Press("Send");
        dialogs.ShowBugReportView(result => events.Add($"{result}"));
        Back();
        Assert.Equal(["mailto:support@toybox.example?subject=Request%20for%20Support%20from%20Quendal%20Game", "Ok", "Cancel"], events);
    }

    [Fact]
    public void An_advertisement_is_announced_for_a_second()
    {
        dialogs.ShowAdvertisementOverlay(() => throw new InvalidOperationException("No film"));
        World.Simulate(.9f);
        Assert.Equal(1, Shown);
        World.Simulate(1);
        Assert.Equal(0, Shown);
        dialogs.ShowInfo("one", null);
        dialogs.ShowInfo("two", null);
        dialogs.DestroyAllDialogs();
        Assert.Equal(0, Shown);
    }
}
