using Mobbi.Analytics;

namespace Mobbi.UI;

/// <summary>Page of the parents' area that describes the app.</summary>
public class AppOverviewPage : Component
{
    protected override void OnEnabled() => ScreenViews.LogScreenView(InAppLocation.screen_parent_center_app_info, nameof(AppOverviewPage));
}
