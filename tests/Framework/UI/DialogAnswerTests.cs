using Mobbi;
using Mobbi.UI;
using Quillmark.UI;

namespace Toybox.Framework.Tests;

public sealed class DialogAnswerTests : DialogTestBase
{
    DialogResult? answer;

    [Theory]
    [InlineData(DialogButtonOptions.YesNo, "Positive", DialogResult.Yes)]
    [InlineData(DialogButtonOptions.NoYes, "Negative", DialogResult.No)]
    [InlineData(DialogButtonOptions.OkCancel, "Positive", DialogResult.Ok)]
    [InlineData(DialogButtonOptions.OkCancel, "Negative", DialogResult.Cancel)]
    [InlineData(DialogButtonOptions.Ok, "Positive", DialogResult.Ok)]
    public void Dialog_returns_the_answer_of_the_pressed_button(DialogButtonOptions buttons, string pressed, DialogResult expected)
    {
        ShowQuestion(buttons);

        PressButton(pressed);

        Assert.Equal(expected, answer);
        Assert.Equal(0, DialogCount);
    }

    [Fact]
    public void Back_key_cancels_a_dialog()
    {
        ShowQuestion(DialogButtonOptions.Ok);

        TestKeyboard.PressBack();

        Assert.Equal(DialogResult.Cancel, answer);
        Assert.Equal(0, DialogCount);
    }

    [Theory]
    [InlineData(DialogButtonOptions.YesNo, "yes no")]
    [InlineData(DialogButtonOptions.NoYes, "no yes")]
    [InlineData(DialogButtonOptions.OkCancel, "ok cancel")]
    [InlineData(DialogButtonOptions.Ok, "ok")]
    public void Buttons_have_their_captions(DialogButtonOptions buttons, string captions)
    {
        ShowQuestion(buttons);
        Assert.Equal(captions, GetCaptions(dialogs.Transform.Children[0]));
    }

    [Theory]
    [InlineData("Positive", DialogResult.Yes)]
    [InlineData("Negative", DialogResult.No)]
    public void Notifications_can_be_allowed_or_decided_upon_later(string pressed, DialogResult expected)
    {
        RegisterCaptions();
        dialogs.ShowPushNotificationsExplanationDialog(result => answer = result);
        World.Step();
        Assert.Equal("later yes", GetCaptions(dialogs.Transform.Children[0]));

        PressButton(pressed);
        Assert.Equal(expected, answer);
        Assert.Equal(0, DialogCount);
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

    static string GetCaptions(Transform view) => string.Join(' ', new[] { "Positive", "Negative" }.Select(name => view.Object.Find(name)!)
        .Where(button => button.IsActive).OrderBy(button => button.Transform.Position.X)
        .Select(button => button.Find("Text")!.Get<UiLabel>()!.Text));

    static void RegisterCaptions() => Assets.Register("Texts/English",
        () => """{"UI/ui_yes":"yes","UI/ui_no":"no","UI/ui_ok":"ok","UI/ui_cancel":"cancel","UI/ui_maybelater":"later"}""");

    void ShowQuestion(DialogButtonOptions buttons)
    {
        RegisterCaptions();
        dialogs.ShowUserDialog("Go on?", buttons, result => answer = result);
        World.Step();
    }
}
