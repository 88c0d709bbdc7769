using Mobbi.UI;
using Mobbi;
using SkiaSharp;

namespace Toybox.Game;

/// <summary>Extension methods that add arrow buttons and localised text buttons to a page.</summary>
static class PageButtons
{
    public static UiButton AddTermButton(this UiRect parent, string name, string term, Colour colour, Vector2 size,
        Vector2 position = default, Vector2? anchor = null)
    {
        var button = parent.AddTextButton(name, "", colour, size, position, anchor);
        if (term != "") button.GetLabel().Localise(term);
        return button;
    }

    /// <summary>Returns the label of a text button, such as one added by <see cref="AddTermButton"/>.</summary>
    public static UiLabel GetLabel(this UiButton button) => button.Object.Find("Text")!.Get<UiLabel>()!;

    /// <summary>Adds an arrow button at the right edge of a UI element.</summary>
    /// <param name="angle">Rotation of the arrow, in degrees. At 0, it points down.</param>
    public static UiRect AddArrow(this UiRect parent, Colour colour, float angle)
    {
        const float Size = 56, Margin = 22;
        var arrow = parent.AddChild("Arrow", new(Size), anchor: new(1, .5f));
        arrow.IgnoresLayout = true;
        arrow.Transform.LocalEulerAngles = new(0, 0, angle);
        arrow.Pivot = new(.5f);
        arrow.AnchoredPosition = new(-Margin - Size / 2, 0);
        arrow.Add<UiImage>(image =>
        {
            image.Colour = RgbaColour.Clear;
            image.TouchMargin = 16;
        });
        var sign = arrow.AddChild("Sign", new(44));
        sign.Transform.LocalEulerAngles = new(0, 0, -90);
        sign.Add<UiImage>().SetIcon(UiTextures.Arrow, colour);
        arrow.Add<UiButton>();
        return arrow;
    }
}
