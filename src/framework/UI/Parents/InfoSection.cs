namespace Mobbi.UI;

/// <summary>Page of the parents' area with information about the app, the privacy policy and legal notices.</summary>
public class InfoSection : BaseSection
{
    /// <summary>
    /// Panel with the buttons that open the other parts of the information page. Shown together with <see cref="policyLinks"/>.
    /// </summary>
    public SceneObject infoButtonPanel = null!;

    /// <summary>Links to the privacy policy. Shown together with <see cref="infoButtonPanel"/>.</summary>
    public SceneObject policyLinks = null!;

    /// <summary>Description of the app. Replaces the other parts of the information page while it is shown.</summary>
    public SceneObject appOverviewPanel = null!;

    /// <summary>Legal notice in German. Replaces the other parts of the information page while it is shown.</summary>
    public SceneObject germanLegalese = null!;

    public MenuButtonPanel menuPanel = null!;

    protected override void OnEnabled()
    {
        SetTitle(ScriptLocalization.ParentCenter.Information_title);
        Show(infoButtonPanel);
    }

    void Show(SceneObject page)
    {
        bool isStartPage = page == infoButtonPanel;
        policyLinks.IsActive = isStartPage;
        infoButtonPanel.IsActive = isStartPage;
        appOverviewPanel.IsActive = page == appOverviewPanel;
        germanLegalese.IsActive = page == germanLegalese;
    }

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
}
