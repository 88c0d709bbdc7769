using Mobbi.Settings;
using Quillmark.Core;

namespace Mobbi;

/// <summary>The parents' setting for background music.</summary>
public static class BackgroundMusic
{
    public static bool IsAllowed => ServiceContainer.GetService<SettingsService>()?.GetSetting(PreferenceKeys.BackgroundMusic) is not false;
}
