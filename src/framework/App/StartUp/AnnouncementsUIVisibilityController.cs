using Mobbi.Settings;
using Quillmark.Core;

namespace Mobbi;

/// <summary>Shows its object only if parents have enabled announcements in the settings.</summary>
public class AnnouncementsUIVisibilityController : Component
{
    public bool IsOptedIn =>
        ServiceContainer.GetService<SettingsService>()?.GetSetting(PreferenceKeys.ShouldShowAnnouncements) is true;

    protected override void OnCreated() => Object.IsActive = IsOptedIn;
}
