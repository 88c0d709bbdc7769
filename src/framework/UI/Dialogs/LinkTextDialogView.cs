using Quillmark.Device;

namespace Mobbi.UI;

/// <summary>Its button opens a page or begins a letter.</summary>
public class LinkTextDialogView : DialogView
{
    public string link = "", emailSubject = "";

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
