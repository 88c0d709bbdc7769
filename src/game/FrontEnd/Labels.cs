using Mobbi;

namespace Toybox.Game;

/// <summary>Extension methods for menu text labels.</summary>
static class Labels
{
    /// <summary>Styles a label as a heading: bold, with a font size that shrinks to fit.</summary>
    public static UiLabel AsHeading(this UiLabel label)
    {
        label.IsBold = true;
        label.ShrinksToFit = true;
        return label;
    }

    /// <summary>Shows the localised text for a localisation key. The text updates when the app's language changes.</summary>
    public static UiLabel Localise(this UiLabel label, string term)
    {
        label.Object.Add<LocalisedLabel>(localised => localised.term = term);
        return label;
    }
}
