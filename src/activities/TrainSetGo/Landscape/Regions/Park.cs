using static Toybox.Toys.Toy;

namespace Mobbi.TrainSetGo;

/// <summary>Where the children of the village play.</summary>
static class Park
{
    public static readonly Region Region = new() { Hedge = Palette.Leaf.Mix(Palette.Pine, .3f) };

    public static void Playground(Plot plot)
    {
        plot.Floor.Lay(Backdrops.Sand(.3f), (-32, 4), (16, 24));
        plot.Beside(new(Slide(), -26, 9, 0, .9f), new(Person(Folk.Tom), -20, 5, 160), new(Swings(), -14, 9, -8) { Works = true },
            new(SeeSaw(), -6, 6, 10) { Works = true }, new(ClimbingFrame(), 0, 10, 10), new(Person(Folk.Noor), 0, 10, 190, Y: 3.5f),
            new(Person(Folk.Leo), 7, 5, 200), new(Kite(), 9, 7, 0, 1, 4), new(Pond(10, 4), 18, 7), new(Animal("duck"), 16, 7, 130),
            new(Animal("flamingo"), 20, 7.4f, 225, 1.1f), new(Lily(), 18, 6, Y: .18f), new(CherryTree(), 12, 12, 0, 1.3f),
            new(Bench(), 27, 6, 10), new(LampPost(), 30, 7), new(Tree(), 33, 9, 0, 1.4f));
        plot.Beside(new(BeachBall(.6f), -28, -6.5f), new(Sandpit(4, 2), -14, -6.5f), new(Bucket(), -14.5f, -6.5f, 0, .7f, .2f),
            new(Pinwheel(), -1, -7.4f, 0, .8f), new(Animal("puppy"), 11, -6.5f, 140), new(Animal("squirrel"), 26, -7, 210, .85f));
        plot.Background(11, Tree(), CherryTree(), Poplar());
        plot.Wood(Hills.Near, 8, .6f, Stock.Trees);
        plot.Wood(Hills.Middle, 10, .55f, Fir(), Tree());
        plot.Wood(Hills.Far, 9, .45f, Fir());
        plot.Foreground(Stock.GardenFlowers);
    }
}
