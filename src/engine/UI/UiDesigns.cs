namespace Toybox;

/// <summary>Ready parts for screens: <c>rect.AddRoundButton("Home", UiPictures.House, Palette.Poppy)</c>.</summary>
public static class UiDesigns
{
    /// <summary>A plate to put other things on.</summary>
    public static UiImage AddPanel(this UiRect on, string name, Colour colour, Vector2 size, Vector2 at = default, Vector2? anchor = null) =>
        on.Add(name, size, at, anchor).With<UiImage>(image => image.ShowPlate(colour));

    public static UiLabel AddLabel(this UiRect on, string name, string text, float size, Vector2 room, Vector2 at = default, Vector2? anchor = null) =>
        on.Add(name, room, at, anchor).With<UiLabel>(label => (label.Text, label.Size) = (text, size));

    /// <summary>A round plate with a white sign.</summary>
    public static UiButton AddRoundButton(this UiRect on, string name, Picture sign, Colour colour, float size = 120, Vector2 at = default,
        Vector2? anchor = null)
    {
        var rect = on.Add(name, new(size), at, anchor);
        rect.With<UiImage>(image => (image.Picture, image.Colour, image.TouchMargin) = (UiPictures.Disc, colour, size * .15f));
        rect.Add("Sign", new(size * .56f), new(0, size * .025f)).With<UiImage>(image => (image.Picture, image.ReceivesTouches) = (sign, false));
        return rect.With<UiButton>();
    }

    /// <summary>A plate with a word on it.</summary>
    public static UiButton AddTextButton(this UiRect on, string name, string text, Colour colour, Vector2 size, Vector2 at = default,
        Vector2? anchor = null)
    {
        var plate = on.AddPanel(name, colour, size, at, anchor);
        plate.TouchMargin = 12;
        plate.Rect.Add("Text").Fill(new(20, 16, 20, 8)).With<UiLabel>(label =>
            (label.Text, label.Size, label.IsBold, label.Fits, label.Colour) = (text, size.Y * .42f, true, true, Palette.Milk));
        return plate.With<UiButton>();
    }

    /// <summary>Gives an image the look of a plate.</summary>
    public static void ShowPlate(this UiImage image, Colour colour) =>
        (image.Picture, image.Slices, image.SliceScale, image.Colour) = (UiPictures.Plate, UiPictures.PlateSlices, .5f, colour);
}
