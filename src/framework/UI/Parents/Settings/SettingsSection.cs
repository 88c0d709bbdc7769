using Mobbi.Analytics;

namespace Mobbi.UI;

/// <summary>Where parents settle how the app behaves.</summary>
public class SettingsSection : BaseSection
{
    public override void OnLocalize() => SetTitle(ScriptLocalization.ParentCenter.settings_title);

    protected override void OnEnabled()
    {
        ScreenViews.Report(InAppLocation.screen_parent_center_settings, nameof(SettingsSection));
        OnLocalize();
    }
}
