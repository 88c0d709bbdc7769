/*
 * Sets out two seaside scenes, with the ground, ridges and sound that go with them. Each scene
 * floods the floor where the sea belongs, lays strips of waves over it with LaySea, places its
 * toys by hand and ends with StrewShells. The strips are built once, on first use, and shared by
 * both scenes, so a change to them shows in both seas.
 */
using static Toybox.Toys.Toy;

namespace Mobbi.TrainSetGo;

/// <summary>The hills sink into the sea, and the rails run along the sand.</summary>
static class Coast
{
    /// <summary>
    /// Distance between neighbouring strips of sea. Each strip is built .2 wider than this, so that
    /// the joins overlap instead of showing a gap.
    /// </summary>
    const float WaveWidth = 24;

    public static readonly Region Region = new()
    {
        Ground = (Backdrops.Sand(0), Backdrops.Sand(1)), Hedge = null, Ambience = Audio_TrainSetGo.SFX.tsg_ambience_beach_loop,
        Near = new(Backdrops.Sand(1), -1.5f, 0), Middle = new(Palette.Leaf.Mix(Palette.Lime, .5f), -1, 0), Far = new(Palette.Lagoon, 0, 0),
    };

    // Each lies behind a ridge, which hides where it ends.
    static readonly Lazy<(float Z, float Y, Toy Toy)[]> waves =
        new(static () => [Waves(28.5f, -.2f, 0), Waves(36, 1.1f, 1), Waves(41, 1.9f, 2), Waves(48, 2.9f, 3)]);

    public static void Beach(Plot plot)
    {
        // Comes before any toy is placed, and the Beside lists below match it: nothing in them
        // stands between x -17 and 19.
        plot.KeepClearForIncident();
        plot.Floor.Flood((-24, 36), (24, Floor.Back));
        // Brings the shoreline 4 nearer for part of its length; the swimmer and her ring at z 22
        // need this water.
        plot.Floor.Flood((-16, 36), (20, 24));
        LaySea(plot, from: -48, to: 24);
        // After the toy come x, z, turn, size and height. The swimmer shares the ring's spot and
        // is sunk by .9 to sit inside it.
        plot.At(new(SailingBoat(), -9, 32, 100, .9f, .3f), new(Ship(), 16, 44, 260, .7f, 2), new(Animal("dolphin"), 4, 25, 110, 1.4f),
            new(RubberRing(), -6, 22), new(Person(Folk.Swimmer), -6, 22, 170, Y: -.9f),
            new(SailingBoat(Palette.Ocean, Palette.Honey), 29, 38.5f, 260, .7f, 1.4f));
        plot.Beside(new(BeachHut(), -31, 9, -8, .85f), new(BeachHut(Palette.Poppy, Palette.Honey, Palette.Sky), -25.5f, 9, -4, .85f),
            new(Palm(), -20, 7, 0, 1.1f), new(Person(Folk.Lifeguard), -17, 4.2f, 170), new(Parasol(), 19, 5.5f),
            new(DeckChair(), 21.5f, 4.6f, 15), new(SandCastle(), 29, 5, 10, .75f), new(Person(Folk.PoolChild), 33, 4, 200));
        plot.Beside(new(Animal("crab"), -26, -6.8f, 180, .85f), new(BeachBall(.7f), -18, -7), new(Bucket(Palette.Poppy), 20, -7, 0, .8f),
            new(Animal("turtle"), 30, -6.5f, 230, .9f));
        StrewShells(plot);
    }

    public static void Lighthouse(Plot plot)
    {
        plot.Floor.Flood((-36, 24), (24, Floor.Back));
        plot.Floor.Flood((-36, 4), (20, 24));
        plot.Floor.Flood((0, 16), (Floor.Front, 11));
        LaySea(plot, from: -24, to: 48);
        plot.At(new(PirateShip(), -20, 33, 100, .72f, .2f), new(Animal("whale"), -2, 33, 245, 1.7f, -.2f),
            new(Toy.Lighthouse(), 12, 23.5f, 0, .95f), new(Island(16, 2.4f), -6, 45, Y: 2), new(Palm(), -6, 45.6f, 0, .6f, 4.2f),
            new(RowingBoat(), -29, 23, 70, .7f), new(Boulder(), -9, 22), new(Animal("seal"), -9, 22, 140, 1, 1.5f));
        plot.Beside(new(Parasol(Palette.Ocean), -22, 4.6f), new(AirBed(), -19, 4), new(Person(Folk.Pirate), -2, 4, 170),
            new(TreasureChest(), 1, 4, 15), new(Anchor(), 7, 4.5f), new(Person(Folk.Captain), 17, 4.5f, 195),
            new(Palm(-.8f), 23, 7, 0, 1.15f), new(Dune(), 29, 7), new(Animal("pelican"), 31, 4.5f, 220));
        plot.Beside(new(SandCastle(), -25, -7.4f, -10, .4f), new(Animal("crab"), -11, -6.8f, 180, .85f), new(RubberRing(), 2, -6.5f),
            new(Animal("seal"), 10, -6.8f, 230, .95f, -.2f), new(Flippers(), 27, -6.5f, 30));
        StrewShells(plot);
    }

    static (float, float, Toy) Waves(float z, float y, int row) => (z, y, Landmarks.Flat("Waves", b =>
    {
        // Further rows take more Ocean: row 0 mixes in .15, row 3 mixes in .15 + .6 = .75.
        var water = Palette.Sky.Mix(Palette.Lagoon, .2f).Mix(Palette.Ocean, .15f + row * .2f);
        // Shifts each row 1.3 further sideways than the one before, so that the crests don't line
        // up.
        using (b.At(row * 1.3f, -2, 0)) b.Wave(WaveWidth + .2f, 2.5f, 6 + row, water, Palette.Milk.Mix(Palette.Sky, .2f + row * .25f));
    }, Level.Middle));

    /// <summary>
    /// Both ends are included: -48 to 24 gives columns at -48, -24, 0 and 24, so 16 strips over
    /// four rows. Keep the span a multiple of WaveWidth, or the last column stops short of the end.
    /// </summary>
    static void LaySea(Plot plot, float from, float to)
    {
        foreach (var (z, y, toy) in waves.Value)
            for (float x = from; x <= to; x += WaveWidth) plot.At(new Thing(toy, x, z, Y: y) { Swells = true });
    }

    static void StrewShells(Plot plot)
    {
        plot.Strew(44, (-8.6f, -3.6f), .9f, Shell(), Starfish(), SeaShell(), Grass(Palette.Lime), Starfish(Palette.Poppy), SeaShell(1));
        plot.Nearest(Starfish(Palette.Poppy), Grass(Palette.Lime), Shell());
    }
}
