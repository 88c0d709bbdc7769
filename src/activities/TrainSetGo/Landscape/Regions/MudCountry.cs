using static Toybox.Toys.Toy;

namespace Mobbi.TrainSetGo;

/// <summary>Where pigs are happy, and why there is a wash further on.</summary>
static class MudCountry
{
    public static readonly Region Region = new()
    {
        Ground = (Palette.Straw.Mix(Stock.Timber, .3f), Palette.Straw.Mix(Stock.Timber, .48f)),
            Hedge = Palette.Leaf.Mix(Palette.Honey, .15f),
        Near = new(Palette.Lime.Mix(Palette.Honey, .15f), 2.5f, .7f), Middle = new(Palette.Leaf.Mix(Palette.Lime, .3f), 3.9f, 1),
    };

    public static void PigFarm(Plot plot)
    {
        plot.Beside(new(AppleTree(), -31, 9, 0, 1.4f), new(Person(Folk.Farmer), -24, 5.2f, 165), new(Wheelbarrow(), -21, 6, 70),
            new(Barn(Palette.Blossom, Palette.Milk, Palette.Berry), -12, 12, -8, .8f), new(HayRoll(), -4, 12), new(Tractor(), 20, 11, 240),
            new(Animal("goose"), 27, 5.5f, 220, 1.1f), new(Tree(), 32, 10, 0, 1.4f));
        Wallow(plot, "pig", -6, 6.5f, 1.35f);
        Wallow(plot, "piglet", 1, 6, 1.2f);
        Wallow(plot, "pig", 9, 8, 1.35f);
        Wallow(plot, "piglet", -22, -6.6f, .9f);
        Wallow(plot, "piglet", 6, -6.6f, .9f);
        plot.Beside(new(Bucket(), -8, -7, 0, .8f), new(PumpkinPlant(), 19, -6.5f), new(FruitCrate(), 30, -6.5f, 15));
        plot.Fence(-18, 14, 3.6f, Stock.Timber);
        Dress(plot);
    }

    public static void Puddles(Plot plot)
    {
        plot.KeepClearForIncident();
        Wallow(plot, "pig", -28, 6, 1.35f);
        Wallow(plot, "duck", -20, 5, 1.1f);
        Wallow(plot, "hippo", 22, 6, 1.3f);
        Wallow(plot, "pig", -6, 10.5f, 1.3f);
        Wallow(plot, "piglet", 5, 10, 1.2f);
        Wallow(plot, "frog", -24, -6.6f, .9f);
        Wallow(plot, "duckling", 24, -6.6f, .9f);
        plot.Beside(new(Tree(), -23, 11, 0, 1.4f), new(Person(Folk.Otto), 29, 4.5f, 200), new(Poplar(), 32, 9, 0, 1.4f));
        plot.On(Hills.Near, (Barn(), 8, .36f));
        Dress(plot);
    }

    public static void Diggings(Plot plot)
    {
        plot.Beside(new(Bulldozer(), -24, 7, 110, .9f) { Works = true }, new(Dune(6, Stock.Soil), -17, 7, 0, 1.3f),
            new(Poplar(), -12, 11, 0, 1.4f), new(Person(Folk.Builder), -9, 4.5f, 175), new(RoadBarrier(), -5, 4.2f),
            new(Digger(), 3, 8, 115) { Works = true }, new(Dune(6, Stock.Soil), 11, 9, 0, 1.6f), new(TrafficCone(), 13, 4),
            new(Dumper(), 21, 9, 235, .85f), new(Tree(), 31, 10, 0, 1.4f));
        Wallow(plot, "dog", 28, 4.8f, 1);
        Wallow(plot, "worm", -26, -6.6f, .9f);
        Wallow(plot, "piglet", 16, -6.6f, .9f);
        plot.Beside(new(Dune(6, Stock.Soil), -11, -6.4f, 0, .5f), new(Animal("mole"), -11, -6.8f, 170, .9f), new(TrafficCone(), 2, -6.8f),
            new(Boulder(), 29, -6.8f, 0, .6f));
        Dress(plot);
    }

    static void Wallow(Plot plot, string who, float x, float z, float size) =>
        plot.Beside(new(Landmarks.Puddle, x, z, Size: size), new(Animal(who), x, z, x < 0 ? 145 : 215, size));

    static void Dress(Plot plot)
    {
        plot.Background(9, Stock.Trees);
        plot.Wood(Hills.Near, 7, .6f, Poplar(), HayRoll(), Tree());
        plot.Wood(Hills.Middle, 8, .5f, Stock.Trees);
        plot.Wood(Hills.Far, 6, .42f, Fir());
        plot.Foreground(Grass(), Daffodil(), Grass(Palette.Lime), Stone(kind: 1), Grass(), Daisy());
    }
}
