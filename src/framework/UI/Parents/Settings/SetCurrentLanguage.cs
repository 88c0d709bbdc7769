namespace Mobbi.UI;

/// <summary>Beside a label: the name of the language that the texts are in.</summary>
public class SetCurrentLanguage : Component
{
    public LanguageSelectDropdown languageSelector = null!;

    UiLabel label = null!;

    // The platform tells codes, parents choose names: what is written now is right for both.
    public void OnLanguageSelect(string languageInEnglish) => label.Text = Languages.Translate("Languages/" + Languages.Written);

    protected override void OnCreated()
    {
        label = Object.Get<UiLabel>()!;
        languageSelector.LanguageSelected += OnLanguageSelect;
    }

    protected override void OnStarted() => OnLanguageSelect("");

    protected override void OnDestroyed() => languageSelector.LanguageSelected -= OnLanguageSelect;
}
