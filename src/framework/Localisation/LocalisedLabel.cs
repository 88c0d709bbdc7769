namespace Mobbi;

/// <summary>
/// Displays the text for a translation key in the label on the same object, and updates the text when the language changes.
/// </summary>
public class LocalisedLabel : Component
{
    public string term = "";

    protected override void OnEnabled()
    {
        Languages.Changed += UpdateText;
        UpdateText();
    }

    protected override void OnDisabled() => Languages.Changed -= UpdateText;

    void UpdateText() => this.Require<UiLabel>().Text = Languages.Translate(term);
}
