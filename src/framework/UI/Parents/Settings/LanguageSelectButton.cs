namespace Mobbi.UI;

/// <summary>A language to choose, by its own name.</summary>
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
