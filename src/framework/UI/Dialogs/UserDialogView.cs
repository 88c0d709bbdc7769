using Quillmark.UI;

namespace Mobbi.UI;

/// <summary>A question with one or two buttons. Closed in any other way, it answers <see cref="DialogResult.Cancel"/>.</summary>
public class UserDialogView : ModalView
{
    public UiLabel textComponent = null!;

    public UiButton positiveButton = null!, negativeButton = null!;

    Action<DialogResult>? callback;
    DialogButtonOptions buttons;
    AdditionalDialogButtonOptions additionalButtons;
    DialogResult dialogResult = DialogResult.Cancel;

    bool IsLater => additionalButtons == AdditionalDialogButtonOptions.MaybelaterYes;

    bool IsQuestion => IsLater || buttons is DialogButtonOptions.YesNo or DialogButtonOptions.NoYes;

    /// <param name="additionalButtons">Go before the others if there are any.</param>
    public void InitializeView(string content, DialogButtonOptions buttons, Action<DialogResult>? onClosed,
        AdditionalDialogButtonOptions additionalButtons = AdditionalDialogButtonOptions.None)
    {
        this.buttons = buttons;
        this.additionalButtons = additionalButtons;
        callback = onClosed;
        textComponent.Text = content;
        Open(() =>
        {
            Object.Destroy();
            callback?.Invoke(dialogResult);
        });
        ArrangeButtons();
    }

    public void PositiveButtonPressed() => Answer(IsQuestion ? DialogResult.Yes : DialogResult.Ok);

    public void NegativeButtonPressed()
    {
        if (IsQuestion) Answer(DialogResult.No);
        else if (buttons == DialogButtonOptions.OkCancel) Answer(DialogResult.Cancel);
    }

    void ArrangeButtons()
    {
        Label(positiveButton, IsQuestion ? "UI/ui_yes" : "UI/ui_ok");
        Label(negativeButton, IsLater ? "UI/ui_maybelater" : IsQuestion ? "UI/ui_no" : "UI/ui_cancel");
        UiRect positive = positiveButton.Rect, negative = negativeButton.Rect;
        if (IsLater || buttons == DialogButtonOptions.NoYes)
            (positive.AnchoredPosition, negative.AnchoredPosition) = (negative.AnchoredPosition, positive.AnchoredPosition);
        else if (buttons == DialogButtonOptions.Ok)
        {
            positive.AnchoredPosition = (positive.AnchoredPosition + negative.AnchoredPosition) / 2;
            negative.Object.IsActive = false;
        }
    }

    static void Label(UiButton button, string term) => button.Object.RequireBelow<UiLabel>(inactive: true).Text = Languages.Translate(term);

    void Answer(DialogResult result)
    {
        dialogResult = result;
        GoBack();
    }
}
