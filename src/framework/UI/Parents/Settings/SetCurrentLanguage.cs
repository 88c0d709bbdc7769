namespace Mobbi.UI;

/// <summary>Beside a label: the name of the language that the texts are in.</summary>
public class SetCurrentLanguage : Component
{
    public LanguageSelectDropdown languageSelector = null!;

    UiLabel label = null!;

    // It may be a name or a code, so this asks for the language that texts are in now.
    public void OnLanguageSelect(string languageInEnglish) => label.Text = Languages.Translate("Languages/" + Languages.DisplayLanguage);

    protected override void OnCreated()
    {
        label = Object.Require<UiLabel>();
        languageSelector.LanguageSelected += OnLanguageSelect;
    }

    protected override void OnStarted() => OnLanguageSelect("");

    protected override void OnDestroyed() => languageSelector.LanguageSelected -= OnLanguageSelect;
}
