using Quillmark.UI;

namespace Toybox.Framework.Tests;

/// <summary>Test double for the dialog service. Answers every dialog immediately with the given result.</summary>
sealed class AnsweringDialogService(DialogResult result, List<string> offeredAnswers) : IDialogService
{
    public void ShowUserDialog(string content, DialogButtonOptions options, Action<DialogResult>? onClosed)
    {
        offeredAnswers.Add($"{options}");
        onClosed!(result);
    }

    public void ShowSuccessDialog(Action<DialogResult>? onClosed) => throw new NotSupportedException();

    public void ShowInfo(string content, Action? onClosed) => throw new NotSupportedException();

    public bool ShowError(string content, string errorCode, Action? onClosed) => throw new NotSupportedException();

    public void ShowGoToStoreReviewDialog(Action? onClosed) => throw new NotSupportedException();

    public void ShowEmailSupportDialog(Action? onClosed) => throw new NotSupportedException();

    public void ShowAdvertisementOverlay(Action? onClosed) => throw new NotSupportedException();

    public void ShowLoadingOverlay(string content) => throw new NotSupportedException();

    public void HideLoadingOverlay() => throw new NotSupportedException();
}
