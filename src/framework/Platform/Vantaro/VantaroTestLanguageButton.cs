namespace Quillmark.Vantaro;

/// <summary>For developers: makes the app forget that somebody has chosen a language.</summary>
public class VantaroTestLanguageButton : Component
{
    public void ClearLanguagePref()
    {
        VantaroLanguage.SetLanguageManuallySet(false);
        Log.Info("Language preference cleared. Will default to Vantaro profile language on next game start or profile change.");
    }
}
