using Mobbi.Settings;
using Quillmark.Core;

namespace Mobbi;

/// <summary>Parental setting that turns background music on or off.</summary>
public static class BackgroundMusic
{
    public static bool IsAllowed => ServiceContainer.GetService<SettingsService>()?.GetSetting(PreferenceKeys.BackgroundMusic) is not false;
}
