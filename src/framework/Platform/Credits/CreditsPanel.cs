using Mobbi.Analytics;
using Mobbi.UI;

namespace Mobbi;

/// <summary>Page with the credits of the app. The list is rebuilt each time the page opens.</summary>
public class CreditsPanel : BaseSection
{
    public MobbiCreditData creditsData = null!;

    /// <summary>Inactive template that is copied for each section of the credits. Requires a <see cref="CreditsSection"/>.</summary>
    public SceneObject creditsSectionTemplate = null!;

    public Transform creditsParent = null!;

    readonly List<SceneObject> creditItems = [];

    protected override void OnEnabled()
    {
        ScreenViews.LogScreenView(InAppLocation.screen_parent_center_credits, nameof(CreditsPanel));
        SetTitle(Languages.Translate("ParentCenter/credits_title"));
        foreach (var section in creditsData.sections)
        {
            var item = creditsSectionTemplate.Copy(creditsParent, isActive: true);
            item.Require<CreditsSection>().SetData(section);
            creditItems.Add(item);
        }
    }

    protected override void OnDisabled() => Utils.DestroyAll(creditItems);
}
