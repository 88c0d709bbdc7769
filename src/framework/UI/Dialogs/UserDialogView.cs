using Quillmark.UI;

namespace Mobbi.UI;

/// <summary>Dialog with a question and one or two buttons.</summary>
public class UserDialogView : AnswerDialogView
{
    public UiButton positiveButton = null!;
    public UiButton negativeButton = null!;

    DialogButtonOptions buttons;
    AdditionalDialogButtonOptions additionalButtons;

    bool OffersLater => additionalButtons == AdditionalDialogButtonOptions.MaybelaterYes;

    bool IsQuestion => OffersLater || buttons is DialogButtonOptions.YesNo or DialogButtonOptions.NoYes;

    string NegativeTerm
    {
        get
        {
            if (OffersLater) return "UI/ui_maybelater";
            return IsQuestion ? "UI/ui_no" : "UI/ui_cancel";
        }
    }

    /// <summary>Opens the dialog with the given question and buttons.</summary>
    /// <param name="additionalButtons">Overrides <paramref name="buttons"/>, unless it is None.</param>
    public void InitializeView(string content, DialogButtonOptions buttons, Action<DialogResult>? onClosed,
        AdditionalDialogButtonOptions additionalButtons = AdditionalDialogButtonOptions.None)
    {
        this.buttons = buttons;
        this.additionalButtons = additionalButtons;
        Open(content, onClosed);
        ArrangeButtons();
    }

    void ArrangeButtons()
    {
        SetLabel(positiveButton, IsQuestion ? "UI/ui_yes" : "UI/ui_ok");
        SetLabel(negativeButton, NegativeTerm);
        bool isPositiveLast = OffersLater || buttons == DialogButtonOptions.NoYes;
        if (isPositiveLast) SwapButtons(positiveButton.Rect, negativeButton.Rect);
        else if (buttons == DialogButtonOptions.Ok) ShowOnlyPositiveButton();
    }

    static void SetLabel(UiButton button, string term) =>
        button.Object.RequireInChildren<UiLabel>(includeInactive: true).Text = Languages.Translate(term);

    static void SwapButtons(UiRect a, UiRect b) => (a.AnchoredPosition, b.AnchoredPosition) = (b.AnchoredPosition, a.AnchoredPosition);

    // Hides the negative button, and centres the positive one.
    void ShowOnlyPositiveButton()
    {
        positiveButton.Rect.AnchoredPosition = (positiveButton.Rect.AnchoredPosition + negativeButton.Rect.AnchoredPosition) / 2;
        negativeButton.Object.IsActive = false;
    }

    public void PositiveButtonPressed() => Answer(IsQuestion ? DialogResult.Yes : DialogResult.Ok);

    public void NegativeButtonPressed()
    {
        if (IsQuestion) Answer(DialogResult.No);
        else if (buttons == DialogButtonOptions.OkCancel) Answer(DialogResult.Cancel);
    }
}
