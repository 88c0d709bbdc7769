using Toybox.Toys.Cards;

namespace Mobbi.Treehouse;

/// <summary>Says whom the child has to find, and who hides where.</summary>
public sealed class BingoCard : AbstractBingoCard
{
    /// <summary>One for each window.</summary>
    public List<BingoItem> items = [];

    /// <summary>All are found. Nothing happens yet.</summary>
    public bool IsFull => bingoSquares.TrueForAll(static square => square.Dabbed);

    public bool IsFound(BingoItem item) => IsOnCardAndDabbed(item.ID);

    /// <summary>New pictures, and everybody hides anew. Whoever searches is neither on the card nor behind a window.</summary>
    public void ResetCard(SceneObject excludeOption)
    {
        var options = items[0].options;
        int except = options.FindIndex(option => string.Equals(option.Name, excludeOption.Name, StringComparison.OrdinalIgnoreCase));
        var chosen = Deal(options.Count, except);
        List<int> others = [.. Enumerable.Range(0, options.Count).Where(look => look != except && !chosen.Contains(look))];
        Chance.Shuffle(others);
        chosen.AddRange(others.Take(items.Count - chosen.Count));
        Hide(chosen, items);
        for (int i = 0; i < options.Count; i++) options[i].IsActive = chosen.Contains(i);
    }

    /// <summary>Those who are not found yet trade their windows.</summary>
    public void ShuffleItems()
    {
        var hidden = items.FindAll(item => !IsFound(item));
        Hide([.. hidden.Select(static item => item.ID)], hidden);
    }

    static void Hide(List<int> looks, List<BingoItem> behind)
    {
        Chance.Shuffle(looks);
        for (int i = 0; i < behind.Count; i++) behind[i].SetOption(looks[i]);
    }
}
