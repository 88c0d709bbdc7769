using Toybox.Toys.Cards;

namespace Mobbi.Treehouse;

/// <summary>Bingo card with the pictures that the player has to find. Also decides what hides behind which window.</summary>
public sealed class BingoCard : AbstractBingoCard
{
    /// <summary>Windows of the house, which hide the pictures on the card.</summary>
    public List<BingoItem> items = [];

    /// <summary>Whether the player has found every picture on the card.</summary>
    public bool IsFull => bingoSquares.TrueForAll(static square => square.IsDabbed);

    public bool IsFound(BingoItem item) => IsOnCardAndDabbed(item.ID);

    /// <summary>Deals new pictures to the card, and hides a new set of animals, objects and figures behind the windows.</summary>
    /// <param name="excludeOption">Figure that is the searcher in this round. It appears neither on the card nor behind a window.</param>
    public void ResetCard(SceneObject excludeOption)
    {
        var options = items[0].options;
        int excluded = options.FindIndex(option => string.Equals(option.Name, excludeOption.Name, StringComparison.OrdinalIgnoreCase));
        var hidden = DealItems(options.Count, excluded);
        List<int> others = [.. Enumerable.Range(0, options.Count).Where(option => option != excluded && !hidden.Contains(option))];
        GameRandom.Shuffle(others);
        hidden.AddRange(others.Take(items.Count - hidden.Count));
        Hide(hidden, items);
        for (int i = 0; i < options.Count; i++) options[i].IsActive = hidden.Contains(i);
    }

    static void Hide(List<int> options, List<BingoItem> windows)
    {
        GameRandom.Shuffle(options);
        for (int i = 0; i < windows.Count; i++) windows[i].SetOption(options[i]);
    }

    /// <summary>Shuffles the animals, objects and figures that have not been found yet between their windows.</summary>
    public void ShuffleItems()
    {
        var unfoundItems = items.FindAll(item => !IsFound(item));
        Hide([.. unfoundItems.Select(static item => item.ID)], unfoundItems);
    }
}
