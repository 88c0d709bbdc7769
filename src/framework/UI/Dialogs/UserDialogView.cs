using Quillmark.UI;

namespace Mobbi.UI;

/// <summary>A question with one or two buttons. Closed in any other way, it answers <see cref="DialogResult.Cancel"/>.</summary>
public class UserDialogView : ModalView
{
    public UiLabel? textComponent;

    public UiButton? positiveButton, negativeButton;

    Action<DialogResult>? callback;
    DialogButtonOptions buttons;
    AdditionalDialogButtonOptions additionalButtons;
    DialogResult dialogResult = DialogResult.Cancel;

    bool IsQuestion =>
        additionalButtons == AdditionalDialogButtonOptions.MaybelaterYes
            || buttons is DialogButtonOptions.YesNo or DialogButtonOptions.NoYes;

    /// <param name="additionalButtons">Go before the others if there are any.</param>
    public void InitializeView(string content, DialogButtonOptions buttons, Action<DialogResult>? onClosed,
        AdditionalDialogButtonOptions additionalButtons = AdditionalDialogButtonOptions.None)
    {
        (this.buttons, this.additionalButtons, callback) = (buttons, additionalButtons, onClosed);
        textComponent!.Text = content;
        Open(static close => new DialogNavigationCommand(close), () =>
        {
            Object.Destroy();
            callback?.Invoke(dialogResult);
        });
        Arrange(positiveButton!, negativeButton!);
    }

    public void PositiveButtonPressed() => Answer(IsQuestion ? DialogResult.Yes : DialogResult.Ok);

    public void NegativeButtonPressed()
    {
        if (IsQuestion) Answer(DialogResult.No);
        else if (buttons == DialogButtonOptions.OkCancel) Answer(DialogResult.Cancel);
    }

    void Arrange(UiButton positive, UiButton negative)
    {
        bool isLater = additionalButtons == AdditionalDialogButtonOptions.MaybelaterYes;
        Label(positive, IsQuestion ? "UI/ui_yes" : "UI/ui_ok");
        Label(negative, isLater ? "UI/ui_maybelater" : IsQuestion ? "UI/ui_no" : "UI/ui_cancel");
        Vector2 left = positive.Rect.AnchoredPosition, right = negative.Rect.AnchoredPosition;
        if (isLater || buttons == DialogButtonOptions.NoYes)
            (positive.Rect.AnchoredPosition, negative.Rect.AnchoredPosition) = (right, left);
        else if (buttons == DialogButtonOptions.Ok)
        {
            positive.Rect.AnchoredPosition = (left + right) / 2;
            negative.Object.IsActive = false;
        }
    }

    static void Label(UiButton button, string term) => button.Object.GetBelow<UiLabel>(inactive: true)!.Text = Languages.Translate(term);

    void Answer(DialogResult result)
    {
        dialogResult = result;
        GoBack();
    }
}
