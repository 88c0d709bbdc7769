using Mobbi.Analytics;

namespace Mobbi.UI;

/// <summary>Page of the parents' area with the settings.</summary>
public class SettingsSection : BaseSection
{
    protected override void OnEnabled()
    {
        ScreenViews.LogScreenView(InAppLocation.screen_parent_center_settings, nameof(SettingsSection));
        OnLocalize();
    }

    public override void OnLocalize() => SetTitle(ScriptLocalization.ParentCenter.settings_title);
}
