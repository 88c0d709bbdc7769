using Quillmark.UI;

namespace Mobbi.UI;

/// <summary>
/// Base class for dialogs that report the user's answer when they are closed. If the user closes the dialog with the back button, the
/// result is <see cref="DialogResult.Cancel"/>.
/// </summary>
public abstract class AnswerDialogView : ModalView
{
    public UiLabel textComponent = null!;

    Action<DialogResult>? callback;
    DialogResult dialogResult = DialogResult.Cancel;

    /// <summary>Sets the text of the dialog, and opens it.</summary>
    protected void Open(string content, Action<DialogResult>? onClosed)
    {
        textComponent.Text = content;
        callback = onClosed;
        Open(() =>
        {
            Object.Destroy();
            callback?.Invoke(dialogResult);
        });
    }

    /// <summary>Closes the dialog with an answer.</summary>
    protected void Answer(DialogResult result)
    {
        dialogResult = result;
        GoBack();
    }
}
