/*
 * Sets out four scenes of grassland: ponies by a stream, a pasture, an orchard and a quiet stretch
 * with a filling station. Each places its water, toys and fences by hand. All but Orchard end with
 * Dress, which the farm scenes call too, so its amounts and sizes affect both places. Orchard
 * plants its own trees on the ridges instead.
 */
using static Toybox.Toys.Toy;

namespace Mobbi.TrainSetGo;

/// <summary>Grass, flowers and whoever eats them.</summary>
static class Meadows
{
    /// <summary>
    /// Green is left wholly at the defaults of Region; Blossoming changes just the near ridge and
    /// the hedge.
    /// </summary>
    public static readonly Region Green = new(),
        Blossoming = new() { Near = new(Palette.Lime, 2.6f, .8f), Hedge = Palette.Leaf.Mix(Palette.Lime, .3f) };

    public static void Ponies(Plot plot)
    {
        plot.Floor.Flood((16, 24), (-5, 3));
        // At uses the same coordinates as the floor, so both lilies fall inside the water above, x
        // 16 to 24 and z -5 to 3. Beside would measure their z from the rails.
        plot.At(new(Lily(), 18, 0), new(Lily(Palette.Milk), 21.5f, 1.2f));
        // The duck and duckling sit on the pond at x 18, one 1.5 to each side. Move all three
        // together.
        plot.Beside(new(Barn(Palette.Honey, Palette.Milk, Palette.Poppy), -18, 12, -10, .75f), new(Animal("horse"), -27, 6.5f, 130, 1.2f),
            new(Animal("foal"), -23.5f, 6, 220, 1.1f), new(Animal("pony"), -9, 7, 235, 1.2f), new(HayRoll(), -11, 12),
            new(Animal("donkey"), -2, 8, 140, 1.2f), new(Person(Folk.Mei), 2, 6, 200), new(AppleTree(), 6, 11, 0, 1.35f),
            new(Pond(9, 4), 18, 8), new(Animal("duck"), 16.5f, 8, 130), new(Animal("duckling"), 19.5f, 7.6f, 230),
            new(Poplar(), 25, 12, 0, 1.4f), new(Poplar(), 28, 11, 0, 1.1f), new(Animal("goose"), 31, 5.5f, 220, 1.1f));
        plot.Beside(new(Animal("rabbit"), -20, -7, 150, .75f), new(FruitCrate(Palette.Carrot), -17, -6, 15, .9f),
            new(Stump(), -2, -6.5f, 0, .8f), new(Animal("snail"), 11, -6.5f, 120), new(Animal("frog"), 25, -6.5f, 200, .9f));
        plot.Fence(-33, -1, 3.8f);
        plot.On(Hills.Middle, (Castle(), 9, .48f));
        Dress(plot);
    }

    public static void Pasture(Plot plot)
    {
        plot.Floor.Flood((-8, 4), (-5, 3));
        // The ducks have a height below zero, which lowers them into the water: -.35 for the duck
        // and -.26 for the smaller ducklings.
        plot.At(new(Rainbow(), -8, 41, Size: 1.1f, Y: 1.2f), new(Animal("duck"), -1, 1, 130, 1, -.35f),
            new(Animal("duckling"), -3, 1, 120, 1, -.26f), new(Animal("duckling"), -4.6f, .6f, 110, 1, -.26f), new(Lily(), 2, -.4f));
        plot.Beside(new(Tree(), -30, 10, 0, 1.5f), new(Animal("sheep"), -25, 6, 140, 1.2f), new(Animal("lamb"), -22, 5.5f, 200, 1.1f),
            new(Animal("sheep"), -17, 10, 230, 1.2f), new(Animal("dog"), -11, 6, 235), new(Person(Folk.Farmer), -8, 7, 190),
            new(Animal("sheep"), -2, 11, 150, 1.2f), new(Stock.Cottage(4), 8, 13, 10, .85f), new(Animal("cow"), 15, 6.5f, 130, 1.3f),
            new(Animal("calf"), 19, 6, 215, 1.15f), new(Animal("cow"), 26, 10, 230, 1.3f), new(Tree(), 32, 11, 40, 1.3f));
        plot.Beside(new(Animal("lamb"), -29, -6.5f, 140), new(Stone(), -15, -6),
            new(Animal("lamb"), 12, -6.5f, 220), new(Log(), 27, -6.5f, 12, .8f));
        // Covers the cows and the calf, which stand from x 15 to 26 and behind its depth of 3.8.
        plot.Fence(11, 35, 3.8f, Stock.Timber);
        plot.On(Hills.Near, (Animal("sheep"), -22, .8f), (Animal("sheep"), -3, .8f), (Animal("lamb"), 0, .8f), (Animal("cow"), 21, .8f));
        Dress(plot);
    }

    public static void Orchard(Plot plot)
    {
        // With the row below, leaves the middle open from x -4 to 4.
        plot.Row((-32, -4, 7), 7, 1.2f, CherryTree());
        plot.Row((4, 32, 7), 7, 1.2f, AppleTree(), OrangeTree());
        // Starts 3 to the right of the front row, -29 against -32, so that these trees show
        // between the nearer ones.
        plot.Row((-29, 34, 7), 13, 1.15f, CherryTree(), AppleTree());
        plot.Beside(new(Hive(), -21.5f, 4.5f), new(Hive(), -14.5f, 5, 20), new(Person(Folk.Beekeeper), -11, 4, 200),
            new(Animal("bee"), -18, 4, 230, .7f, 2), new(Person(Folk.Gardener), 7, 4.2f, 170), new(FruitCrate(), 9.5f, 4),
            new(Ladder(), 15.5f, 5.4f), new(Wheelbarrow(), 22, 4.5f, 70), new(FruitCrate(Palette.Carrot), 28, 4.2f, 20));
        plot.Beside(new(Animal("butterfly"), -26, -7, 170, .8f, .7f), new(Animal("hedgehog"), -10, -6.5f, 140),
            new(FruitCrate(), 3, -6.5f, -15), new(Animal("rabbit"), 17, -7.2f, 210, .75f), new(FruitCrate(Palette.Lime), 30, -6.5f, 15));
        // Thing is written out because a lone new(...) given to a params list would be taken for
        // the list itself.
        plot.At(new Thing(HotAirBalloon(), 0, 40, Size: .42f, Y: 7));
        plot.Wood(Hills.Near, 9, .55f, CherryTree(), AppleTree());
        plot.Wood(Hills.Far, 7, .45f, Poplar());
        plot.Foreground(Stock.GardenFlowers);
    }

    public static void Crossing(Plot plot)
    {
        // The toys beside the rails leave the same stretch free: none stands between x -17 and 19.
        plot.KeepClearForIncident();
        plot.Beside(new(CamperVan(), -25, 8, 110, .9f), new(Palm(), -33, 7), new(DeckChair(), -19, 5, 15),
            new(Person(Folk.Camper), -17, 6.5f, 170), new(FillingStation(), 22, 9, 8, .85f), new(Person(Folk.Mechanic), 28, 5.5f, 195),
            new(Poplar(), 32, 9, 0, 1.3f));
        plot.Beside(new(Animal("tortoise"), -25, -6.5f, 120), new(TrafficCone(), 19, -6), new(Animal("cat"), 28, -7, 215, .85f));
        plot.On(Hills.Near, (Stock.Cottage(1), -9, .5f), (Stock.Cottage(2), 12, .5f));
        Dress(plot);
    }

    /// <summary>Fills what room is left with trees, shrubs and flowers.</summary>
    public static void Dress(Plot plot)
    {
        // Runs after a scene's own toys, since it fills the room they leave. Sizes fall from .55
        // on the near ridge to .5 and .42 on the further ones, which adds distance.
        plot.Background(9, Stock.Trees);
        plot.Wood(Hills.Near, 5, .55f, Stock.Trees);
        plot.Wood(Hills.Middle, 8, .5f, Poplar(), Tree());
        plot.Wood(Hills.Far, 7, .42f, Fir());
        plot.Strew(14, (3, 5), .75f, Stock.Shrubs);
        plot.Foreground(Stock.WildFlowers);
    }
}
