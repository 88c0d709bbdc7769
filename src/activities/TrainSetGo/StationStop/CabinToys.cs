namespace Mobbi.TrainSetGo;

/// <summary>A toilet cabin whose doors hide what is nobody's business, but neither face nor feet.</summary>
static class CabinToys
{
    /// <summary>From the middle of the doorway to a hinge, and from the toilet to the doors.</summary>
    public const float Doorway = 1.3f, Front = 1.3f;

    // High enough for a grown-up to jump out.
    const float Half = 1.6f, Back = 1.3f, Eaves = 4.7f, Ridge = 6.1f;

    /// <summary>Its place is that of the toilet inside.</summary>
    public static readonly Toy Cabin = new()
    {
        Name = "Cabin",
        Role = Role.Wall,
        Model = Model.Of(b =>
        {
            const int Boards = 4;
            const float Each = (Front + Back) / Boards;
            for (int i = 0; i < Boards; i++)
            {
                float z = -Front + (i + .5f) * Each;
                b.In(i % 2 == 0 ? Palette.Sky : Palette.Sky.Mix(Palette.Milk, .4f));
                b.Both(Half - .12f, x => b.Block(x, 0, z, new(.24f, Eaves, Each), .07f));
            }
            b.In(Palette.Sky.Mix(Palette.Milk, .7f).Lit(.25f)).Block(0, 0, Back, new(2 * Half, Eaves, .2f), .07f);
            b.In(Palette.Milk).Both(Half - .14f, x => b.Block(x, 0, -Front, new(.34f, Eaves, .34f), .1f));
            b.In(Palette.Sky).Cutout(b.Closed(.1f, new(-Half - .1f, Eaves - .2f), new(Half + .1f, Eaves - .2f), new(0, Ridge)),
                Front + Back + .3f, .1f);
            b.In(Palette.Ocean.Shine(.5f)).Both(1, side =>
            {
                Vector2 foot = new(side * (Half + .45f), Eaves - .45f), top = new(0, Ridge - .05f), up = new(0, .38f);
                b.Cutout(b.Closed(.1f, foot, top, top + up, foot + up), Front + Back + .9f, .1f);
            });
            using (b.At(0, Eaves + .38f, -Front - .2f)) Sign(b);
        }),
        Solids = [],
    };

    /// <summary>The left leaf of the door, with its hinge at its place. The right one is the same, turned round.</summary>
    public static readonly Toy Leaf = new()
    {
        Name = "Leaf",
        Model = Model.Of(b =>
        {
            const float Wide = Doorway - .03f;
            b.In(Palette.Poppy).Cutout(b.Closed(.16f, new(0, .4f), new(Wide, .4f), new(Wide, 1.8f), new(0, 2.05f)), .16f, .06f);
            b.In(Palette.Milk).Cutout(Shapes.Heart(b, .3f).At(Wide / 2, 1.2f), .24f, .05f);
        }),
        Solids = [],
    };

    /// <summary>Hangs from the eaves, with a handle that asks to be pulled.</summary>
    public static readonly Toy Chain = new()
    {
        Name = "Chain",
        Model = Model.Of(b =>
        {
            b.In(Palette.Milk);
            for (int i = -4; i < 4; i++) b.Ball(new(0, -.19f * i, 0), .1f, 3);
            b.In(Palette.Honey).Turn(16, b.Bend(new(0, -1.5f), new(.28f, -1.4f), new(.33f, -1.15f), new(.16f, -.82f), new(0, -.6f)));
        }),
        Solids = [Solid.Box(new(1.3f, 1.9f, .8f), new(-.1f, -.8f, 0))],
    };

    // A toilet from the side, for those who cannot read.
    static void Sign(MeshBuilder b)
    {
        b.In(Palette.Milk).Cutout(Outline.Circle(default, .54f, b.Steps(24, 12)), .14f, .05f);
        b.In(Palette.Ocean).Cutout(b.Closed(.04f, new(.3f, .34f), new(.08f, .34f), new(.08f, .02f), new(-.36f, .02f), new(-.28f, -.15f),
            new(-.1f, -.22f), new(-.15f, -.36f), new(.24f, -.36f), new(.3f, -.05f)), .22f, .03f);
    }
}
