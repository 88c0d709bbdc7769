namespace Toybox.Toys.Cards;

/// <summary>
/// Canvas and object pool for playing cards. The origin is in the centre. Unless a reference size is set, the canvas is at least 2048 by
/// 1536 units.
/// </summary>
/// <example section="Games" seen="Farm/Pairs">`table.TakeCard&lt;T&gt;(…)` returns a `PlayingCard`</example>
public class CardTable : Component
{
    readonly List<PlayingCard> cards = [];

    public UiRect Rect => Object.GetOrAdd<UiRect>();

    /// <summary>Returns a card's position in a grid that is centred on the table and filled from the bottom left.</summary>
    public static Vector2 GetCardPosition(int index, int count, int columns, Vector2 size, Vector2 gap)
    {
        int rows = (count + columns - 1) / columns;
        float x = index % columns - (columns - 1) / 2f;
        float y = index / columns - (rows - 1) / 2f;
        return new Vector2(x, y) * (size + gap);
    }

    /// <summary>Takes a card from the object pool, or creates one if the pool is empty. The card starts off-screen.</summary>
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

    /// <summary>Returns all cards to the object pool, even those that are still moving.</summary>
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
