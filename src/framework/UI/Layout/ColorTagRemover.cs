using System.Text.RegularExpressions;

namespace Mobbi.UI;

/// <summary>Leaves a text without colours where its <see cref="PlatformHider"/> would hide things.</summary>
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
