namespace Mobbi.UI;

/// <summary>Button that selects a language in a <see cref="LanguageSelectDropdown"/>.</summary>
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
