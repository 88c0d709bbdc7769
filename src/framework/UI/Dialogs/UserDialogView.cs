using Quillmark.Core;
using Quillmark.UI;

namespace Mobbi.UI;

/// <summary>A question with one or two buttons. Its way out is the way back, so the back key closes it too.</summary>
public class UserDialogView : Component
{
    public UiLabel? textComponent;

    public UiButton? positiveButton, negativeButton;

    Action<DialogResult>? callback;
    DialogButtonOptions buttons;
    DialogResult dialogResult = DialogResult.Cancel;

    public void InitializeView(string content, DialogButtonOptions buttons, Action<DialogResult>? callback)
    {
        (this.buttons, this.callback) = (buttons, callback);
        textComponent!.Text = content ?? "";
        bool isQuestion = buttons is DialogButtonOptions.YesNo or DialogButtonOptions.NoYes;
        Label(positiveButton!, isQuestion ? "UI/ui_yes" : "UI/ui_ok");
        Label(negativeButton!, isQuestion ? "UI/ui_no" : "UI/ui_cancel");
        Vector2 positive = positiveButton!.Rect.AnchoredPosition, negative = negativeButton!.Rect.AnchoredPosition;
        if (buttons == DialogButtonOptions.NoYes)
            (positiveButton.Rect.AnchoredPosition, negativeButton.Rect.AnchoredPosition) = (negative, positive);
        if (buttons == DialogButtonOptions.Ok)
        {
            positiveButton.Rect.AnchoredPosition = (positive + negative) / 2;
            negativeButton.Object.IsActive = false;
        }
        ServiceContainer.GetService<INavigationService>()?.PushNavigationCommand(new DialogNavigationCommand(Close));
    }

    public void PositiveButtonPressed() =>
        Answer(buttons is DialogButtonOptions.YesNo or DialogButtonOptions.NoYes ? DialogResult.Yes : DialogResult.Ok);

    public void NegativeButtonPressed() =>
        Answer(buttons is DialogButtonOptions.YesNo or DialogButtonOptions.NoYes ? DialogResult.No : DialogResult.Cancel);

    static void Label(UiButton button, string term) => button.Object.GetBelow<UiLabel>(inactive: true)!.Text = Languages.Translate(term);

    void Answer(DialogResult result)
    {
        dialogResult = result;
        ServiceContainer.GetService<INavigationService>()?.PopNavigationCommand();
    }

    void Close()
    {
        Object.Destroy();
        callback?.Invoke(dialogResult);
    }
}
