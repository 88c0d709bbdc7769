namespace Mobbi.UI;

/// <summary>Button for a language in a list of languages.</summary>
public class LanguageSelectButton : Component
{
    public UiLabel label = null!;

    string languageKey = "";

    public string LanguageKey
    {
        get => languageKey;
        set
        {
            languageKey = value;
            UpdateDisplay();
        }
    }

    public void UpdateDisplay()
    {
        if (languageKey != "") label.Text = Languages.Translate("Languages/" + languageKey);
    }

    public void OnLocalize() => UpdateDisplay();
}
