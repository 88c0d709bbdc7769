using System.Text.RegularExpressions;

namespace Mobbi.UI;

/// <summary>
/// Removes the colour tags from the text of a label, if the <see cref="PlatformHider"/> on the same object applies to this platform.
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
