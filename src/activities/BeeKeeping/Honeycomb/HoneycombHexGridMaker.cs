using Toybox.Toys.Cards;

namespace Mobbi.BeeKeeping;

/// <summary>Deals the cards of the pairs game to random honeycomb cells, and places the queen bee in another cell.</summary>
public sealed class HoneycombHexGridMaker : Component
{
    const float WideAspect = 2;

    // Scale of a card relative to its honeycomb cell.
    const float CardScale = .97f;

    // Time in which the queen bee appears or disappears, in seconds.
    const float QueenScaleSeconds = .3f;

    public CardTable table = null!;

    /// <summary>Centres of all honeycomb cells, in world space.</summary>
    public List<Vector3> tiles = [];

    /// <summary>Distance from the centre of a honeycomb cell to its corners, in world units.</summary>
    public float cellRadius;

    /// <summary>Card pictures, indexed by <see cref="CardType"/>.</summary>
    public List<Texture> sprites = [];

    /// <summary>Parent of the queen bee, which appears with the cards and disappears with them.</summary>
    public Transform queen = null!;

    readonly List<BKCard> cards = [];

    // Picture of the first pair in the next deal.
    CardType firstCardType;

    public IReadOnlyList<BKCard> Cards => cards;

    public void Clear()
    {
        cards.Clear();
        table.ReturnAll();
        queen.Object.IsActive = false;
    }

    /// <summary>Makes the cards and the queen bee disappear. Called when the player has found all pairs.</summary>
    public void Shrink()
    {
        foreach (var card in cards) card.Shrink();
        queen.ScaleTo(0, QueenScaleSeconds);
    }

    /// <summary>Deals new cards for the pairs game. The first pair has the same picture as the last pair of the previous deal.</summary>
    /// <returns>Number of pairs dealt. In a narrow window, there may not be room for all of them.</returns>
    public int UpdateGameBoard(int pairs)
    {
        Clear();
        if (Camera.Main is not { } camera) return 0;
        var visibleCells = tiles.FindAll(cell => IsCellVisible(camera, cell));
        GameRandom.Shuffle(visibleCells);
        // One cell is for the queen bee.
        int pairCount = Math.Min(pairs, (visibleCells.Count - 1) / 2);
        if (pairCount <= 0) return 0;
        DealCards(camera, visibleCells[..(2 * pairCount)]);
        PlaceQueen(visibleCells[2 * pairCount]);
        return pairCount;
    }

    // Whether a honeycomb cell is completely on the screen, and not too close to the buttons.
    static bool IsCellVisible(Camera camera, Vector3 cell)
    {
        var viewportPosition = camera.ToViewport(cell);
        // A tap that misses a card beside an arrow button would change the scene.
        bool isBesideArrow = viewportPosition.Y is > .45f and < .65f;
        bool isWideScreen = Screen.Size.X / Screen.Size.Y >= WideAspect;
        float margin = isBesideArrow || isWideScreen ? .2f : .1f;
        return viewportPosition.X > margin && viewportPosition.X < 1 - margin && viewportPosition.Y is > .1f and < .8f;
    }

    // Places a card in each of the given honeycomb cells. Two consecutive cards are a pair.
    void DealCards(Camera camera, List<Vector3> cells)
    {
        var cardSize = GetCardSize(camera, cells[0]);
        for (int i = 0; i < cells.Count; i++)
        {
            int pairIndex = i / 2;
            int cardType = ((int)firstCardType + pairIndex) % sprites.Count;
            var card = table.TakeCard<BKCard>(sprites[cardType], cardSize);
            card.PlaceInCell((CardType)cardType, ToTablePosition(camera, cells[i]));
            cards.Add(card);
        }
        firstCardType = cards[^1].Type;
    }

    Vector2 GetCardSize(Camera camera, Vector3 cell)
    {
        var centre = ToTablePosition(camera, cell);
        var corner = ToTablePosition(camera, cell.Add(y: cellRadius));
        float radius = Vector2.Distance(corner, centre);
        // Size of a regular hexagon with the radius 1 and a corner at the top.
        Vector2 hexagonSize = new(MathF.Sqrt(3), 2);
        return hexagonSize * radius * CardScale;
    }

    // Converts a position from world space to the local space of the canvas with the cards.
    Vector2 ToTablePosition(Camera camera, Vector3 position) => table.Rect.PixelToLocal(camera.ToScreen(position).AsVector2()) ?? default;

    void PlaceQueen(Vector3 cell)
    {
        // Distance of the queen below the centre of her cell, relative to the radius of the cell.
        const float RelativeDepth = .78f;
        queen.Position = cell with { Z = queen.Position.Z } - new Vector3(0, cellRadius * RelativeDepth, 0);
        queen.Object.IsActive = true;
        Tweening.Kill(queen);
        queen.LocalScale = default;
        queen.ScaleTo(1, QueenScaleSeconds).WithEase(Ease.OutBack);
    }
}
