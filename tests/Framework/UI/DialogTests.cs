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

    int DialogCount => dialogs.Transform.Children.Count;

    static void PressBack()
    {
        Keyboard.Press(Key.Back);
        Keyboard.Release(Key.Back);
        World.Simulate(.1f);
    }

    /// <summary>Clicks a button of the dialog that was opened last.</summary>
    /// <param name="button">Name of the button.</param>
    void PressButton(string button)
    {
        dialogs.Transform.Children[^1].Object.Find(button)!.Get<UiButton>()!.Click();
        World.Step();
    }

    static string GetCaptions(Transform view) => string.Join(' ', new[] { "Positive", "Negative" }.Select(name => view.Object.Find(name)!)
        .Where(button => button.IsActive).OrderBy(button => button.Transform.Position.X)
        .Select(button => button.Find("Text")!.Get<UiLabel>()!.Text));

    static void RegisterCaptions() => Assets.Register("Texts/English",
        () => """{"UI/ui_yes":"yes","UI/ui_no":"no","UI/ui_ok":"ok","UI/ui_cancel":"cancel","UI/ui_maybelater":"later"}""");

    [Theory]
    [InlineData(DialogButtonOptions.YesNo, "yes no", "Positive", DialogResult.Yes)]
    [InlineData(DialogButtonOptions.NoYes, "no yes", "Negative", DialogResult.No)]
    [InlineData(DialogButtonOptions.OkCancel, "ok cancel", "Positive", DialogResult.Ok)]
    [InlineData(DialogButtonOptions.OkCancel, "ok cancel", "Negative", DialogResult.Cancel)]
    [InlineData(DialogButtonOptions.Ok, "ok", "Positive", DialogResult.Ok)]
    [InlineData(DialogButtonOptions.Ok, "ok", "Back", DialogResult.Cancel)]
    public void Dialog_returns_the_answer_of_the_pressed_button(DialogButtonOptions buttons, string captions, string pressed,
        DialogResult expected)
    {
        RegisterCaptions();
        DialogResult? answer = null;
        dialogs.ShowUserDialog("Go on?", buttons, result => answer = result);
        World.Step();
        Assert.Equal(captions, GetCaptions(dialogs.Transform.Children[0]));

        if (pressed == "Back") PressBack();
        else PressButton(pressed);
        Assert.Equal(expected, answer);
        Assert.Equal(0, DialogCount);
    }

    [Theory]
    [InlineData("Positive", DialogResult.Yes)]
    [InlineData("Negative", DialogResult.No)]
    public void Notifications_can_be_allowed_or_decided_upon_later(string pressed, DialogResult expected)
    {
        RegisterCaptions();
        DialogResult? answer = null;
        dialogs.ShowPushNotificationsExplanationDialog(result => answer = result);
        World.Step();
        Assert.Equal("later yes", GetCaptions(dialogs.Transform.Children[0]));

        PressButton(pressed);
        Assert.Equal(expected, answer);
        Assert.Equal(0, DialogCount);
    }

    [Fact]
    public void Same_error_is_shown_only_once_per_second()
    {
        Assert.True(dialogs.ShowError("lost", "7", () => events.Add(DialogCount == 0 ? "gone" : "still there")));

        World.Simulate(.5f);
        Assert.False(dialogs.ShowError("lost", "7", onClosed: null));
        Assert.True(dialogs.ShowError("broken", "8", onClosed: null));
        Assert.Equal(2, DialogCount);

        Time.Scale = 0;
        Assert.False(dialogs.ShowError("broken", "8", onClosed: null));

        World.Simulate(5);
        Assert.False(dialogs.ShowError("broken", "8", onClosed: null));

        Time.Scale = 1;
        PressBack();
        PressBack();
        Assert.Equal(["still there"], events);

        World.Simulate(1);
        Assert.True(dialogs.ShowError("broken", "8", onClosed: null));
    }

    [Fact]
    public void Loading_overlay_keeps_the_back_key_from_the_dialogs_below()
    {
        dialogs.ShowInfo("Hello", () => events.Add("closed"));
        dialogs.ShowLoadingOverlay("Wait");
        dialogs.ShowLoadingOverlay("Wait");
        Assert.Equal(2, DialogCount);

        PressBack();
        Assert.Empty(events);

        dialogs.HideLoadingOverlay();
        dialogs.HideLoadingOverlay();
        World.Step();
        Assert.Equal(1, DialogCount);

        PressBack();
        Assert.Equal(["closed"], events);
    }

    [Fact]
    public void Dialog_from_a_previous_scene_closes_without_leaving_the_current_scene()
    {
        dialogs.ShowInfo("Hello", () => events.Add("info"));
        dialogs.ShowLoadingOverlay("");
        navigation.PushNavigationCommand(new SceneNavigationCommand(() => events.Add("left the scene")));
        dialogs.HideLoadingOverlay();
        World.Step();
        Assert.Equal(1, DialogCount);

        PressButton("Close");
        Assert.Equal("info", string.Join(' ', events));
        Assert.Equal(0, DialogCount);

        navigation.PopNavigationCommand();
        Assert.Equal(["info", "left the scene"], events);
    }

    [Fact]
    public void Two_buttons_that_are_pressed_at_once_give_one_answer()
    {
        navigation.PushNavigationCommand(new SceneNavigationCommand(() => events.Add("left the scene")));
        dialogs.ShowUserDialog("Go on?", DialogButtonOptions.YesNo, result => events.Add($"{result}"));
        var view = dialogs.GetInChildren<UserDialogView>()!;
        view.NegativeButtonPressed();
        view.PositiveButtonPressed();
        Assert.Equal(["No"], events);
    }

    [Theory]
    [InlineData("Positive", "Negative", "")]
    [InlineData("Negative", "Close", "mailto:support@toybox.example?subject=Mobbi%20Feedback%20from%20Android%20In-App%20Review")]
    public void Feedback_can_be_sent_by_email_if_the_app_is_not_liked(string firstButton, string secondButton, string expectedLink)
    {
        ExternalLinks.Opening += events.Add;
        dialogs.ShowGoToStoreReviewDialog(null);
        World.Step();
        PressButton(firstButton);
        PressButton(secondButton);

        Assert.Equal(expectedLink, string.Concat(events));
        Assert.Equal(0, DialogCount);
    }

    [Fact]
    public void Bug_report_returns_its_result_and_stays_open_while_an_email_is_written()
    {
        ExternalLinks.Opening += events.Add;
        dialogs.ShowBugReportView(result => events.Add($"{result}"));
        World.Step();
        PressButton("Write");
        Assert.Equal(1, DialogCount);

        PressButton("Send");
        dialogs.ShowBugReportView(result => events.Add($"{result}"));
        PressBack();
        Assert.Equal(["mailto:support@toybox.example?subject=Request%20for%20Support%20from%20Quendal%20Game", "Ok", "Cancel"], events);
    }

    [Fact]
    public void Advertisement_overlay_closes_after_a_second_even_if_the_film_fails()
    {
        dialogs.ShowAdvertisementOverlay(() => throw new InvalidOperationException("No film"));
        World.Simulate(.9f);
        Assert.Equal(1, DialogCount);

        World.Simulate(1);
        Assert.Equal(0, DialogCount);

        dialogs.ShowInfo("one", onClosed: null);
        dialogs.ShowInfo("two", onClosed: null);
        dialogs.DestroyAllDialogs();
        Assert.Equal(0, DialogCount);
    }
}
