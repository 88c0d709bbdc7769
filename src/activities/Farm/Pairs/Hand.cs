using Toybox.Toys.Cards;

namespace Mobbi.Farm;

/// <summary>Cards of one hand in the matching game, and their layout: a centred grid, filled from the lower left.</summary>
public sealed record Hand(IReadOnlyList<Card.CardData> Cards, int Columns, Vector2 CardSize)
{
    Vector2 Spacing
    {
        get
        {
            bool hasRoomBetweenRows = Columns == 4 && Cards.Count == 8;
            return new(Columns == 2 ? 180 : 60, hasRoomBetweenRows ? 120 : 80);
        }
    }

    public Vector2 GetPosition(int index) => CardTable.GetCardPosition(index, Cards.Count, Columns, CardSize, Spacing);
}
