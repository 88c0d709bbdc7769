using Quillmark.UI;

namespace Mobbi.UI;

/// <summary>Base class for dialogs that return the user's answer. The back button returns <see cref="DialogResult.Cancel"/>.</summary>
public abstract class AnswerDialogView : ModalView
{
    public UiLabel textComponent = null!;

    Action<DialogResult>? callback;
    DialogResult dialogResult = DialogResult.Cancel;

    /// <summary>Opens the dialog with the given text.</summary>
    /// <param name="onClosed">Called with the user's answer when the dialog is closed.</param>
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

    /// <summary>Closes the dialog and returns an answer.</summary>
    protected void Answer(DialogResult result)
    {
        dialogResult = result;
        GoBack();
    }
}
