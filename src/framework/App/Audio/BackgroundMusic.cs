using Mobbi.Settings;
using Quillmark.Core;

namespace Mobbi;

/// <summary>Setting that turns background music on or off. Can be changed by parents.</summary>
public static class BackgroundMusic
{
    public static bool IsAllowed => ServiceContainer.GetService<SettingsService>()?.GetSetting(PreferenceKeys.BackgroundMusic) is not false;
}
