using ColorChoice = Mobbi.AirplaneAdventures.LoadsOfLuggageController.ColorChoice;

namespace Mobbi.AirplaneAdventures;

/// <summary>Chooses the luggage carts' colours for a level.</summary>
static class CartColours
{
    /// <summary>Returns a different random colour for each cart. Never combines red and coral, because they look too similar.</summary>
    /// <param name="excluded">Colours to exclude.</param>
    public static List<ColorChoice> Choose(int count, List<ColorChoice> excluded)
    {
        List<ColorChoice> remaining = [.. GetAllExcept(excluded)];
        List<ColorChoice> chosen = [];
        while (chosen.Count < count)
        {
            var colour = GameRandom.Pick(remaining);
            chosen.Add(colour);
            remaining.RemoveAll(other => other == colour || IsReddish(other) && IsReddish(colour));
        }
        return chosen;
    }

    /// <summary>
    /// Returns all luggage colours except the given ones. Avoids a hash set, which would be JIT-compiled for this enum in the frame in
    /// which the player enters.
    /// </summary>
    public static ColorChoice[] GetAllExcept(List<ColorChoice> excluded) =>
        Array.FindAll(LoadsOfLuggageController.colorChoices, colour => !excluded.Contains(colour));

    static bool IsReddish(ColorChoice colour) => colour is ColorChoice.Red or ColorChoice.Coral;
}
