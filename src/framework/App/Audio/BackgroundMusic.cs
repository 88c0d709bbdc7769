using Mobbi.Settings;
using Quillmark.Core;

namespace Mobbi;

/// <summary>Access to the background music setting, which parents can change.</summary>
public static class BackgroundMusic
{
    public static bool IsAllowed => ServiceContainer.GetService<SettingsService>()?.GetSetting(PreferenceKeys.BackgroundMusic) is not false;
}
