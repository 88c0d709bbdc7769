/*
 * Sets out two woodland scenes, a green thicket and an autumn camp, each with its own colours.
 * Both place animals and people by hand near the rails, add trees behind them, and pass their
 * kinds of tree to the shared Dress, which covers the ridges and the foreground. The autumn
 * colours are a changed copy of the green ones.
 */
using static Toybox.Toys.Toy;

namespace Mobbi.TrainSetGo;

/// <summary>Firs, then autumn leaves, and the shy ones who live there.</summary>
static class Forest
{
    /// <summary>
    /// Static fields are set in the order they are written, so Region has to stay above Autumn,
    /// which copies it. Autumn keeps what it doesn't name, such as the Far ridge.
    /// </summary>
    public static readonly Region
        Region = new()
        {
            Ground = (Palette.Leaf.Mix(Palette.Lime, .5f), Palette.Leaf.Mix(Palette.Lime, .3f)),
                Hedge = Palette.Pine.Mix(Palette.Leaf, .4f),
            Verge = Landmarks.Blooming(Palette.Pine.Mix(Palette.Leaf, .5f), Palette.Sky, Palette.Milk),
            Near = new(Palette.Leaf, 2.6f, .6f), Middle = new(Palette.Pine.Mix(Palette.Leaf, .5f), 4, .8f),
                Far = new(Palette.Lagoon.Mix(Palette.Pine, .3f), 5.8f, 1.1f),
        },
        Autumn = Region with
        {
            Ground = (Palette.Lime.Mix(Palette.Honey, .25f), Palette.Lime.Mix(Palette.Carrot, .25f)),
                Hedge = Palette.Carrot.Mix(Palette.Poppy, .3f),
            Verge = Landmarks.Blooming(Palette.Carrot.Mix(Palette.Poppy, .3f), Palette.Honey, Palette.Berry),
            Near = new(Palette.Carrot.Mix(Palette.Honey, .3f), 2.6f, .7f), Middle = new(Palette.Carrot.Mix(Palette.Berry, .35f), 4, .9f),
        };

    public static void Thicket(Plot plot)
    {
        plot.KeepClearForIncident();
        // The owl sits on the stump: same x and z, raised by .84.
        plot.Beside(new(Animal("deer"), -26, 4.5f, 135, 1.2f), new(Animal("fawn"), -22.5f, 4, 210, 1.1f), new(Stump(), -18, 4.5f),
            new(Animal("owl"), -18, 4.5f, 180, 1, .84f), new(Animal("bear"), 21, 4.5f, 200, 1.2f), new(Hive(), 23.5f, 4.5f),
            new(Animal("fox"), 30, 4.5f, 230, 1.1f));
        plot.Beside(new(Animal("hedgehog"), -28, -6.5f, 140), new(Log(), -19, -6.5f, -10, .8f), new(Animal("squirrel"), 19, -7, 200, .85f),
            new(Mushroom(), 29, -7, 0, .9f));
        // Three bands by depth: tall trees at 6.5 to 8 and 10 to 11.5, and low mushrooms and
        // bushes at 3 to 4.5. The animals stand at 4 to 4.5, so the tall ones stay behind them.
        plot.Strew(17, (6.5f, 8), 1.4f, Fir(), Tree(Palette.Leaf), Fir(rings: 5));
        plot.Strew(16, (10, 11.5f), 1.5f, Fir(rings: 5), Fir());
        plot.Strew(14, (3, 4.5f), .7f, Mushroom(), Bush(Palette.Pine.Mix(Palette.Leaf, .5f)));
        Dress(plot, Fir());
    }

    public static void Camp(Plot plot)
    {
        // Kept in variables because the same two trees are placed by hand and passed to
        // Background, and yellow goes to Dress as well.
        Toy red = Tree(Palette.Poppy.Mix(Palette.Carrot, .25f)), yellow = Tree(Palette.Honey);
        plot.Beside(new(TreeHouse(Palette.Carrot), -21, 9, -8, .85f), new(Person(Folk.Ranger), -14, 4.5f, 190),
            new(Animal("moose"), -31, 5, 140, 1.3f), new(AutumnTree(), -10, 9, 0, 1.4f),
            new(Tent(Palette.Lagoon, Palette.Milk), -1, 9, -10), new(Campfire(), 5, 5.5f), new(Log(), 9, 7, 25),
            new(Person(Folk.Camper), 2, 4.8f, 150), new(red, 13, 10, 0, 1.45f), new(Hammock(), 19, 7) { Works = true },
            new(yellow, 24, 9, 0, 1.35f), new(Animal("beaver"), 28, 4.5f, 215, 1.1f), new(Fir(), 32, 8, 0, 1.5f));
        plot.Beside(new(Mushroom(), -27, -7, 0, .9f), new(Animal("fox"), -13, -7.2f, 130, .85f), new(Rucksack(), 1, -7, 15, .85f),
            new(Stump(), 14, -6.5f, 0, .8f), new(Animal("frog"), 27, -6.5f, 200, .9f));
        plot.Background(13, AutumnTree(), Fir(rings: 5), yellow, red);
        Dress(plot, AutumnTree(), Fir(), yellow);
    }

    /// <summary>
    /// The given trees cover the two nearer ridges, and the far one has firs in either season. A
    /// span can't be stored in a field or captured by a lambda, so it is only passed along here.
    /// </summary>
    static void Dress(Plot plot, params ReadOnlySpan<Toy> trees)
    {
        plot.Wood(Hills.Near, 14, .7f, trees);
        plot.Wood(Hills.Middle, 16, .6f, trees);
        plot.Wood(Hills.Far, 14, .5f, Fir());
        plot.Strew(12, (-8, -4.6f), .45f, Mushroom(), Mushroom(Palette.Cocoa, Palette.Straw));
        plot.Foreground(Grass(Palette.Pine), Bluebell(), Grass(), Stone(kind: 1), Grass(Palette.Pine));
    }
}
