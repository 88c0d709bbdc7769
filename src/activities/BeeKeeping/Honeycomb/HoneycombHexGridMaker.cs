using Toybox.Toys.Cards;

namespace Mobbi.BeeKeeping;

/// <summary>Lays the cards on cells of the comb, and leaves one to the queen.</summary>
public sealed class HoneycombHexGridMaker : Component
{
    const float WideAspect = 2;

    readonly List<BKCard> cards = [];

    public CardTable table = null!;

    /// <summary>The middle of each cell in the world.</summary>
    public List<Vector3> tiles = [];

    /// <summary>From the middle of a cell to its uppermost corner, in the world.</summary>
    public float cellRadius;

    /// <summary>By their type.</summary>
    public List<Texture> sprites = [];

    public Transform queen = null!;

    CardType cardType;

    public IReadOnlyList<BKCard> Cards => cards;

    public void Clear()
    {
        cards.Clear();
        table.ReturnAll();
        queen.Object.IsActive = false;
    }

    /// <summary>A new board. It begins with the picture that the last one has ended with.</summary>
    public void UpdateGameBoard(int pairs)
    {
        Clear();
        if (Camera.Main is not { } camera) return;
        var cells = tiles.FindAll(position => IsPositionVisible(camera, position));
        Chance.Shuffle(cells);
        float unit = Vector2.Distance(ToTablePosition(camera, cells[0].Add(y: cellRadius)), ToTablePosition(camera, cells[0]));
        var size = new Vector2(MathF.Sqrt(3), 2) * unit * .97f;
        for (int i = 0; i < 2 * pairs; i++)
        {
            if (i > 0 && i % 2 == 0) cardType = (CardType)(((int)cardType + 1) % sprites.Count);
            var card = table.Rent<BKCard>(sprites[(int)cardType], size);
            card.PlaceInCell(cardType, ToTablePosition(camera, cells[i]));
            cards.Add(card);
        }
        queen.Position = cells[2 * pairs] with { Z = queen.Position.Z } - new Vector3(0, cellRadius * .78f, 0);
        queen.Object.IsActive = true;
    }

    /// <summary>Well inside the picture, and clear of the buttons.</summary>
    static bool IsPositionVisible(Camera camera, Vector3 position)
    {
        var fraction = camera.ToViewport(position);
        // A finger that missed a card right beside an arrow would turn the page.
        bool isAtArrows = fraction.Y is > .45f and < .65f;
        float side = isAtArrows || Screen.Size.X / Screen.Size.Y >= WideAspect ? .2f : .1f;
        return fraction.X > side && fraction.X < 1 - side && fraction.Y is > .1f and < .8f;
    }

    Vector2 ToTablePosition(Camera camera, Vector3 position) => table.Rect.ToLocal(camera.ToScreen(position).AsVector2()) ?? default;
}
