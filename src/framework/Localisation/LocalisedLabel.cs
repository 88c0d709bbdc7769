namespace Mobbi;

/// <summary>Beside a label: writes the text of a term on it, always in the language that is spoken.</summary>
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
