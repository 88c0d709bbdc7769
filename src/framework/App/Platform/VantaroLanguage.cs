namespace Quillmark.Vantaro;

/// <summary>Follows the language of the player's profile.</summary>
public class VantaroLanguage : Component
{
    static VantaroLanguage() => World.Ended += () => OnVantaroLanguageChange = null;

    /// <summary>Raised with the code of the language once the app speaks it.</summary>
    public static event Action<string>? OnVantaroLanguageChange;

    internal static void Tell(string languageCode) => OnVantaroLanguageChange?.Invoke(languageCode);
}
