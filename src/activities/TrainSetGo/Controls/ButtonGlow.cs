using Mobbi.UI;

namespace Mobbi.TrainSetGo;

/// <summary>How a driving button asks to be pressed: it melts into its glowing picture and back.</summary>
static class ButtonGlow
{
    const float Half = .5f;

    /// <param name="glow">A picture over the button, clear as long as nothing is asked.</param>
    public static GlideRow Glow(this UiButton button, UiImage glow, int rounds)
    {
        var image = button.The<UiImage>();
        var row = Glides.Row(glow);
        for (int i = 0; i < rounds; i++)
            row.Append(glow.FadeTo(1, Half)).Join(image.FadeTo(0, Half)).Append(glow.FadeTo(0, Half)).Join(image.FadeTo(1, Half));
        row.WhenKilled(() => (glow.Alpha, image.Alpha) = (0, 1));
        return row;
    }
}
