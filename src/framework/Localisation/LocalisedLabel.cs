namespace Mobbi;

/// <summary>Beside a label: writes the text of a term on it, always in the language that is spoken.</summary>
public class LocalisedLabel : Component
{
    public string term = "";

    protected override void OnEnabled()
    {
        Languages.Changed += Write;
        Write();
    }

    protected override void OnDisabled() => Languages.Changed -= Write;

    void Write() => this.Require<UiLabel>().Text = Languages.Translate(term);
}
