namespace Mobbi.UI;

/// <summary>News on the title page.</summary>
public class AnnouncementsVisibilityToggle() : SettingToggle(PreferenceKeys.ShouldShowAnnouncements);
