namespace Mobbi.UI;

/// <summary>Toggle that shows or hides the announcements on the title screen.</summary>
public class AnnouncementsVisibilityToggle() : SettingToggle(PreferenceKeys.ShouldShowAnnouncements);
