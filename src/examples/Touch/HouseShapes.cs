/*
 * Adds the shapes of the house, its shutters, the dressing cabin and a ring to a MeshBuilder. The
 * methods work by state: b.Paint colours what follows until it is set again, and b.At shifts the
 * origin until its using scope ends. The front looks toward negative z. SurpriseHouse finishes
 * with Gable, while Shutter and CabinDoor get their panels from Box.
 */
namespace Toybox.Examples;

/// <summary>What the surprise house and the things in its yard are moulded from.</summary>
static class HouseShapes
{
    /// <summary>Pegs and bricks of the front wall, and how high its eaves are.</summary>
    public const int Wide = 13, High = 7;

    /// <summary>
    /// Turns pegs and bricks into scene units: half the width is 6.5 pitches, the eaves lie 7
    /// bricks up. Walls, floors and roof follow these, but the ridge, clock and chimney have fixed
    /// measures.
    /// </summary>
    public const float Half = Wide * Grid.Pitch / 2, Eaves = High * Grid.Brick, Depth = 2.6f;

    /// <summary>
    /// Height above the eaves, not above the ground.
    /// </summary>
    const float Ridge = 3.3f;

    /// <summary>Looks at the viewer; the wall stands at the builder's place, and the rooms lie behind it.</summary>
    public static void SurpriseHouse(this MeshBuilder b, Colour walls, Colour trim, Colour roof, params ReadOnlySpan<Gap> gaps)
    {
        b.Wall(Wide, High, walls, interlock: false, gaps);
        b.Paint = walls;
        // Centred .2 inside Half and .4 thick, so the outer faces end exactly at the house's
        // width.
        foreach (float side in stackalloc[] { -1f, 1f })
            using (b.At(side * (Half - .2f), 0, Depth / 2 + .2f)) b.Block(new(.4f, Eaves, Depth), .05f);
        // Painted bright, because little light finds its way in.
        b.Paint = Palette.Honey.Mix(Palette.Milk, .55f).Lit(.45f).Shine(.1f);
        // Starts at Depth + .2, just where the side walls end.
        using (b.At(0, 0, Depth + .3f)) b.Block(new(2 * Half - .1f, Eaves, .2f), .05f);
        b.Paint = Palette.Straw;
        // Floors of the rooms, counted in bricks. Each top lies .03 above its course, so the gaps
        // should be chosen to match.
        foreach (int course in stackalloc[] { 0, 1, 4 })
            using (b.At(0, course * Grid.Brick - .09f, Depth / 2 + .35f)) b.Block(new(2 * Half - .5f, .12f, Depth - .2f), .03f, 1);
        // A gap counts pegs from the left end of the wall, while x is measured from the middle.
        // Left 5 and Wide 3 have their centre at peg 6.5, which is x = 0.
        foreach (var gap in gaps)
            using (b.At((gap.Left + gap.Wide / 2f) * Grid.Pitch - Half, gap.Low * Grid.Brick, 0))
                b.Window(gap.Wide, gap.High, trim, bars: false, glass: false);
        Gable(b, walls, trim, roof);
    }

    /// <summary>A lid for a hole of so many pegs and bricks, with a round peephole. It hangs on its left edge.</summary>
    public static void Shutter(this MeshBuilder b, int wide, int high, Colour colour)
    {
        // A little larger than the hole, so that it covers the edge.
        float width = wide * Grid.Pitch + .1f, height = high * Grid.Brick + .1f;
        // Moves the work to the panel's middle for the rest of the method. The origin stays at the
        // lower left corner, so turning the finished object swings it on its hinge.
        using var _ = b.At(width / 2, height / 2, 0);
        b.Paint = colour.Shine(.5f);
        b.Cutout(Box(b, width, height, .16f), .2f, .07f, Outline.Circle(default, .3f, b.Steps(20, 10)));
        b.Paint = colour.Mix(Palette.Night, .16f).Shine(.5f);
        foreach (float y in stackalloc[] { -1f, 1f })
            using (b.At(0, y * (height / 2 - .34f), -.13f)) b.Box(new(width - .3f, .2f, .12f), .05f);
        b.Paint = Palette.Honey.Shine(.7f);
        b.Ball(new(width / 2 - .24f, 0, -.2f), .13f, 4);
    }

    /// <summary>A box for dressing up, open in front.</summary>
    public static void Cabin(this MeshBuilder b, Colour walls, Colour trim, Colour roof)
    {
        // These hide the class's own Half and High, and are scene units, not pegs and bricks.
        const float Half = 1.75f, High = 4.5f, Deep = 2.8f, Door = 1.15f;
        b.Paint = walls.Shine(.4f);
        using (b.At(0, 0, Deep / 2)) b.Block(new(2 * Half, High, .25f), .08f);
        foreach (float side in stackalloc[] { -1f, 1f })
        {
            using (b.At(side * (Half - .12f), 0, 0)) b.Block(new(.25f, High, Deep), .08f);
            // Fills the front from Door to Half on each side. That leaves an opening of 2.3, the
            // width of the panel in CabinDoor; change them together.
            using (b.At(side * (Half + Door) / 2, 0, -Deep / 2)) b.Block(new(Half - Door, High, .3f), .08f);
        }
        // Closes the front from 4 up to High. The door's panel ends at 3.95, just below.
        using (b.At(0, 4, -Deep / 2)) b.Block(new(2 * Half, High - 4, .3f), .08f);
        b.Paint = Palette.Plum.Mix(Palette.Blossom, .5f).Lit(.25f);
        using (b.At(0, .1f, Deep / 2 - .18f)) b.Block(new(2 * Half - .4f, High - .2f, .1f), .03f, 1);
        b.Paint = trim.Shine(.5f);
        b.Block(new(2 * Half + .3f, .14f, Deep + .5f), .05f);
        using (b.At(0, High, 0))
        {
            b.Block(new(2 * Half + .5f, .28f, Deep + .6f), .12f);
            b.Paint = roof.Shine(.5f);
            using (b.At(0, .26f, 0)) b.Turn(b.Steps(32, 12), .2f, new(0, 0), new(1.9f, 0), new(.2f, 1.3f), new(0, 1.35f));
            b.Paint = Palette.Honey.Shine(.7f);
            b.Ball(new(0, 1.75f, 0), .26f, 5);
        }
        // A mask says what it is for.
        b.Paint = Palette.Honey.Shine(.6f);
        // Lies on the beam above the door; the two circles are cut out as eyes.
        using (b.At(0, 4.28f, -Deep / 2 - .2f))
            b.Cutout(Outline.Curve(new(-.8f, .22f), new(0, .12f), new(.8f, .22f), new(.5f, -.3f), new(0, -.1f), new(-.5f, -.3f)),
                .14f, .05f, Outline.Circle(new(-.38f, .02f), .15f, 14), Outline.Circle(new(.38f, .02f), .15f, 14));
    }

    /// <summary>Hangs on its left edge.</summary>
    public static void CabinDoor(this MeshBuilder b, Colour colour)
    {
        // Half the panel's width, which keeps the hinge at x = 0.
        using var _ = b.At(1.15f, 0, 0);
        b.Paint = colour.Shine(.5f);
        using (b.At(0, 2, 0)) b.Cutout(Box(b, 2.3f, 3.9f, .14f), .18f, .07f);
        b.Paint = colour.Mix(Palette.Milk, .35f).Shine(.5f);
        foreach (float y in stackalloc[] { 1.1f, 2.85f })
            using (b.At(0, y, -.08f)) b.Cutout(Box(b, 1.6f, 1.4f, .2f), .12f, .05f);
        b.Paint = Palette.Honey.Shine(.7f);
        b.Ball(new(.9f, 1.95f, -.2f), .15f, 4);
    }

    /// <summary>A ring with knobs, so that one sees it turn.</summary>
    public static void KnobbedRing(this MeshBuilder b, float radius, Colour colour, Colour knobs)
    {
        b.Paint = colour.Shine(.6f);
        b.Turn(b.Steps(36, 16), .2f, new(0, 0), new(radius, 0), new(radius, .52f), new(0, .52f));
        b.Paint = knobs.Shine(.6f);
        // Centred on the rim at half its height, so each knob sticks out by half.
        foreach (var way in Angle.Around(5)) b.Ball(new(way.X * radius, .26f, way.Y * radius), .17f, 4);
    }

    static void Gable(MeshBuilder b, Colour walls, Colour trim, Colour roof)
    {
        b.Paint = walls.Mix(Palette.Milk, .3f).Shine(.3f);
        using (b.At(0, Eaves, .05f))
            b.Cutout(b.Closed(.1f, new(-Half + .1f, 0), new(Half - .1f, 0), new(0, Ridge)), .6f, .06f);
        // The roof's lower edge, .55 beyond the wall and .45 below the eaves.
        var slope = new Vector2(Half + .55f, -.45f);
        foreach (float side in stackalloc[] { -1f, 1f })
            for (int row = 0; row < 4; row++)
            {
                // Every other row is slightly paler, so the rows can be told apart.
                b.Paint = roof.Mix(Palette.Milk, row % 2 * .07f).Shine(.5f);
                Vector2 foot = new(side * slope.X, slope.Y), top = new(0, Ridge + .02f), up = new(0, .5f);
                // Four rows .95 apart and .93 deep leave thin seams and reach from -.55 to 3.25,
                // past the front and back walls. The corners are listed in another order on the
                // left, so that both outlines run counterclockwise, as in Box.
                using (b.At(0, Eaves, -.55f + (row + .5f) * .95f))
                    b.Cutout(side < 0 ? b.Closed(.12f, foot, top, top + up, foot + up) : b.Closed(.12f, top, foot, foot + up, top + up),
                        .93f, .1f);
            }
        b.Paint = trim.Shine(.5f);
        using (b.At(0, Eaves + 1.35f, -.35f))
        {
            b.Cutout(Outline.Circle(default, .95f, b.Steps(36, 16)), .3f, .08f);
            // A clock with a smile.
            b.Paint = Palette.Night;
            foreach (float side in stackalloc[] { -.32f, .32f }) b.Ball(new(side, .16f, -.16f), new Vector3(.1f, .14f, .06f), 4);
            // An arc through 270 degrees, the lowest point, makes the smile.
            b.Tube(.05f, 8, [.. Angle.Fan(205, 335, b.Steps(12, 6)).Select(way => new Vector3(way * .45f, -.17f))]);
            b.Paint = Palette.Blossom;
            foreach (float side in stackalloc[] { -.56f, .56f }) b.Ball(new(side, -.08f, -.13f), new Vector3(.13f, .1f, .04f), 4);
        }
        b.Paint = Palette.Poppy.Mix(Palette.Cocoa, .35f).Shine(.4f);
        using (b.At(3.1f, Eaves + .7f, 1.6f))
        {
            b.Block(new(.95f, 2.5f, .95f), .1f);
            b.Paint = Palette.Milk;
            using (b.At(0, 2.4f, 0)) b.Block(new(1.2f, .3f, 1.2f), .1f);
        }
    }

    /// <summary>
    /// Corners run counterclockwise around the middle, so callers shift the builder to the panel's
    /// centre first.
    /// </summary>
    static Outline Box(MeshBuilder b, float wide, float high, float round) =>
        b.Closed(round, new(-wide / 2, -high / 2), new(wide / 2, -high / 2), new(wide / 2, high / 2), new(-wide / 2, high / 2));
}
