namespace Mobbi.Farm;

/// <summary>Food that the tractor delivers to the barnyard animals.</summary>
/// <param name="GetToyAfterBites">Returns the 3D model after 0 to 2 bites. The third bite finishes the food.</param>
/// <param name="Skin">Colour of the crumbs from the skin.</param>
/// <param name="Pulp">Colour of the crumbs from the flesh.</param>
sealed record BarnFood(Func<int, Toy> GetToyAfterBites, Colour Skin, Colour Pulp)
{
    public static readonly BarnFood[] All =
    [
        new(bites => Toy.Apple(bites: bites), Palette.Poppy, Palette.Milk),
        new(bites => Toy.Pear(bites: bites), Palette.Lime, Palette.Milk),
        new(Toy.Carrot, Palette.Carrot, Palette.Carrot),
        new(Toy.Strawberry, Palette.Poppy, Palette.Blossom),
        new(Toy.WatermelonSlice, Palette.Leaf, Palette.Poppy),
    ];
}
