namespace Mobbi.SpaceExplorers;

/// <summary>The pad in the desert, the tower beside it, and the cart.</summary>
static class LaunchModels
{
    static readonly Colour steel = new(0x8A93B8), dark = new(0x39405F), concrete = new(0xD9C6B8);

    public const float PadHigh = .5f, BedHigh = 1.15f;

    public static readonly Toy Pad = new()
    {
        Name = "Launch pad", CollisionShapes = [],
        Model = Model.Of(b =>
        {
            b.In(concrete).Coin(5.2f, .3f, .1f, 40);
            using (b.At(0, .25f, 0)) b.In(new Colour(0xEDE0D2)).Coin(4.2f, PadHigh - .25f, .1f, 40);
            for (int i = 0; i < 20; i++)
            {
                var way = Angle.Direction(i * 18);
                b.In((i % 2 == 0 ? Palette.Honey : dark).Shine(.3f));
                using (b.At(way.X * 4.75f, .3f, way.Y * 4.75f, yaw: -i * 18)) b.Box(new(.7f, .1f, 1.1f), .04f, 1);
            }
            // Four blocks, on which the fins rest.
            b.In(ShuttleModels.Teal.Shine(.4f)).Both(3.35f, x => b.Block(x, PadHigh - .05f, 0, new(1.6f, .35f, 1.3f), .12f));
        }),
    };

    /// <summary>A mast with lamps, as high as the sky is wide.</summary>
    public static readonly Toy Tower = new()
    {
        Name = "Tower", CollisionShapes = [CollisionShape.Box(new(2.4f, 13, 2), new(0, 6.5f, 0))],
        Model = Model.Of(b =>
        {
            const float High = 15;
            b.In(new Colour(0xC7505A)).Both(1, x => b.Both(.8f, z => b.Tube(.13f, 7, new(x, 0, z), new(x, High, z))));
            for (int i = 0; i < 7; i++)
            {
                float y = i * 2.1f + .6f;
                b.In(new Colour(0xE9A08C)).Both(.8f, z => b.Tube(.08f, 6, new(-1, y, z), new(1, y + 1.9f, z)));
                b.Box(0, y, 0, new(2.3f, .14f, 1.9f), .05f, 1);
            }
            b.In(new Colour(0xC7505A)).Box(1.4f, 11.8f, 0, new(3.2f, .4f, .8f), .12f);
            b.In(Palette.Poppy.Unlit()).Ball(new(0, High + .3f, 0), .4f, 5);
            b.In(Palette.Honey.Unlit()).Both(1, x => b.Ball(new(x, 8.7f, -.9f), .2f, 4));
        }),
    };

    /// <summary>A round of carpet for whoever waits.</summary>
    public static readonly Toy Spot = new()
    {
        Name = "Waiting spot", CollisionShapes = [],
        Model = Model.Of(b =>
        {
            b.In(Palette.Milk.Shine(.2f)).Coin(1.25f, .08f, .04f, 30);
            using (b.At(0, .05f, 0)) b.In(ShuttleModels.Orange.Shine(.2f)).Coin(1, .07f, .03f, 30);
        }),
    };

    /// <summary>It drives to the left.</summary>
    public static readonly Model Cart = Model.Of(b =>
    {
        b.In(new Colour(0x2FB07A).Shine(1)).Block(1.2f, .55f, 0, new(6, .6f, 2.3f), .25f);
        b.Block(-2.6f, .5f, 0, new(2, .75f, 2.3f), .3f);
        b.Block(-3.45f, .7f, 0, new(.8f, 1.1f, 2.1f), .3f, 3);
        b.In(Palette.Milk.Shine(.6f)).Block(-1.55f, .9f, 0, new(.4f, 1.9f, 2), .18f);
        b.Box(-3.95f, .7f, 0, new(.3f, .36f, 2.4f), .14f);
        b.In(Palette.Honey.Unlit()).Both(.65f, z => b.Ball(new(-3.86f, 1.3f, z), .24f, 4));
        b.In(dark).Tube(.06f, 6, new(-3.2f, 1.7f, 0), new(-2.9f, 2.1f, 0));
        using (b.At(new Vector3(-2.9f, 2.12f, 0), roll: -50)) b.Ring(.4f, .07f);
        // A low rail around each slot.
        b.In(Palette.Honey.Shine(.7f));
        for (int i = 0; i < 3; i++)
            using (b.At(SlotAt(i), BedHigh, 0)) b.Coin(.8f, .12f, .05f, 26);
        foreach (float x in stackalloc[] { -2.7f, .2f, 3 })
            b.Both(1.05f, z =>
            {
                using var _ = b.At(new Vector3(x, .62f, z), pitch: 90);
                b.In(dark.Shine(.3f)).Revolve(24, .14f, new(0, -.22f), new(.62f, -.22f), new(.62f, .22f), new(0, .22f));
                b.In(Palette.Milk.Shine(1)).Revolve(16, .06f, new(0, -.27f), new(.28f, -.27f), new(.28f, .27f), new(0, .27f));
            });
    });

    public static readonly Model Flag = Model.Of(b =>
    {
        b.In(steel).Tube(.06f, 7, default, new(0, 2.5f, 0));
        b.In(Palette.Honey.Unlit()).Ball(new(0, 2.55f, 0), .15f, 4);
        b.In(ShuttleModels.Orange.Shine(.3f));
        using (b.At(.78f, 1.95f, 0))
            b.Extrude(b.Closed(.1f, new(-.72f, -.5f), new(.7f, -.38f), new(.5f, .05f), new(.7f, .5f), new(-.72f, .5f)), .1f, .04f);
        b.In(Palette.Milk);
        using (b.At(.55f, 1.98f, 0)) b.Extrude(Symbols.Star(b, .3f), .16f, .04f);
    });

    /// <summary>From left to right.</summary>
    public static float SlotAt(int slot) => -.35f + 1.85f * slot;
}
