using Toybox.Toys.Cards;

namespace Mobbi.Farm;

/// <summary>One deal of cards, and where they lie: in a grid around the middle of the table, which fills from the lower left.</summary>
public sealed record Hand(IReadOnlyList<Card.CardData> Cards, int Columns, Vector2 CardSize)
{
    Vector2 Spacing => new(Columns == 2 ? 180 : 60, Columns == 4 && Cards.Count == 8 ? 120 : 80);

    public Vector2 PlaceOf(int index) => CardTable.PlaceOf(index, Cards.Count, Columns, CardSize, Spacing);
}
