namespace Mobbi.UI;

/// <summary>Shows the name of the app's current language in the label on its object.</summary>
public class SetCurrentLanguage : Component
{
    public LanguageSelectDropdown languageSelector = null!;

    UiLabel label = null!;

    protected override void OnCreated()
    {
        label = Object.Require<UiLabel>();
        languageSelector.LanguageSelected += OnLanguageSelect;
    }

    protected override void OnStarted() => OnLanguageSelect("");

    /// <summary>Updates the label to the current language.</summary>
    /// <param name="languageInEnglish">Ignored.</param>
    public void OnLanguageSelect(string languageInEnglish) => label.Text = Languages.Translate("Languages/" + Languages.DisplayedName);

    protected override void OnDestroyed() => languageSelector.LanguageSelected -= OnLanguageSelect;
}
