using Mobbi.Settings;
using Quillmark.Core;

namespace Mobbi;

/// <summary>Hides its object unless the parents have opted in to announcements.</summary>
public class AnnouncementsUIVisibilityController : Component
{
    public bool IsOptedIn =>
        ServiceContainer.GetService<SettingsService>()?.GetSetting(PreferenceKeys.ShouldShowAnnouncements) is true;

    protected override void OnCreated() => Object.IsActive = IsOptedIn;
}
