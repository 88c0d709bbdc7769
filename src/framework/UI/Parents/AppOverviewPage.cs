using Mobbi.Analytics;

namespace Mobbi.UI;

/// <summary>Tells what the app is good for.</summary>
public class AppOverviewPage : Component
{
    protected override void OnEnabled() => ScreenViews.Report(InAppLocation.screen_parent_center_app_info, nameof(AppOverviewPage));
}
