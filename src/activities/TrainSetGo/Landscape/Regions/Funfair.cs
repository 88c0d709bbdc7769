/*
 * Sets out a single fairground scene: a chequered floor, then the rides and stalls beside the
 * rails, balloons in the sky, and tents and trees on the ridges. The region sets only its sound
 * and leaves the colours to the defaults.
 */
using static Toybox.Toys.Toy;

namespace Mobbi.TrainSetGo;

/// <summary>Everything turns.</summary>
static class Funfair
{
    public static readonly Region Region = new() { Ambience = Audio_TrainSetGo.SFX.tsg_ambience_scene03_loop };

    public static void Rides(Plot plot)
    {
        // Lays 16 by 5 tiles. Since x + z + 1 is a multiple of 4, testing it against 8 alternates
        // the colours: at z 3, x -32 gives -28, which is pale, and x -28 gives -24, which is pink.
        // Negative sums do no harm, as the remainder is only compared with zero. Another tile size
        // needs another divisor and offset.
        for (int x = -32; x < 32; x += 4)
            for (int z = 3; z < 23; z += 4)
                plot.Floor.Lay((x + z + 1) % 8 == 0 ? Palette.Blossom.Mix(Palette.Milk, .3f) : Palette.Milk.Mix(Palette.Straw, .4f),
                    (x, x + 4), (z, z + 4));
        plot.Beside(new(Kiosk(), -30, 8, -10, .9f), new(Person(Folk.Clown), -25, 4.5f, 170), new(Balloons(), -23.2f, 5, 0, 1.2f),
            new(Carousel(), -15, 10, 0, .95f) { Works = true }, new(Person(Folk.PartyChild), -7, 4.5f, 190),
            new(FerrisWheel(), 1, 12, 0, .98f) { Works = true }, new(Balloons(Palette.Sky, Palette.Plum, Palette.Lime), 8, 6, 0, 1.2f),
            new(Teacups(), 14, 8, 0, .85f) { Works = true }, new(Person(Folk.Magician), 20.5f, 4.5f, 195),
            new(Castle(Palette.Blossom, Palette.Plum, Palette.Honey), 27, 11, 10, .72f));
        plot.Beside(new(Present(), -27, -6.8f, 20), new(BalloonDog(), -14, -7.2f, 20, .8f), new(Pinwheel(), -1, -7.4f, 0, .8f),
            new(Animal("unicorn"), 12, -7.6f, 230, .65f), new(BeachBall(.6f), 26, -6.6f));
        plot.At(new(HotAirBalloon(), -12, 41, Size: .4f, Y: 7),
            new(HotAirBalloon(Palette.Ocean, Palette.Milk, Palette.Blossom), 22, 43, Size: .32f, Y: 6.8f));
        plot.Wood(Hills.Near, 9, .55f, Tent(Palette.Poppy, Palette.Milk), CherryTree(), Tent(Palette.Ocean, Palette.Honey));
        plot.Wood(Hills.Middle, 8, .5f, Stock.Trees);
        plot.Foreground(Stock.GardenFlowers);
    }
}
