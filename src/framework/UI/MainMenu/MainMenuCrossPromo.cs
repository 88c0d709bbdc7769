using Mobbi.Analytics;
using SfxId = Mobbi.UI.MainMenuAudio.SfxId;

namespace Mobbi.UI;

/// <summary>Cross-promotion in the main menu: a button that opens a screen with other apps.</summary>
sealed class MainMenuCrossPromo(MainMenu menu)
{
    // Fade duration for the second layer of the main menu's music, in seconds.
    const float LayerFadeSeconds = .4f;

    readonly ActivationEvents screenEvents = menu.crossPromoScreen.Add<ActivationEvents>();
    bool isCrossPromoOpen;

    /// <summary>Whether the cross-promotion screen is open in front of the main menu.</summary>
    public bool IsOpen => isCrossPromoOpen;

    /// <summary>
    /// Subscribes to the events of the cross-promotion's button and screen, when the main menu is enabled. Shows the button only if this
    /// edition of the app has a cross-promotion.
    /// </summary>
    public void Connect()
    {
        menu.crossPromoButton.Object.IsActive = BuildUtils.ShowsCrossPromo;
        menu.crossPromoButton.Clicked += () => menu.crossPromoScreen.IsActive = true;
        screenEvents.Activated += HandleOpened;
        screenEvents.Deactivated += HandleClosed;
    }

    void HandleOpened()
    {
        isCrossPromoOpen = true;
        menu.mainMenuAudio.PlaySFX(SfxId.UIOpen);
        menu.mainMenuAudio.SilenceLayerTwo(LayerFadeSeconds);
        ScreenViews.LogScreenView(InAppLocation.screen_cross_promo, "MainMenuCrossPromo");
    }

    void HandleClosed()
    {
        isCrossPromoOpen = false;
        menu.mainMenuAudio.PlayerLayerTwo(LayerFadeSeconds);
        ScreenViews.LogScreenView(InAppLocation.screen_main_menu, "MainMenu");
    }

    /// <summary>Unsubscribes from the events of the cross-promotion's button and screen, when the main menu is disabled.</summary>
    public void Disconnect()
    {
        menu.crossPromoButton.ClearClicked();
        screenEvents.Activated -= HandleOpened;
        screenEvents.Deactivated -= HandleClosed;
    }
}
