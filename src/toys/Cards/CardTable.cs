namespace Toybox.Toys.Cards;

/// <summary>
/// Canvas for playing cards, with its origin in the middle and an object pool for its cards. The canvas is at least 2048 by 1536 units
/// large, unless it already has a reference size.
/// </summary>
/// <example section="Games" seen="Farm/Pairs">`table.TakeCard&lt;T&gt;(…)` returns a `PlayingCard`</example>
public class CardTable : Component
{
    readonly List<PlayingCard> cards = [];

    public UiRect Rect => Object.GetOrAdd<UiRect>();

    /// <summary>
    /// Returns the position of a playing card in a grid. The grid is centred on the table and filled from the lower left.
    /// </summary>
    public static Vector2 GetCardPosition(int index, int count, int columns, Vector2 size, Vector2 gap)
    {
        int rows = (count + columns - 1) / columns;
        float x = index % columns - (columns - 1) / 2f;
        float y = index / columns - (rows - 1) / 2f;
        return new Vector2(x, y) * (size + gap);
    }

    /// <summary>Takes a playing card from the object pool, or creates a new card, and places it off the screen.</summary>
    public T TakeCard<T>(Texture? texture, Vector2 size, bool isFaceUp = false) where T : PlayingCard, new()
    {
        var card = (T?)cards.Find(card => card is T && !card.Object.IsActive);
        if (card is null)
        {
            card = Rect.AddChild("Card").Object.Add<T>();
            cards.Add(card);
        }
        card.Object.IsActive = true;
        card.SetUp(texture, size, isFaceUp);
        return card;
    }

    public void ReturnCard(PlayingCard card) => card.Object.IsActive = false;

    /// <summary>Returns all playing cards to the object pool, including cards that are still moving.</summary>
    public void ReturnAll() => cards.ForEach(ReturnCard);

    protected override void OnCreated()
    {
        // A card table inside another canvas uses that canvas, and needs none of its own.
        if (Transform.Parent?.Object.GetInParents<UiRoot>() is not null) return;
        var canvas = Object.GetOrAdd<UiRoot>();
        canvas.ReferenceSize ??= new(2048, 1536);
        // Draw the cards below the navigation buttons.
        canvas.SortingOrder = -1;
    }
}
