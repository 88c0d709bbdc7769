namespace Toybox.Toys.Cards;

/// <summary>
/// A card with the pictures of some who are to be found. <c>canvas.Rect.AddBingoCard&lt;MyCard&gt;(pictures, 3, Palette.Ocean)</c> draws
/// it,
/// <see cref="Deal"/> gives it other pictures, and <see cref="DabBingoSquare"/> stamps one.
/// </summary>
/// <example when="Plays by rules" seen="OnTheRoad/Trip">
/// `canvas.Rect.AddBingoCard&lt;MyCard&gt;(portraits, squares, colour)`; who is to be found is an `AbstractBingoItem`
/// </example>
public abstract class AbstractBingoCard : Component
{
    public List<BingoSquare> bingoSquares = [];

    public bool IsOnCard(int look) => bingoSquares.Exists(square => square.ItemID == look);

    public bool IsOnCardAndDabbed(int look) => bingoSquares.Exists(square => square.ItemID == look && square.Dabbed);

    /// <summary>Stamps the first square that shows this look and has no stamp yet.</summary>
    /// <returns>Whether there was one.</returns>
    public bool DabBingoSquare(int look)
    {
        if (bingoSquares.Find(square => square.ItemID == look && !square.Dabbed) is not { } square) return false;
        square.Dab();
        return true;
    }

    /// <summary>Whether all squares are stamped. Then they sparkle.</summary>
    public bool Bingo()
    {
        if (!bingoSquares.TrueForAll(static square => square.Dabbed)) return false;
        foreach (var square in bingoSquares) square.Bingo();
        return true;
    }

    /// <summary>Gives every square another picture, and takes the stamps away. Nobody is on the card twice.</summary>
    /// <param name="looks">How many there are.</param>
    /// <param name="except">One that is not to be found this time.</param>
    /// <returns>The looks on the card, in the order of the squares.</returns>
    protected List<int> Deal(int looks, int except = -1)
    {
        List<int> pile = [.. Enumerable.Range(0, looks).Where(look => look != except)];
        if (pile.Count < bingoSquares.Count)
            throw new InvalidOperationException($"{looks} looks are too few for {bingoSquares.Count} squares.");
        Chance.Shuffle(pile);
        pile.RemoveRange(bingoSquares.Count, pile.Count - bingoSquares.Count);
        for (int i = 0; i < pile.Count; i++)
        {
            bingoSquares[i].SetItem(pile[i]);
            bingoSquares[i].SetUp();
        }
        return pile;
    }
}
