using Quillmark.Vantaro;

namespace Mobbi.UI;

/// <summary>Drop-down list for the app's language. Contains all fully translated languages.</summary>
public class LanguageSelectDropdown : Component
{
    /// <summary>Prefab of a language in the list. Requires a <see cref="LanguageSelectButton"/> and a <see cref="UiToggle"/>.</summary>
    public SceneObject languageSelectButtonPrefab = null!;

    public SceneObject dividerPrefab = null!;

    public UiToggleGroup toggleGroup = null!;

    /// <summary>Object that contains the drop-down list. Hidden when a language is selected.</summary>
    public SceneObject languageSelectorView = null!;

    readonly List<UiToggle> languageButtonToggles = [];

    /// <summary>
    /// Raised when the language changes. The argument is the language's name if the user has selected it, or its code if the platform has
    /// changed it.
    /// </summary>
    public event Action<string>? LanguageSelected;

    protected override void OnCreated()
    {
        foreach (var (name, _) in Languages.FullyTranslated) AddLanguageButton(name);
    }

    void AddLanguageButton(string name)
    {
        if (languageButtonToggles.Count > 0) dividerPrefab.Copy(Transform, isActive: true);
        var entry = languageSelectButtonPrefab.Copy(Transform, isActive: true);
        entry.Require<LanguageSelectButton>().LanguageKey = name;
        var toggle = entry.Require<UiToggle>();
        toggle.Group = toggleGroup;
        toggle.IsOn = IsCurrentLanguage(toggle);
        toggle.Changed += _ => OnLanguageSelected(toggle);
        languageButtonToggles.Add(toggle);
    }

    protected override void OnEnabled()
    {
        // The language may have changed while the list was hidden.
        SelectCurrentLanguage();
        VantaroLanguage.OnVantaroLanguageChange += UpdateLanguage;
    }

    void SelectCurrentLanguage()
    {
        foreach (var toggle in languageButtonToggles) toggle.SetSilently(IsCurrentLanguage(toggle));
    }

    static bool IsCurrentLanguage(UiToggle toggle) => GetLanguageKey(toggle) == Languages.DisplayedName;

    static string GetLanguageKey(UiToggle toggle) => toggle.Object.Require<LanguageSelectButton>().LanguageKey;

    public void OnLanguageSelected(UiToggle toggle)
    {
        if (!toggle.IsOn) return;
        languageSelectorView.IsActive = false;
        string languageKey = GetLanguageKey(toggle);
        Languages.SetLanguage(languageKey, Languages.GetCode(languageKey));
        VantaroLanguage.SetLanguageManuallySet(true);
        LanguageSelected?.Invoke(languageKey);
    }

    /// <summary>Updates the selected list item after the platform has changed the language.</summary>
    /// <param name="languageKey">Code of the new language.</param>
    public void UpdateLanguage(string languageKey)
    {
        SelectCurrentLanguage();
        LanguageSelected?.Invoke(languageKey);
    }

    protected override void OnDisabled() => VantaroLanguage.OnVantaroLanguageChange -= UpdateLanguage;
}
