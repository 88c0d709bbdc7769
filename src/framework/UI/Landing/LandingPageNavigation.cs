using Mobbi.Analytics;
using Quillmark.Messaging;

namespace Mobbi.UI;

/// <summary>Controller of the title screen's buttons for parents: privacy policy, parents' area and other apps.</summary>
public class LandingPageNavigation : Component
{
    public UiButton privacyPolicyButton = null!;
    public UiButton parentCenterButton = null!;
    public UiButton crossPromoButton = null!;

    public SceneObject crossPromoScreen = null!;

    LandingPage landingPage = null!;

    public event Action? OnUiOpened, OnCrossPromoOpened, OnCrossPromoClosed;

    protected override void OnCreated()
    {
        MessagingManager.Instance.CreateChannel(ParentCenterEntry.Channel);
        landingPage = Object.Require<LandingPage>();
        var screenEvents = crossPromoScreen.Add<ActivationEvents>();
        screenEvents.Activated += HandleCrossPromoOpened;
        screenEvents.Deactivated += HandleCrossPromoClosed;
    }

    protected override void OnEnabled()
    {
        LogLandingPageView();
        privacyPolicyButton.Clicked += static () => NavigationUtils.ShowAgeGateThen(BuildUtils.OpenPrivacyPolicy);
        parentCenterButton.Clicked += ShowParentCenter;
        crossPromoButton.Object.IsActive = BuildUtils.ShowsCrossPromo;
        crossPromoButton.Clicked += () => crossPromoScreen.IsActive = true;
    }

    public void ShowParentCenter()
    {
        OnUiOpened?.Invoke();
        ParentCenterEntry.OpenParentCenter(LandingPage.SceneName, landingPage.FadeOutThen);
    }

    void HandleCrossPromoOpened()
    {
        OnCrossPromoOpened?.Invoke();
        ScreenViews.LogScreenView(InAppLocation.screen_cross_promo, "LandingPageCrossPromo");
    }

    void HandleCrossPromoClosed()
    {
        OnCrossPromoClosed?.Invoke();
        LogLandingPageView();
    }

    static void LogLandingPageView() => ScreenViews.LogScreenView(InAppLocation.screen_landing_page, "LandingPage");

    protected override void OnDisabled()
    {
        foreach (var button in new[] { privacyPolicyButton, parentCenterButton, crossPromoButton }) button.ClearClicked();
    }
}
