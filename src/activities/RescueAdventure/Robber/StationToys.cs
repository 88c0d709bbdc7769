namespace Mobbi.RescueAdventure;

/// <summary>The police station and what hangs on it, in the units of toys.</summary>
static class StationToys
{
    /// <summary>From the middle of the yard: the cell, its door's hinge and width, and the little room.</summary>
    public const float CellAt = -.9f, CellWide = 5.2f, CellHigh = 5, Hinge = 1.7f, DoorWide = 3.85f, RoomAt = -6.75f,
        RoomWide = 3.2f, RoomHigh = 4.8f;

    public const float Left = -14, Right = 3.3f, High = 8.6f, Deep = 3.4f;

    const float Thick = .7f;

    static readonly Colour wall = new(0x3C4C9C), trim = new(0xB9C4EC), steel = new(0xC4CEE6);

    /// <summary>Stands on the ground and looks at the viewer.</summary>
    public static readonly Model Station = Model.Of(static b =>
    {
        b.In(wall.Shine(.15f)).Extrude(b.Closed(.1f, new(Left, -.2f), new(Right, -.2f), new(Right, High), new(Left, High)), Thick, .08f,
            Hole(b, CellAt, CellWide, CellHigh), Hole(b, RoomAt, RoomWide, RoomHigh));
        b.Box(Right - .2f, High / 2, Deep / 2, new(.4f, High, Deep), .08f);
        b.In(((Paint)trim).Shine(.3f));
        b.Box((Left + Right) / 2, High + .1f, .3f, new(Right - Left + .6f, .45f, 1.8f), .12f);
        Frame(b, CellAt, CellWide, CellHigh);
        Frame(b, RoomAt, RoomWide, RoomHigh);
        // Warm light in the cell, cool tiles in the little room.
        Room(b, CellAt, CellWide, CellHigh, new(0xFFC05A));
        Room(b, RoomAt, RoomWide, RoomHigh, new(0x5FB4CC));
        b.In(((Paint)new Colour(0xB4ECF4)).Emissive(.35f, coloured: true));
        for (int i = 0; i < 5; i++) b.Box(RoomAt, .7f + .95f * i, Deep - .18f, new(RoomWide + .6f, .06f, .06f), .02f);
        // A bench, and a small moon behind bars.
        b.In(new Colour(0xB8743C)).Box(CellAt, 1.15f, Deep - .9f, new(CellWide - .2f, .3f, 1.1f), .08f);
        b.In(new Colour(0x2A3A8C)).Box(CellAt, 3.9f, Deep - .2f, new(1.7f, 1.1f, .1f), .06f);
        b.In(new Colour(0xFFF2B8).Emissive(1)).Ball(new(CellAt + .3f, 3.98f, Deep - .26f), new Vector3(.3f, .3f, .06f), 5);
        b.In(steel);
        foreach (float x in stackalloc[] { -.5f, 0, .5f }) b.Box(CellAt + x, 3.9f, Deep - .34f, new(.1f, 1.1f, .1f), .04f);
        // The badge of the station.
        using (b.At(new Vector3(CellAt, CellHigh + 1.7f, -.42f)))
        {
            b.In(((Paint)Palette.Milk).Shine(.4f)).Extrude(Shield(b, 1.25f), .2f, .08f);
            b.In(((Paint)Palette.Honey).Shine(.6f).Emissive(.35f)).Extrude(Symbols.Star(b, .74f), .34f, .06f);
        }
    });

    /// <summary>Those beside the door, which nobody opens.</summary>
    public static readonly Model Bars = Model.Of(static b => Grating(b, CellWide - DoorWide, CellHigh));

    /// <summary>Hangs on its right edge.</summary>
    public static readonly Model Door = Model.Of(static b =>
    {
        using var _ = b.At(-DoorWide, 0, 0);
        Grating(b, DoorWide, CellHigh);
        b.In(((Paint)Palette.Honey).Shine(.8f)).Box(.28f, 2.3f, -.06f, new(.62f, .95f, .42f), .12f);
        b.In(Palette.Night).Ball(new(.28f, 2.42f, -.28f), new Vector3(.11f, .11f, .05f), 4);
        b.Box(.28f, 2.2f, -.28f, new(.09f, .3f, .06f), .03f);
    });

    /// <summary>An eye on an arm. It looks ahead, and down a little.</summary>
    public static readonly Model Camera = Model.Of(static b =>
    {
        b.In(((Paint)trim).Shine(.4f)).Box(0, .35f, .1f, new(.7f, 1, .25f), .1f);
        b.Tube(.13f, 10, new(0, .35f, 0), new(0, .35f, -.7f));
        using var _ = b.At(new Vector3(0, .3f, -.9f), pitch: 16);
        b.In(((Paint)Palette.Milk).Shine(.5f)).Box(0, 0, -.15f, new(.95f, .85f, 1.7f), .24f);
        b.In(Palette.Ocean).Box(0, .5f, -.2f, new(1.15f, .14f, 1.9f), .06f);
        b.In(((Paint)Palette.Night).Shine(1));
        using (b.At(new Vector3(0, -.02f, -1), pitch: -90))
            b.Revolve(24, .05f, new(0, 0), new(.36f, 0), new(.36f, .2f), new(.24f, .24f), new(0, .26f));
        b.In(Palette.Milk).Ball(new(.1f, .1f, -1.24f), new Vector3(.08f, .08f, .03f), 4);
        b.In(new Colour(0xFF5040).Unlit()).Ball(new(.32f, .28f, -1), .08f, 4);
    });

    /// <summary>A wall that tells how tall somebody is, as the camera sees it.</summary>
    public static Texture PhotoGround => field ??= PhotoSetup.Ground("""
        <linearGradient id='w' x1='0' y1='0' x2='0' y2='1'><stop offset='0' stop-color='#6d83d8'/><stop offset='1' stop-color='#3c4c9c'/>
        </linearGradient><rect width='512' height='340' fill='url(#w)'/>
        <path d='M0 72H512M0 146H512M0 220H512M0 294H512' stroke='#a9b8f0' stroke-width='4' opacity='.5'/>
        <circle cx='468' cy='38' r='13' fill='#ff5a4a'/>
        """);

    static void Grating(MeshBuilder b, float wide, float high)
    {
        b.In(((Paint)steel).Shine(.7f));
        foreach (float y in stackalloc[] { .18f, high * .62f, high - .18f }) b.Box(wide / 2, y, 0, new(wide - .08f, .24f, .26f), .07f);
        int count = (int)MathF.Round(wide / .62f);
        for (int i = 0; i <= count; i++)
        {
            float x = .14f + (wide - .28f) * i / count;
            b.Tube(.1f, 9, new(x, .1f, 0), new(x, high - .1f, 0));
        }
    }

    static void Room(MeshBuilder b, float x, float wide, float high, Colour colour)
    {
        b.In(((Paint)colour).Emissive(.3f, coloured: true));
        b.Box(x, high / 2, Deep, new(wide + 1, high + 1, .2f), .02f);
        b.Both(wide / 2 + .35f, side => b.Box(x + side, high / 2, Deep / 2 + .2f, new(.2f, high + .6f, Deep), .02f));
        b.In(((Paint)colour.Mix(Palette.Cocoa, .25f)).Shine(.3f)).Box(x, -.02f, Deep / 2 + .2f, new(wide + .6f, .14f, Deep), .02f);
    }

    static Outline Hole(MeshBuilder b, float x, float wide, float high) => b.Closed(.05f,
        new(x - wide / 2, 0), new(x + wide / 2, 0), new(x + wide / 2, high), new(x - wide / 2, high));

    static void Frame(MeshBuilder b, float x, float wide, float high)
    {
        b.Both(wide / 2 + .16f, side => b.Box(x + side, high / 2, -.36f, new(.34f, high + .1f, .24f), .08f));
        b.Box(x, high + .17f, -.38f, new(wide + .8f, .36f, .3f), .09f);
    }

    static Outline Shield(MeshBuilder b, float size) =>
        b.Closed(.2f, new(-size * .85f, size * .8f), new(size * .85f, size * .8f), new(size * .8f, -size * .2f),
        new(0, -size), new(-size * .8f, -size * .2f));
}
