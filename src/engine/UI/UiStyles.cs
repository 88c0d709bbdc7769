namespace Toybox;

/// <summary>Extension methods for panels, fields and progress bars that look like moulded plastic.</summary>
public static class UiStyles
{
    // Height of a field whose texture is not scaled, in units. Its rounded corners take up the whole height.
    static float FieldHeight => UiTextures.FieldSlices.Sum.Y;

    /// <summary>Styles an image as a raised panel.</summary>
    public static void StyleAsPanel(this UiImage image, Colour colour)
    {
        image.Texture = UiTextures.Panel;
        image.Slices = UiTextures.PanelSlices;
        image.SliceScale = .5f;
        image.Colour = colour;
    }

    /// <summary>Styles an image as a flat, recessed background, for example for a text field.</summary>
    public static void StyleAsField(this UiImage image, Colour colour, float scale)
    {
        image.Texture = UiTextures.Field;
        image.Slices = UiTextures.FieldSlices;
        image.SliceScale = scale;
        image.Colour = colour;
    }

    /// <summary>Adds a progress bar. Set its progress with the <see cref="UiImage.FillAmount"/> of the returned image.</summary>
    public static UiImage AddProgressBar(this UiRect parent, string name, Colour colour, Vector2 size, Vector2 position = default,
        Vector2? anchor = null)
    {
        const float BorderFraction = .12f;
        const float FillingFraction = 1 - 2 * BorderFraction;
        var groove = parent.AddChild(name, size, position, anchor);
        groove.Add<UiImage>(image => image.StyleAsField(Palette.Straw, size.Y / FieldHeight)).ReceivesTouches = false;
        return groove.AddChild("Filling").FillParent(new(size.Y * BorderFraction)).Add<UiImage>(image =>
        {
            image.StyleAsField(colour, size.Y * FillingFraction / FieldHeight);
            image.ReceivesTouches = false;
        });
    }
}
