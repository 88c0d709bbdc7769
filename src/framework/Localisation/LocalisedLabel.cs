namespace Mobbi;

/// <summary>Sets the text of the label on the same object from a translation key, and updates it when the language changes.</summary>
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
