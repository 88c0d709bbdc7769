namespace Mobbi.UI;

public class MusicToggle() : SettingToggle(PreferenceKeys.BackgroundMusic);
