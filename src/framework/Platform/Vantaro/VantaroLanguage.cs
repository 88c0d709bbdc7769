using Mobbi;
using Vantaro.Games;

namespace Quillmark.Vantaro;

/// <summary>Sets the app's language to that of the player's profile, unless parents have selected a language.</summary>
public class VantaroLanguage : Component
{
    /// <summary>Preference key for whether parents have selected the language manually (1) or not (0).</summary>
    public const string LanguageManuallySetKey = "LanguageManuallySet";

    public VantaroLanguageLookup languageLookup = VantaroLanguageLookup.Default;

    static VantaroLanguage() => World.Ended += () => OnVantaroLanguageChange = null;

    /// <summary>Raised when the language of the app has changed, with the new language code.</summary>
    public static event Action<string>? OnVantaroLanguageChange;

    public static void SetLanguageManuallySet(bool isSet)
    {
        Preferences.Set(LanguageManuallySetKey, isSet ? 1 : 0);
        Preferences.Save();
    }

    public static bool IsLanguageManuallySet() => Preferences.GetInt(LanguageManuallySetKey) == 1;

    public void UpdateLanguage()
    {
        if (IsLanguageManuallySet()) return;
        var (profile, error) = VantaroGamesSdk.Instance.ProfilesApi.GetCurrentProfile();
        if (profile is null)
        {
            Log.Error($"Failed to get current profile: {error?.message}");
            return;
        }
        string code = languageLookup.GetVyxCodeFromVantaroCode(profile.PreferredLanguage);
        Languages.SetLanguage(Languages.GetName(code), code);
        RaiseLanguageChange(code);
    }

    public void PrintOutAllLanguages()
    {
        Log.Info(Languages.All.Count == 0 ? "No languages found." : "Available Languages:");
        foreach (var (name, code) in Languages.All) Log.Info($"{name} ({(code == "" ? "N/A" : code)})");
    }

    internal static void RaiseLanguageChange(string languageCode) => OnVantaroLanguageChange?.Invoke(languageCode);
}
