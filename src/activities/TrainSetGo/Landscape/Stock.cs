namespace Mobbi.TrainSetGo;

/// <summary>Assortments that several regions draw on. Nothing is built before one of them asks.</summary>
static class Stock
{
    public static readonly Colour Road = Palette.Milk.Mix(Palette.Night, .52f), Paving = Palette.Straw.Mix(Palette.Milk, .35f),
        Soil = Palette.Cocoa.Mix(Palette.Straw, .3f),
        Timber = Palette.Cocoa.Mix(Palette.Carrot, .4f);

    static readonly (Colour Walls, Colour Roof, Colour Door)[] paints =
        [(Palette.Blossom, Palette.Poppy, Palette.Ocean), (Palette.Sky, Palette.Ocean, Palette.Honey),
            (Palette.Honey, Palette.Berry, Palette.Lagoon), (Palette.Carrot, Palette.Lagoon, Palette.Milk),
            (Palette.Milk, Palette.Carrot, Palette.Poppy)];

    public static Toy[] WildFlowers => [Toy.Daisy(), Toy.Grass(), Toy.Flower(Palette.Poppy), Toy.Flower(), Toy.Grass(), Toy.Bluebell()];

    public static Toy[] GardenFlowers => [Toy.Tulip(), Toy.Daffodil(), Toy.Grass(), Toy.Tulip(Palette.Blossom), Toy.Daisy(), Toy.Grass()];

    public static Toy[] Trees => [Toy.Tree(), Toy.Poplar(), Toy.Tree(Palette.Leaf.Mix(Palette.Lime, .55f))];

    public static Toy[] Shrubs => [Toy.Bush(), Toy.Daisy(), Toy.Bush(Palette.Leaf.Mix(Palette.Lime, .4f), 1), Toy.Flower(Palette.Poppy)];

    public static Toy Cottage(int kind)
    {
        var (walls, roof, door) = paints[kind % paints.Length];
        return Toy.House(walls.Mix(Palette.Milk, .45f), roof, door);
    }

    public static Toy TownHouse(int kind)
    {
        var (walls, roof, door) = paints[kind % paints.Length];
        return Toy.TownHouse(walls.Mix(Palette.Milk, .4f), roof, door);
    }

    public static Toy[] TownHouses => [.. Enumerable.Range(0, paints.Length).Select(TownHouse)];
}
