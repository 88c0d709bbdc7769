namespace Toybox;

/// <summary>
/// Extension methods that add buttons to a user interface, for example <c>rect.AddRoundButton("Home", UiTextures.House, Palette.Poppy)</c>.
/// </summary>
public static class UiButtonPrefabs
{
    // Dimensions of a round button, as fractions of its size. The sign is slightly above the centre.
    const float TouchMarginFraction = .15f;
    const float SignFraction = .56f;
    const float SignLift = .025f;

    // Height of the text on a button, as a fraction of the button's height.
    const float TextHeightFraction = .42f;

    const float TextButtonTouchMargin = 12;

    static readonly UiInsets textMargins = new(Left: 20, Bottom: 16, Right: 20, Top: 8);

    /// <summary>Adds a round button with a white icon.</summary>
    public static UiButton AddRoundButton(this UiRect parent, string name, Texture icon, Colour colour, float size = 120,
        Vector2 position = default, Vector2? anchor = null) =>
        parent.AddRoundIcon(name, icon, colour, size, position, anchor).Add<UiButton>();

    /// <summary>Adds a white icon on a coloured disc, which looks like a round button but cannot be clicked.</summary>
    public static UiRect AddRoundIcon(this UiRect parent, string name, Texture icon, Colour colour, float size = 120,
        Vector2 position = default, Vector2? anchor = null)
    {
        var rect = parent.AddChild(name, new(size), position, anchor);
        rect.Add<UiImage>(image =>
        {
            image.Texture = UiTextures.Disc;
            image.Colour = colour;
            image.TouchMargin = size * TouchMarginFraction;
        });
        rect.AddChild("Sign", new(size * SignFraction), new(0, size * SignLift)).Add<UiImage>(image =>
        {
            image.Texture = icon;
            image.ReceivesTouches = false;
        });
        return rect;
    }

    /// <summary>Adds a button with a text label.</summary>
    public static UiButton AddTextButton(this UiRect parent, string name, string text, Colour colour, Vector2 size,
        Vector2 position = default, Vector2? anchor = null)
    {
        var plate = parent.AddPanel(name, colour, size, position, anchor);
        plate.TouchMargin = TextButtonTouchMargin;
        plate.Rect.AddChild("Text").FillParent(textMargins).Add<UiLabel>(label =>
        {
            label.Text = text;
            label.FontSize = size.Y * TextHeightFraction;
            label.IsBold = true;
            label.ShrinksToFit = true;
            label.Colour = Palette.Milk;
        });
        return plate.Add<UiButton>();
    }
}
