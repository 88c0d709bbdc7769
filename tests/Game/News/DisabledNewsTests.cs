using Mobbi.Settings;
using Mobbi.UI;
using Quillmark.CrossPromoUI;

namespace Toybox.Game.Tests;

public sealed class DisabledNewsTests : IDisposable
{
    readonly NewsApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Packaged_configuration_sends_no_requests_and_shows_no_news()
    {
        app.UsePackagedConfiguration();
        foreach (string scene in new[] { FrontEnd.MenuScene, LandingPage.SceneName })
        {
            app.Start(scene);
            Assert.Empty(app.Server.requests.Concat(app.Warnings));
            Assert.Empty(Scenes.FindAll<CampaignDisplay>());
        }
        Assert.False(NewsApp.SidePanel.Object.IsActive);
    }

    [Fact]
    public void News_that_parents_have_switched_off_are_neither_shown_nor_requested()
    {
        app.Start();
        foreach (string key in new[] { PreferenceKeys.ShouldShowAnnouncements, PreferenceKeys.ShouldShowCrossPromo })
            MobbiSettingsService.Instance.StoreSetting(key, false);
        app.Start();
        Assert.False(NewsApp.IsSidePanelShown);
        Assert.Empty(app.Server.requests);

        NewsApp.Click("Page");
        Assert.Equal(FrontEnd.MenuScene, Scenes.Active.Name);
        Assert.Empty(app.Server.requests);
    }
}
