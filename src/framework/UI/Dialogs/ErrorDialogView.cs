namespace Mobbi.UI;

/// <summary>Tells what went wrong, with a code for the support.</summary>
public class ErrorDialogView : ModalView
{
    public UiLabel textComponent = null!, errorCodeComponent = null!;

    Action? callback;

    public void InitializeView(string content, string errorCode, Action? onDismissed)
    {
        textComponent.Text = content;
        errorCodeComponent.Text = errorCode;
        callback = onDismissed;
        Open(() =>
        {
            // The callback may still read the view.
            try { callback?.Invoke(); }
            finally { Object.Destroy(); }
        });
    }

    public void CloseDialog() => GoBack();
}
