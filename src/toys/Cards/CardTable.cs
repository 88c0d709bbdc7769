namespace Toybox.Toys.Cards;

/// <summary>
/// Canvas for playing cards, with its origin in the middle. Unless the canvas already has a reference size, it is at least 2048 by 1536
/// units large. Cards come from an object pool.
/// </summary>
/// <example section="Games" seen="Farm/Pairs">`table.Rent&lt;T&gt;(…)` returns a `PlayingCard`</example>
public class CardTable : Component
{
    readonly List<PlayingCard> cards = [];

    public UiRect Rect => Object.GetOrAdd<UiRect>();

    /// <summary>Returns the centre of a card in a grid that is centred on the table and filled from the lower left.</summary>
    public static Vector2 PlaceOf(int index, int count, int columns, Vector2 size, Vector2 gap)
    {
        int rows = (count + columns - 1) / columns;
        return new Vector2(index % columns - (columns - 1) / 2f, index / columns - (rows - 1) / 2f) * (size + gap);
    }

    /// <summary>Takes a card from the pool and places it off the screen.</summary>
    public T Rent<T>(Texture? texture, Vector2 size, bool isFaceUp = false) where T : PlayingCard, new()
    {
        var rented = (T?)cards.Find(card => card is T && !card.Object.IsActive);
        if (rented is null)
        {
            rented = Rect.Add("Card").Object.Add<T>();
            cards.Add(rented);
        }
        rented.Object.IsActive = true;
        rented.Prepare(texture, size, isFaceUp);
        return rented;
    }

    public void Return(PlayingCard card) => card.Object.IsActive = false;

    /// <summary>Returns all cards to the pool, even while they are moving.</summary>
    public void ReturnAll() => cards.ForEach(Return);

    protected override void OnCreated()
    {
        // A table on a panel of another canvas does not need its own.
        if (Transform.Parent?.Object.GetAbove<UiRoot>() is not null) return;
        var canvas = Object.GetOrAdd<UiRoot>();
        canvas.ReferenceSize ??= new(2048, 1536);
        // Below the navigation buttons.
        canvas.SortingOrder = -1;
    }
}
