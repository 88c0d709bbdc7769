namespace Toybox.Toys.Cards;

/// <summary>
/// Base class for bingo cards, which show characters for the player to find. <c>canvas.Rect.AddBingoCard&lt;MyCard&gt;(pictures, 3,
/// Palette.Ocean)</c> creates a card, <see cref="DealItems"/> assigns new pictures to its squares, and <see cref="DabBingoSquare"/> stamps
/// a square. In all methods, an item is the index of a picture.
/// </summary>
/// <example section="Games" seen="OnTheRoad/Trip">
/// `canvas.Rect.AddBingoCard&lt;T&gt;(portraits, squares, colour)`. Objects to find derive from `AbstractBingoItem`
/// </example>
public abstract class AbstractBingoCard : Component
{
    public List<BingoSquare> bingoSquares = [];

    public bool IsOnCard(int itemId) => bingoSquares.Exists(square => square.ItemID == itemId);

    public bool IsOnCardAndDabbed(int itemId) => bingoSquares.Exists(square => square.ItemID == itemId && square.IsDabbed);

    /// <summary>Stamps the first unstamped square with the given picture.</summary>
    /// <param name="itemId">Index of the picture.</param>
    /// <returns>Whether a square was stamped.</returns>
    public bool DabBingoSquare(int itemId)
    {
        var openSquare = bingoSquares.Find(square => square.ItemID == itemId && !square.IsDabbed);
        if (openSquare is null) return false;
        openSquare.Dab();
        return true;
    }

    /// <summary>Checks for bingo: if all squares are stamped, plays their particle effects and returns true.</summary>
    public bool TryCelebrateBingo()
    {
        if (!bingoSquares.TrueForAll(static square => square.IsDabbed)) return false;
        foreach (var square in bingoSquares) square.PlayBingoEffect();
        return true;
    }

    /// <summary>Deals a new card: removes all stamps and assigns a different random picture to each square.</summary>
    /// <param name="itemCount">Number of pictures to choose from.</param>
    /// <param name="excludedItem">Index of a picture to leave out, or -1 to allow all pictures.</param>
    /// <returns>Indices of the dealt pictures, in the order of the squares.</returns>
    protected List<int> DealItems(int itemCount, int excludedItem = -1)
    {
        List<int> candidates = [.. Enumerable.Range(0, itemCount).Where(item => item != excludedItem)];
        if (candidates.Count < bingoSquares.Count)
            throw new InvalidOperationException($"{itemCount} pictures are too few for {bingoSquares.Count} squares.");
        GameRandom.Shuffle(candidates);
        var dealtItems = candidates.GetRange(0, bingoSquares.Count);
        foreach (var (square, item) in bingoSquares.Zip(dealtItems))
        {
            square.SetItem(item);
            square.SetUp();
        }
        return dealtItems;
    }
}
