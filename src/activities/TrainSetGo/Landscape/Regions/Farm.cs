/*
 * Sets out three farm scenes: a yard, vegetable gardens and a level stretch with grazing animals.
 * Each lays any special ground, places its toys by hand, and then hands the plot to Meadows.Dress,
 * which plants the trees, shrubs and flowers. Changes to that method therefore show here too.
 */
using static Toybox.Toys.Toy;

namespace Mobbi.TrainSetGo;

/// <summary>A red barn, its animals, and its vegetables.</summary>
static class Farm
{
    /// <summary>
    /// Only the middle ridge is set; everything else keeps the defaults of Region.
    /// </summary>
    public static readonly Region Region = new() { Middle = new(Palette.Leaf.Mix(Palette.Honey, .25f), 3.9f, .9f) };

    public static void Yard(Plot plot)
    {
        plot.Floor.Lay(Backdrops.Sand(.2f), (-12, 16), (12, 24));
        // The hay is a pile: two rolls at x 10 and 12.1, a third midway at 11.05 and 1.7 up, and
        // the rooster on top at 3.65. Resizing a roll means working out these heights again.
        plot.Beside(new(Stock.Cottage(4), -27, 10, -10), new(Animal("dog"), -22, 5, 150), new(AppleTree(), -18, 10, 0, 1.3f),
            new(Tractor(Palette.Leaf, Palette.Honey), -9, 6.5f, 115), new(Barn(), 2, 11, 8, .88f), new(Person(Folk.Farmer), 6, 5, 190),
            new(HayRoll(), 10, 9), new(HayRoll(), 12.1f, 9), new(HayRoll(), 11.05f, 9, Y: 1.7f),
            new(Animal("rooster"), 11, 9, 200, Y: 3.65f), new(Animal("cow"), 19, 6.5f, 135, 1.3f), new(Animal("calf"), 23, 6, 210, 1.15f),
            new(Animal("goat"), 29, 7, 225, 1.2f));
        plot.Beside(new(Animal("cat"), -28, -7, 150, .85f), new(Bucket(), -14, -6.8f, 0, .85f), new(Animal("goose"), -1, -7, 120, .9f),
            new(Animal("duckling"), -3, -6.6f, 120), new(PumpkinPlant(), 13, -6.5f), new(Animal("piglet"), 27, -6.8f, 215));
        // Runs at depth 3.8, in front of the cow, calf and goat, which stand at 6 to 7, and so
        // keeps them off the rails.
        plot.Fence(15, 35, 3.8f);
        plot.On(Hills.Near, (Animal("cow"), -14, .8f), (Animal("horse"), 18, .8f));
        Meadows.Dress(plot);
    }

    public static void Gardens(Plot plot)
    {
        plot.KeepClearForIncident();
        // Soil for the two rows below. Its z of 16 to 24 is in floor coordinates, while Row and
        // Beside measure z from the rails, hence their 6 and 10.
        plot.Floor.Lay(Stock.Soil, (-36, -16), (16, 24));
        plot.Row((-34, -18, 3), 6, 1.2f, PumpkinPlant());
        plot.Row((-34, -18, 2.6f), 10, .95f, Sunflower());
        plot.Row((-12, 12, 3), 10, .9f, Sunflower(), Sunflower(2.4f));
        plot.Beside(new(Person(Folk.Gardener), -22, 4, 170), new(Barn(Palette.Lagoon, Palette.Milk, Palette.Poppy), 23, 8.5f, 10, .65f),
            new(Animal("horse"), 30, 5.5f, 225, 1.2f), new(HayRoll(), 17, 7));
        plot.Beside(new(VegetableBed(), -26, -6.5f), new(Animal("rabbit"), -21, -7.2f, 230, .75f), new(VegetableBed(), 25, -6.5f));
        plot.On(Hills.Near, (Barn(), -5, .36f), (Animal("sheep"), 6, .8f), (Animal("sheep"), 10, .8f));
        Meadows.Dress(plot);
    }

    public static void Crossing(Plot plot)
    {
        plot.KeepClearForIncident();
        plot.Beside(new(Tree(), -32, 9, 0, 1.4f), new(Animal("sheep"), -27, 6, 140, 1.2f), new(Animal("llama"), -22, 7, 215, 1.2f),
            new(Animal("lamb"), -18.5f, 5.5f, 200, 1.1f), new(Stock.Cottage(3), 22, 9, 10), new(Hive(), 29, 5.5f), new(Hive(), 32, 6.5f));
        plot.Beside(new(Animal("lamb"), -25, -6.5f, 140), new(FruitCrate(), 20, -6.5f, 10), new(Animal("hedgehog"), 30, -6.5f, 220));
        // Spans the sheep, llama and lamb at x -27 to -18.5 and passes in front of them.
        plot.Fence(-35, -16, 3.8f, Stock.Timber);
        plot.On(Hills.Near, (Stock.Cottage(0), -10, .5f), (Animal("cow"), 9, .8f));
        plot.On(Hills.Middle, (Windmill(), 14, .45f));
        Meadows.Dress(plot);
    }
}
