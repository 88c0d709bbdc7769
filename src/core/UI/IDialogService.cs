namespace Quillmark.UI;

/// <summary>Tells and asks grown-ups. Callbacks come when the dialog has been closed.</summary>
public interface IDialogService
{
    void ShowUserDialog(string content, DialogButtonOptions options, Action<DialogResult>? onClosed);

    void ShowSuccessDialog(Action<DialogResult>? onClosed);

    void ShowInfo(string content, Action? onClosed);

    bool ShowError(string content, string errorCode, Action? onClosed);

    void ShowGoToStoreReviewDialog(Action? onClosed);

    void ShowEmailSupportDialog(Action? onClosed);

    void ShowAdvertisementOverlay(Action? onClosed);

    /// <summary>Stays until <see cref="HideLoadingOverlay"/>.</summary>
    void ShowLoadingOverlay(string content);

    void HideLoadingOverlay();
}
