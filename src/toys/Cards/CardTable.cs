namespace Toybox.Toys.Cards;

/// <summary>
/// A canvas that cards lie on, counted from its middle; 2048 by 1536 at least, unless it has a size already. Cards that have gone are used
/// again.
/// </summary>
/// <example when="Plays by rules" seen="Farm/Pairs">`CardTable.Rent&lt;T&gt;()`, `PlayingCard`</example>
public class CardTable : Component
{
    readonly List<PlayingCard> cards = [];

    public UiRect Rect => Object.GetOrAdd<UiRect>();

    /// <summary>The middle of a card in a grid that is centred on the table and fills from the lower left.</summary>
    public static Vector2 PlaceOf(int index, int count, int columns, Vector2 size, Vector2 gap)
    {
        int rows = (count + columns - 1) / columns;
        return new Vector2(index % columns - (columns - 1) / 2f, index / columns - (rows - 1) / 2f) * (size + gap);
    }

    /// <summary>A card that waits out of sight to be dealt.</summary>
    public T Rent<T>(Texture? texture, Vector2 size, bool isFaceUp = false) where T : PlayingCard, new()
    {
        if (cards.Find(card => card is T && !card.Object.IsActive) is not T rented) cards.Add(rented = Rect.Add("Card").Object.Add<T>());
        rented.Object.IsActive = true;
        rented.Prepare(texture, size, isFaceUp);
        return rented;
    }

    public void Return(PlayingCard card) => card.Object.IsActive = false;

    /// <summary>Takes all cards away, whatever they are doing.</summary>
    public void ReturnAll() => cards.ForEach(Return);

    protected override void OnCreated()
    {
        // On a panel of another canvas it needs none of its own.
        if (Transform.Parent?.Object.GetAbove<UiRoot>() is not null) return;
        var canvas = Object.GetOrAdd<UiRoot>();
        canvas.ReferenceSize ??= new(2048, 1536);
        // Below the buttons that lead home and on.
        canvas.SortingOrder = -1;
    }
}
