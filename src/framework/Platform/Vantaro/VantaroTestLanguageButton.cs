namespace Quillmark.Vantaro;

/// <summary>Test button that resets the manually selected language.</summary>
public class VantaroTestLanguageButton : Component
{
    public void ClearLanguagePref()
    {
        VantaroLanguage.SetLanguageManuallySet(false);
        Log.Info("Language preference cleared. Will default to Vantaro profile language on next game start or profile change.");
    }
}
