using Quillmark.UI;

namespace Mobbi.UI;

/// <summary>Confirmation dialog for sending a bug report. As an alternative, the user can write an email to the support team.</summary>
public class BugReportDialogView : AnswerDialogView
{
    internal const string Subject = "Request for Support from Quendal Game";

    public void InitializeView(string content, Action<DialogResult>? onClosed) => Open(content, onClosed);

    public void SubmitReport() => Answer(DialogResult.Ok);

    public void DismissDialog() => GoBack();

    /// <summary>Opens a new message to the support team in the email app. The dialog stays open.</summary>
    public void SendEmail(string email) => Utils.SendEmail(email, Subject);
}
