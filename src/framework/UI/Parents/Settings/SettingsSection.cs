using Mobbi.Analytics;

namespace Mobbi.UI;

/// <summary>Settings page of the parents' area.</summary>
public class SettingsSection : BaseSection
{
    protected override void OnEnabled()
    {
        ScreenViews.LogScreenView(InAppLocation.screen_parent_center_settings, nameof(SettingsSection));
        OnLocalize();
    }

    public override void OnLocalize() => SetTitle(ScriptLocalization.ParentCenter.settings_title);
}
