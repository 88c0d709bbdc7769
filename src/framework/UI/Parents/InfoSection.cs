namespace Mobbi.UI;

/// <summary>Information page of the parents' area: app overview, privacy policy and legal notices.</summary>
public class InfoSection : BaseSection
{
    /// <summary>
    /// Start view of the information page, with buttons that open its other parts. Shown together with <see cref="policyLinks"/>.
    /// </summary>
    public SceneObject infoButtonPanel = null!;

    /// <summary>Links to the privacy policy. Shown together with <see cref="infoButtonPanel"/>.</summary>
    public SceneObject policyLinks = null!;

    /// <summary>Panel that describes the app. Hides the other parts of the information page while it is open.</summary>
    public SceneObject appOverviewPanel = null!;

    /// <summary>Legal notice in German. Hides the other parts of the information page while it is open.</summary>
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
