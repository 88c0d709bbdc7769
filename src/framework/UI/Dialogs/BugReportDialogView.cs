using Quillmark.UI;

namespace Mobbi.UI;

/// <summary>Dialog that asks the user to confirm sending a bug report, or to email the support team instead.</summary>
public class BugReportDialogView : AnswerDialogView
{
    internal const string Subject = "Request for Support from Quendal Game";

    public void InitializeView(string content, Action<DialogResult>? onClosed) => Open(content, onClosed);

    public void SubmitReport() => Answer(DialogResult.Ok);

    public void DismissDialog() => GoBack();

    /// <summary>Opens the email app with a new message to the support team. The dialog stays open.</summary>
    /// <param name="email">Email address of the support team.</param>
    public void SendEmail(string email) => Utils.SendEmail(email, Subject);
}
