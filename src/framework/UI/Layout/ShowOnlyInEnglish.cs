namespace Mobbi.UI;

/// <summary>Hides the label on its object unless the app's language is English. For text without translations.</summary>
public class ShowOnlyInEnglish : Component
{
    UiLabel text = null!;

    protected override void OnCreated() => text = Object.Require<UiLabel>();

    protected override void OnEnabled() => text.IsEnabled = Languages.CurrentName == Languages.English;
}
