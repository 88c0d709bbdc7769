using Quillmark.UI;

namespace Mobbi.UI;

/// <summary>Asks whether a report may be sent to the support, or lets a parent write a letter.</summary>
public class BugReportDialogView : ModalView
{
    internal const string Subject = "Request for Support from Quendal Game";

    public UiLabel textComponent = null!;

    Action<DialogResult>? callback;
    DialogResult dialogResult = DialogResult.Cancel;

    public void InitializeView(string content, Action<DialogResult>? onClosed)
    {
        textComponent.Text = content;
        callback = onClosed;
        Open(() =>
        {
            Object.Destroy();
            callback?.Invoke(dialogResult);
        });
    }

    public void SubmitReport()
    {
        dialogResult = DialogResult.Ok;
        GoBack();
    }

    public void DismissDialog() => GoBack();

    /// <summary>The view stays open.</summary>
    public void SendEmail(string email) => Utils.SendEmail(email, Subject);
}
