namespace Mobbi.UI;

/// <summary>Toggle for the announcements on the title screen.</summary>
public class AnnouncementsVisibilityToggle() : SettingToggle(PreferenceKeys.ShouldShowAnnouncements);
