namespace Quillmark.UI;

/// <summary>Shows dialogs for parents. Callbacks are called after the dialog has closed.</summary>
public interface IDialogService
{
    void ShowUserDialog(string content, DialogButtonOptions options, Action<DialogResult>? onClosed);

    void ShowSuccessDialog(Action<DialogResult>? onClosed);

    void ShowInfo(string content, Action? onClosed);

    bool ShowError(string content, string errorCode, Action? onClosed);

    void ShowGoToStoreReviewDialog(Action? onClosed);

    void ShowEmailSupportDialog(Action? onClosed);

    void ShowAdvertisementOverlay(Action? onClosed);

    /// <summary>Shows a loading overlay with a message until <see cref="HideLoadingOverlay"/> is called.</summary>
    void ShowLoadingOverlay(string content);

    void HideLoadingOverlay();
}
