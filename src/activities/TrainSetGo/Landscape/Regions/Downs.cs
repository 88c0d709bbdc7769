/*
 * Sets out two scenes among rolling hills with wind turbines: one around a car wash, one a wind
 * farm. Each places its large toys beside the rails by hand, then adds turbines and sheep to the
 * ridges, and leaves the small plants in the foreground until last. Toys on the ridges are scaled
 * down, which makes the hills look further off.
 */
using static Toybox.Toys.Toy;

namespace Mobbi.TrainSetGo;

/// <summary>Round, windy hills, where the power for the train comes from.</summary>
static class Downs
{
    public static readonly Region Region = new()
    {
        Near = new(Palette.Lime.Mix(Palette.Leaf, .2f), 2.5f, 1), Middle = new(Palette.Leaf.Mix(Palette.Lime, .25f), 3.8f, 1.3f),
            Far = new(Palette.Lagoon.Mix(Palette.Leaf, .3f), 5.4f, 1.5f),
    };

    public static void AroundTheWash(Plot plot)
    {
        // Comes first, and the toys beside the rails respect it: the nearest to the middle stand
        // at x -28 and 26.
        plot.KeepClearForStation();
        plot.Beside(new(CarWash(), -29, 9, -10, .8f) { Works = true }, new(PaddlingPool(), 26, 6), new(Animal("duck"), 26, 6, 220, 1, .3f),
            new(Tree(), 32, 10, 0, 1.3f), new(Bucket(), -28, -7, 0, .8f), new(Pinwheel(), 28, -7.4f, 0, .8f));
        plot.On(Hills.Middle, (Landmarks.Turbine, -17, .55f), (Landmarks.Turbine, 22, .6f));
        // Each entry is toy, x and size. These turbines are mostly smaller than those on the
        // middle ridge, .4 to .45 against .55 and .6, to add depth.
        plot.On(Hills.Far, (Landmarks.Turbine, -6, .45f), (Landmarks.Turbine, 2, .4f), (Landmarks.Turbine, 33, .45f));
        plot.On(Hills.Near, (Animal("sheep"), -10, .7f), (Animal("sheep"), 8, .7f));
        plot.Background(8, Stock.Trees);
        plot.Wood(Hills.Near, 6, .5f, Stock.Trees);
        plot.Foreground(Stock.WildFlowers);
    }

    public static void WindFarm(Plot plot)
    {
        // Each kite hangs 2.5 to the right of its child and a little behind, at heights 3.4 and
        // 4.2. Move a child and its kite together.
        plot.Beside(new(Landmarks.Turbine, -24, 10, -10), new(Landmarks.Turbine, -2, 11, 0, 1.05f), new(Landmarks.Turbine, 21, 10, 10),
            new(Animal("sheep"), -30, 5.5f, 140, 1.2f), new(Animal("sheep"), -17, 6, 220, 1.2f), new(Animal("lamb"), -14, 5, 190, 1.1f),
            new(Person(Folk.Ekwa), 5, 5, 160), new(Kite(), 7.5f, 7, 0, 1.1f, 3.4f), new(Person(Folk.Niva), 12, 5.5f, 200),
            new(Kite(Palette.Ocean, Palette.Milk), 14.5f, 8, 0, 1, 4.2f), new(PicnicTable(), 29, 6, 15));
        plot.Beside(new(Pinwheel(), -27, -7.4f, 0, .8f), new(Animal("lamb"), -13, -6.5f, 140),
            new(Pinwheel(Palette.Ocean, Palette.Milk), 0, -7.4f, 0, .8f), new(Pinwheel(Palette.Blossom, Palette.Plum), 2, -7, 0, .7f),
            new(Animal("rabbit"), 15, -7.2f, 210, .75f), new(Pinwheel(), 28, -7.4f, 0, .8f));
        plot.Wood(Hills.Middle, 4, .6f, Landmarks.Turbine);
        plot.Wood(Hills.Far, 5, .42f, Landmarks.Turbine);
        plot.Wood(Hills.Near, 7, .7f, Animal("sheep"), Poplar());
        plot.Strew(16, (3, 9), .9f, Stock.Shrubs);
        plot.Foreground(Lavender(), Grass(), Daisy());
    }
}
