namespace Mobbi.UI;

/// <summary>Extension methods that add standard dialog elements to a panel: text, buttons and a close button.</summary>
static class DialogPanelExtensions
{
    static readonly Vector2 textSize = new(680, 196);
    static readonly Vector2 buttonSize = new(280, 112);

    // Distance between the centre of the text and the centre of the panel, in canvas units. The text leaves room for the buttons.
    const float TextElevation = 43;

    // Distance between the buttons and the lower edge of the panel, in canvas units.
    const float ButtonMargin = 44;

    /// <summary>Adds the text of a dialog. The font shrinks until the text fits.</summary>
    /// <param name="fontSize">Maximum font size.</param>
    public static UiLabel AddDialogText(this UiRect panel, float fontSize = 40)
    {
        var text = panel.AddLabel("Text", "", fontSize, textSize, new(0, TextElevation));
        text.ShrinksToFit = true;
        return text;
    }

    /// <summary>Adds a button at the bottom of the dialog.</summary>
    /// <param name="term">Translation key of the button's text. Empty if the text is set later.</param>
    /// <param name="x">Horizontal offset from the centre of the panel, in canvas units.</param>
    public static UiButton AddDialogButton(this UiRect panel, string name, string term, Colour colour, float x)
    {
        var button = panel.AddTextButton(name, "", colour, buttonSize, new(x, ButtonMargin), new(.5f, 0));
        if (term != "")
            button.Object.RequireInChildren<UiLabel>(includeInactive: true).Object.Add<LocalisedLabel>(label => label.term = term);
        return button;
    }

    /// <summary>Adds a round close button in the top right corner of the dialog.</summary>
    public static UiButton AddCloseButton(this UiRect panel) =>
        panel.AddRoundButton("Cross", UiTextures.Cross, Palette.Poppy, size: 84, new(14, 14), new(1, 1));
}
