/*
 * Sets out three mountain scenes: the foothills around a tunnel, a snowy pass and a lake crossed
 * by a bridge. Each places its toys by hand and calls Dress, which raises four peaks behind and
 * plants the scene's kind of fir on the ridges. Foreground plants and small snowy things are added
 * after that. The snowy region is a changed copy of the foothills.
 */
using static Toybox.Toys.Toy;

namespace Mobbi.TrainSetGo;

/// <summary>Up through the tunnel into the snow, and down again to a lake.</summary>
static class Mountains
{
    /// <summary>
    /// Shared by the far ridge and the peaks, so that they match. It must stay above the regions,
    /// as static fields are set in written order and Foothills would otherwise read an unset
    /// colour.
    /// </summary>
    static readonly Colour rock = Palette.Lagoon.Mix(Palette.Plum, .5f);

    /// <summary>
    /// Snowy copies Foothills and so has to follow it. It keeps the Far ridge, and the null takes
    /// away the hedge it would otherwise inherit.
    /// </summary>
    public static readonly Region
        Foothills = new()
        {
            Ground = (Palette.Lime.Mix(Palette.Leaf, .25f), Palette.Lime.Mix(Palette.Leaf, .42f)),
                Hedge = Palette.Pine.Mix(Palette.Leaf, .6f),
            Near = new(Palette.Leaf.Mix(Palette.Lime, .3f), 2.8f, .9f), Middle = new(Palette.Leaf.Mix(Palette.Lagoon, .5f), 3.9f, 1),
                Far = new(rock.Mix(Palette.Sky, .4f), 6, 1.5f),
        },
        Snowy = Foothills with
        {
            Ground = (Backdrops.Snow(0), Backdrops.Snow(1.4f)), Hedge = null,
            Near = new(Backdrops.Snow(1), 2.6f, 1), Middle = new(Palette.Sky.Mix(Palette.Milk, .45f), 3.9f, 1),
        };

    public static void AroundTheTunnel(Plot plot)
    {
        plot.KeepClearForIncident();
        // The goat stands on the boulder: same x and z, raised 2.25, which depends on the
        // boulder's size of 1.4.
        plot.Beside(new(Fir(), -32, 8, 0, 1.5f), new(Boulder(), -25, 7, 0, 1.4f), new(Animal("goat"), -25, 7, 150, 1.1f, 2.25f),
            new(Fir(), -20, 11, 0, 1.6f), new(Stock.Cottage(4), 24, 11, 10, .9f), new(Animal("cow"), 22, 5, 225, 1.2f),
            new(SnowFir(), 32, 8, 0, 1.4f), new(Boulder(kind: 1), -26, -7, 0, .7f), new(Animal("guinea pig"), 24, -6.5f, 210));
        Dress(plot, Fir());
        plot.Foreground(Stone(), Bluebell(), Grass(), Daisy(), Grass());
    }

    public static void Pass(Plot plot)
    {
        plot.Floor.Lay(Palette.Sky.Mix(Palette.Milk, .3f), (-16, -4), (0, 8));
        plot.Beside(new(SnowFir(), -30, 8, 0, 1.5f), new(Animal("reindeer"), -24, 5.5f, 140, 1.25f), new(SnowFir(5), -19, 10, 0, 1.4f),
            new(Snowman(), -11, 6, -10, 1.15f), new(Person(Folk.WinterChild), -7.5f, 4.5f, 195), new(Sledge(), -4, 5, 70),
            new(House(Stock.Timber, Palette.Milk, Palette.Poppy), 3, 10, 8), new(SnowFir(), 10, 8, 0, 1.5f),
            new(Person(Folk.Skier), 13, 4.5f, 170), new(Igloo(), 20, 8.5f, 15), new(Animal("polar bear cub"), 24.5f, 5, 215, 1.1f),
            new(SnowFir(5), 30, 8, 0, 1.4f));
        plot.Beside(new(SnowMound(), -22, -6.5f), new(Animal("penguin"), -11, -7.2f, 150, .8f),
            new(Animal("penguin chick"), -9.2f, -7, 200, .9f), new(Snowman(Palette.Ocean), 4, -7.3f, 10, .42f),
            new(Animal("rabbit"), 16, -7.2f, 210, .75f), new(SnowMound(), 26, -6.5f));
        plot.On(Hills.Near, (Animal("yeti"), -5, .9f));
        Dress(plot, SnowFir());
        // Small firs at .42 and .32 of their size, since negative depths lie on the near side of
        // the rails, where tall trees would stand before the train.
        plot.Strew(16, (-9.3f, -8), .42f, SnowFir(3));
        plot.Strew(18, (-7, -5), .32f, SnowFir(3), SnowMound(), Stone());
        plot.Nearest(SnowMound(), Stone(kind: 1));
    }

    public static void Lake(Plot plot)
    {
        // The river runs from the front under the rails to z 20, where the lake begins. The third
        // flood widens its mouth, so the water goes from 16 to 24 to 44 across.
        plot.Floor.Flood((-8, 8), (Floor.Front, 20));
        plot.Floor.Flood((-20, 24), (20, Floor.Back));
        plot.Floor.Flood((-12, 12), (16, 20));
        // Depth 0 puts the bridge on the rails, at the middle of the river. Move the river and the
        // bridge has to follow.
        plot.Beside(new Thing(Landmarks.RailBridge, 0, 0));
        // The goose, duck and duckling have heights below zero so that they float in the water
        // rather than stand on it.
        plot.At(new(Waterfall(), -13, 26, -8, 1.35f), new(SailingBoat(), 12, 23, 100, .9f), new(Canoe(), 20, 22, 80, .7f),
            new(Animal("goose"), 1, 21, 230, 1.1f, -.35f), new(Animal("duck"), -2, 7, 130, 1.1f, -.4f),
            new(Animal("duckling"), -4, 7.5f, 120, 1, -.26f), new(Lily(), 3, 6.5f, 0, 1.3f), new(Lily(Palette.Milk), 5.5f, 8.5f, 0, 1.2f),
            new(Lily(Palette.Milk), -6, 20, 0, 1.4f));
        plot.Beside(new(Fir(), -31, 8, 0, 1.5f), new(Animal("moose"), -24, 6, 125, 1.3f), new(Boulder(), -17, 4.2f, 0, .8f),
            new(Person(Folk.Fisher), 14.5f, 3.8f, 215), new(Bucket(), 16.5f, 3.6f, 0, .8f), new(Tree(), 30, 9, 0, 1.4f),
            new(Animal("frog"), 10, -6.5f, 230, .9f), new(Animal("beaver"), -12, -7.2f, 140, .85f), new(Log(), -16, -6.5f, 10, .8f),
            new(Animal("tortoise"), 25, -6.5f, 240));
        Dress(plot, Fir());
        plot.Foreground(Grass(), Daffodil(), Stone(kind: 1), Grass(), Bluebell());
    }

    static void Dress(Plot plot, Toy fir)
    {
        // Each entry is x, z, size and the width given to Mountain. Widths of 17 and 20 alternate,
        // with depths between 41 and 44, so that the peaks don't look alike or stand in line. They
        // are built afresh on each call.
        foreach (var (x, z, size, wide) in new[] { (-26, 42, 1f, 17), (-7, 44, .9f, 20), (10, 41, 1.08f, 17), (27, 43, .94f, 20) })
            plot.At(new Thing(Mountain(rock, wide, 9), x, z, Size: size, Y: 1));
        plot.Background(10, fir);
        plot.Wood(Hills.Near, 11, .6f, fir);
        // Trees stop at the middle ridge here; the far one gets none from this method.
        plot.Wood(Hills.Middle, 12, .45f, fir);
    }
}
