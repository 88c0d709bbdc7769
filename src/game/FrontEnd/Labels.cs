using Mobbi;

namespace Toybox.Game;

/// <summary>Extension methods for text labels in the menus.</summary>
static class Labels
{
    /// <summary>Formats the label as a heading: bold, and with a smaller font if the text is too long.</summary>
    public static UiLabel AsHeading(this UiLabel label)
    {
        label.IsBold = true;
        label.ShrinksToFit = true;
        return label;
    }

    /// <summary>Shows the translation of a localisation term. The text changes with the language of the app.</summary>
    public static UiLabel Localise(this UiLabel label, string term)
    {
        label.Object.Add<LocalisedLabel>(localised => localised.term = term);
        return label;
    }
}
