namespace Mobbi.UI;

/// <summary>Leads to pages about the app.</summary>
public class InfoSection : BaseSection
{
    /// <summary>Of these, one page is shown at a time. The buttons and the links are the first page together.</summary>
    public SceneObject infoButtonPanel = null!, policyLinks = null!, appOverviewPanel = null!, germanLegalese = null!;

    public MenuButtonPanel menuPanel = null!;

    public void ShowAppOverview()
    {
        SetTitle(ScriptLocalization.App_Overview_02.app_overview_title);
        menuPanel.DeselectAll();
        Show(appOverviewPanel);
    }

    public void ShowGermanLegalPolicy()
    {
        SetTitle("IMPRESSUM");
        menuPanel.DeselectAll();
        Show(germanLegalese);
    }

    public void OpenPrivacyPolicy() => BuildUtils.OpenPrivacyPolicy();

    public void SendEmailReGermanPolicy(string email) => Utils.SendEmail(email, "Request for Information on German Legal Policy");

    protected override void OnEnabled()
    {
        SetTitle(ScriptLocalization.ParentCenter.Information_title);
        Show(infoButtonPanel);
    }

    void Show(SceneObject page)
    {
        infoButtonPanel.IsActive = policyLinks.IsActive = page == infoButtonPanel;
        appOverviewPanel.IsActive = page == appOverviewPanel;
        germanLegalese.IsActive = page == germanLegalese;
    }
}
