namespace Mobbi.UI;

/// <summary>For a text that nobody has translated.</summary>
public class ShowOnlyInEnglish : Component
{
    UiLabel text = null!;

    protected override void OnCreated() => text = Object.Require<UiLabel>();

    protected override void OnEnabled() => text.IsEnabled = Languages.Current == "English";
}
