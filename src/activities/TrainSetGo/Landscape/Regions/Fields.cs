/*
 * Sets out three scenes of crops in rows: a wheat harvest, sunflowers, and striped beds of tulips.
 * Each draws its rows across the plot and places mills, people and animals by hand among them.
 * Harvest and Sunflowers finish with the shared Dress, while Tulips plants its own poplars and
 * grass, so a change to Dress leaves it as it is.
 */
using static Toybox.Toys.Toy;

namespace Mobbi.TrainSetGo;

/// <summary>Wheat, sunflowers and tulips, with mills to grind and to look at.</summary>
static class Fields
{
    /// <summary>
    /// Flowering sets just two ridges and leaves the rest to the defaults of Region, whereas Golden
    /// also replaces the ground and the verge.
    /// </summary>
    public static readonly Region
        Golden = new()
        {
            // Green around the rails, or a yellow train is lost in it.
            Ground = (Palette.Lime.Mix(Palette.Honey, .15f), Palette.Lime.Mix(Palette.Leaf, .15f)),
            Verge = Landmarks.Blooming(Palette.Leaf, Palette.Poppy, Palette.Night),
            Near = new(Palette.Honey.Mix(Palette.Carrot, .2f), 2.4f, .6f), Middle = new(Palette.Lime.Mix(Palette.Leaf, .25f), 3.8f, .8f),
                Far = new(Palette.Leaf.Mix(Palette.Lagoon, .5f), 5.4f, 1),
        },
        Flowering = new() { Near = new(Palette.Blossom.Mix(Palette.Poppy, .15f), 2.3f, .4f),
            Middle = new(Palette.Plum.Mix(Palette.Milk, .3f), 3.6f, .7f) };

    public static void Harvest(Plot plot)
    {
        plot.Floor.Lay(Palette.Honey.Mix(Palette.Straw, .5f), (-36, -8), (12, 20));
        // Joins the strip above at z 20 and widens to the full plot. The strip lies under the two
        // short rows on the left, and this part lies under the long one at the back.
        plot.Floor.Lay(Palette.Honey.Mix(Palette.Straw, .5f), (-36, 36), (20, Floor.Back));
        plot.Row((-34, -10, 4), 4.5f, 1, Landmarks.Wheat);
        plot.Row((-33, -9, 4), 8, 1.15f, Landmarks.Wheat);
        plot.Row((-34, 34, 4), 14, 1.25f, Landmarks.Wheat);
        // The cat shares x and z with the second hay roll and is raised 2.35 to sit on it; the two
        // must move together.
        plot.Beside(new(Windmill(), -19, 11, -10), new(Tractor(Palette.Poppy, Palette.Milk), -2, 7, 245),
            new(Person(Folk.Tobrin), 3, 5, 190), new(HayRoll(), 8, 9, 20, 1.2f), new(HayRoll(), 15, 5.5f, -15, 1.2f),
            new(Animal("cat"), 15, 5.5f, 200, .8f, 2.35f), new(HayRoll(), 22, 10, 10, 1.2f), new(Animal("donkey"), 27, 6, 230, 1.2f),
            new(Tree(), 33, 10, 0, 1.4f));
        plot.Beside(new(Animal("mouse"), -25, -6.8f, 150), new(HayRoll(.7f), -10, -7, 20), new(Animal("hamster"), 5, -6.8f, 200),
            new(Landmarks.Wheat, 18, -7.5f, 0, .8f), new(PumpkinPlant(), 30, -6.5f));
        plot.On(Hills.Near, (Barn(), 12, .36f));
        Dress(plot);
    }

    public static void Sunflowers(Plot plot)
    {
        plot.KeepClearForIncident();
        plot.Row((-35, 35, 2.8f), 4.5f, .9f, Sunflower(), Sunflower(2.4f));
        plot.Row((-34, 35, 3), 10, 1.15f, Sunflower(), Sunflower(2.4f), Sunflower(3.5f));
        plot.Beside(new(Animal("bee"), -24, 3.5f, 150, .7f, 3.2f), new(Animal("bee"), 23, 3.5f, 220, .7f, 3.4f),
            new(Animal("ladybird"), -24, -6.5f, 140), new(Hive(), 21, -7.2f, 0, .7f), new(Animal("snail"), 31, -6.5f, 240));
        plot.On(Hills.Middle, (Windmill(), -20, .45f), (Stock.Cottage(4), 18, .42f));
        Dress(plot);
    }

    public static void Tulips(Plot plot)
    {
        // Six colours fill the plot exactly, at 12 for each bed from -36 to 36. A seventh bed
        // would start at 36, beyond the others.
        Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Blossom, Palette.Plum, Palette.Carrot, Palette.Milk];
        for (int bed = 0; bed < colours.Length; bed++)
        {
            // Each bed is 8 wide with a gap of 4: bed 0 covers -36 to -28, bed 1 starts at -24 and
            // bed 5 ends at 32.
            float left = -36 + bed * 12;
            plot.Floor.Lay(colours[bed].Mix(Palette.Milk, .2f), (left, left + 8), (20, 24));
            plot.Row((left + 1, left + 8, 1.6f), 4.2f, 1.25f, Tulip(colours[bed]));
            plot.Row((left + .5f, left + 8, 1.8f), 7, 1.4f, Tulip(colours[bed]));
            // In front of the rails the colours run backwards: bed 0 takes ^1, Milk, and bed 5
            // takes ^6, Poppy. The + 1 is needed because ^0 lies past the end and would throw.
            // With an even number of colours no bed meets its own colour across the rails.
            plot.Row((left + 3, left + 9, 1.4f), -6.8f, .95f, Tulip(colours[^(bed + 1)]));
            // Starts .7 later than the row before, half the step of 1.4, so these tulips fill the
            // gaps between the others.
            plot.Row((left + 3.7f, left + 9, 1.4f), -8.4f, .95f, Tulip(colours[^(bed + 1)]));
        }
        plot.At(new(Windmill(Palette.Sky.Mix(Palette.Milk, .3f), Palette.Ocean, Palette.Milk), -14, 23, -10, .9f),
            new(Windmill(Palette.Honey.Mix(Palette.Milk, .4f)), 22, 23, 10, .8f));
        plot.Beside(new(Person(Folk.Painter), -2.5f, 4.5f, 160), new(Easel(), -1, 7, 20), new(Bicycle(), 10, 6, 60),
            new(Animal("butterfly"), -23, -6.5f, 170, .8f, .8f), new(Animal("rabbit"), 12.5f, -7.2f, 200, .75f));
        plot.On(Hills.Near, (Stock.Cottage(4), 3, .5f));
        plot.Wood(Hills.Near, 9, .6f, Poplar());
        plot.Wood(Hills.Middle, 7, .5f, Poplar());
        plot.Foreground(Grass());
    }

    static void Dress(Plot plot)
    {
        // Hay is listed twice to hold two of the three places, against one for the poplar.
        plot.Wood(Hills.Near, 9, .6f, HayRoll(), Poplar(), HayRoll());
        plot.Wood(Hills.Middle, 8, .5f, Stock.Trees);
        plot.Wood(Hills.Far, 6, .45f, Poplar());
        plot.Foreground(Flower(Palette.Poppy), Grass(Palette.Honey.Mix(Palette.Carrot, .4f)), Flower(Palette.Ocean, Palette.Milk),
            Grass(Palette.Lime), Daisy());
    }
}
