namespace Mobbi.UI;

/// <summary>Hides the label on its object if the app's language is not English. Intended for text without translations.</summary>
public class ShowOnlyInEnglish : Component
{
    UiLabel text = null!;

    protected override void OnCreated() => text = Object.Require<UiLabel>();

    protected override void OnEnabled() => text.IsEnabled = Languages.CurrentName == Languages.English;
}
