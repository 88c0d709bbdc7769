using System.Text.RegularExpressions;

namespace Mobbi.UI;

/// <summary>
/// Strips the colour tags from the text of a label on the platforms selected in the <see cref="PlatformHider"/> of the same object.
/// </summary>
public partial class ColorTagRemover : Component
{
    protected override void OnCreated()
    {
        if (Object.Get<PlatformHider>() is { ShouldHide: true } && Object.Get<UiLabel>() is { } text)
            text.Text = ColourTags().Replace(text.Text, "$1");
    }

    [GeneratedRegex("<color=.*?>(.*?)<\\/color>")]
    private static partial Regex ColourTags();
}
