using Mobbi;

namespace Toybox.Game;

/// <summary>Extension methods for the labels of the front end.</summary>
static class Labels
{
    /// <summary>Makes the text bold, and shrinks it if it does not fit.</summary>
    public static UiLabel AsHeading(this UiLabel label)
    {
        label.IsBold = true;
        label.ShrinksToFit = true;
        return label;
    }

    /// <summary>Shows the text for a localisation term in the current language.</summary>
    public static UiLabel Localise(this UiLabel label, string term)
    {
        label.Object.Add<LocalisedLabel>(localised => localised.term = term);
        return label;
    }
}
