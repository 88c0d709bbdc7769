using Quillmark.Device;

namespace Mobbi.UI;

/// <summary>Dialog with a message and a button that opens a web page or a new email.</summary>
public class LinkTextDialogView : DialogView
{
    public string link = "";
    public string emailSubject = "";

    public bool isEmail;

    public void InitializeLinkDialog(string content, Action? onDismissed, string link, string emailSubject, bool isEmail)
    {
        this.link = link;
        this.emailSubject = emailSubject;
        this.isEmail = isEmail;
        InitializeView(content, onDismissed);
    }

    public void ClickHandler()
    {
        if (isEmail) Utils.SendEmail(link, emailSubject);
        else ExternalLinks.OpenPage(link);
        CloseDialog();
    }
}
