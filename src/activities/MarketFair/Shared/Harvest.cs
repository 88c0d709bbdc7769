using static Mobbi.MarketFair.Fruit;
using static Mobbi.MarketFair.GardenVegetables;

namespace Mobbi.MarketFair;

/// <summary>All fruit and vegetables of the harvest fair.</summary>
static class Harvest
{
    public static IReadOnlyList<Vegetable> All { get; } = [Lemon, Carrot, Watermelon, Radish, Tomato, Strawberry, Pineapple, Broccoli];
}
