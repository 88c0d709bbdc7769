namespace Quillmark.Vantaro;

/// <summary>Test button that clears the parents' manual choice of language.</summary>
public class VantaroTestLanguageButton : Component
{
    public void ClearLanguagePref()
    {
        VantaroLanguage.SetLanguageManuallySet(false);
        Log.Info("Language preference cleared. Will default to Vantaro profile language on next game start or profile change.");
    }
}
