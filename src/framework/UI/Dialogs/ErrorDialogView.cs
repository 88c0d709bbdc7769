namespace Mobbi.UI;

/// <summary>Dialog with an error message and an error code for the support team.</summary>
public class ErrorDialogView : ModalView
{
    public UiLabel textComponent = null!;
    public UiLabel errorCodeComponent = null!;

    Action? callback;

    public void InitializeView(string content, string errorCode, Action? onDismissed)
    {
        textComponent.Text = content;
        errorCodeComponent.Text = errorCode;
        callback = onDismissed;
        Open(() =>
        {
            // The view is destroyed only after the callback, which may still access it.
            try { callback?.Invoke(); }
            finally { Object.Destroy(); }
        });
    }

    public void CloseDialog() => GoBack();
}
