using static Mobbi.RacingCars.CarMeasure;

namespace Mobbi.RacingCars;

/// <summary>Ten kinds of wheels, drawn for the right side, and the colours of the chassis between them.</summary>
static class WheelModels
{
    const float Radius = .86f, Thick = .7f, Half = Thick / 2;

    /// <summary>In the order of the types.</summary>
    public static IReadOnlyList<(Model Wheel, float Radius, Model Chassis)> All { get; } =
    [
        (Model.Of(static b => b.Wheel(Radius, .78f, Palette.Honey)), Radius, Chassis(Palette.Night.Mix(Palette.Milk, .5f), Palette.Honey)),
        (Model.Of(static b => b.Wheel(1, .8f, Palette.Carrot, treads: 11)), 1, Chassis(Palette.Lagoon, Palette.Carrot)),
        (Doughnut, Radius, Chassis(Palette.Milk, Palette.Blossom)),
        (Biscuit, Radius, Chassis(Palette.Cocoa, Palette.Straw)),
        (Orange, Radius, Chassis(Palette.Lime, Palette.Leaf)),
        (Cartwheel, .95f, Chassis(new(0xC98B4E), Palette.Poppy)),
        (Flower, Radius, Chassis(Palette.Leaf, Palette.Lime)),
        (BeachBall, Radius, Chassis(Palette.Sky, Palette.Milk)),
        (Gear, Radius, Chassis(Palette.Plum, Palette.Honey)),
        (Lollipop, Radius, Chassis(Palette.Poppy, Palette.Milk)),
    ];

    static Model Doughnut => Disc(static b =>
    {
        b.In(new Colour(0xE0A45A)).Ring(.56f, .32f, 30);
        using (b.At(0, .1f, 0)) b.In(Palette.Blossom.Mix(Palette.Berry, .15f).Shine(1)).Ring(.56f, .3f, 30);
        int i = 0;
        foreach (var way in Angle.Directions(14, 8))
        {
            float far = i % 2 == 0 ? .45f : .68f;
            using (b.At(new Vector3(way.X * far, .385f, way.Y * far), yaw: i++ * 57))
                b.In(Palette.Distinct[i % 4 + 1]).Box(new(.18f, .07f, .07f), .03f, 1);
        }
        b.In(Palette.Milk).Coin(.26f, .14f, .06f, 18);
    });

    static Model Biscuit => Disc(static b =>
    {
        using (b.At(0, -Half, 0)) b.In(new Colour(0xE2AE68)).Coin(Radius, Thick, .22f, 26);
        int i = 0;
        foreach (var way in Angle.Directions(5, 20).Concat(Angle.Directions(8)))
        {
            float far = i++ < 5 ? .32f : .66f;
            b.In(Palette.Cocoa).Ball(new(way.X * far, Half - .01f, way.Y * far), new Vector3(.11f, .07f, .11f), 4);
        }
    });

    static Model Orange => Disc(static b =>
    {
        using (b.At(0, -Half, 0)) b.In(Palette.Carrot.Mix(Palette.Honey, .2f)).Coin(Radius, Thick, .18f, 28);
        using (b.At(0, Half - .06f, 0)) b.In(new Colour(0xFFF1D0)).Coin(.72f, .1f, .04f, 26);
        b.In(new Colour(0xFFA828).Shine(1));
        for (int i = 0; i < 8; i++)
            using (b.At(new Vector3(0, Half + .03f, 0), yaw: i * 45))
            using (b.At(Vector3.Zero, pitch: -90))
                b.Extrude(b.Closed(.06f, new(0, .1f), new(.2f, .58f), new(0, .65f), new(-.2f, .58f)), .07f, .03f);
    });

    static Model Cartwheel => Disc(static b =>
    {
        var wood = new Colour(0xC98B4E);
        b.In(wood).Ring(.74f, .2f, 28);
        for (int i = 0; i < 4; i++)
            using (b.At(new Vector3(0, 0, 0), yaw: i * 45)) b.Box(new(1.4f, .2f, .16f), .05f, 1);
        using (b.At(0, -.25f, 0)) b.In(Palette.Poppy).Coin(.26f, .6f, .1f, 18);
        using (b.At(0, .3f, 0)) b.In(Palette.Honey).Coin(.12f, .1f, .04f, 12);
    });

    static Model Flower => Disc(static b =>
    {
        using (b.At(0, -Half, 0)) b.In(Palette.Leaf).Coin(.62f, Thick * .9f, .12f, 24);
        foreach (var (way, i) in Angle.Directions(8).Select(static (way, i) => (way, i)))
            b.In(i % 2 == 0 ? Palette.Blossom : Palette.Milk).Ball(new(way.X * .58f, 0, way.Y * .58f), new Vector3(.28f, .32f, .28f), 6);
        using (b.At(0, .2f, 0)) b.In(Palette.Honey).Coin(.34f, .22f, .1f, 20);
    });

    static Model BeachBall => Disc(static b =>
    {
        using (b.Stretched(y: .5f))
            b.Panels(b.Steps(36, 12), Outline.Arc(new(Radius, Radius), b.Steps(14, 6)), Palette.Poppy, Palette.Milk, Palette.Ocean,
                Palette.Milk, Palette.Honey, Palette.Milk);
        using (b.At(0, Half + .03f, 0)) b.In(Palette.Milk).Coin(.2f, .1f, .04f, 16);
    });

    static Model Gear => Disc(static b =>
    {
        using (b.At(0, -Half, 0)) b.In(Palette.Lagoon.Shine(1)).Coin(.72f, Thick, .08f, 26);
        for (int i = 0; i < 10; i++)
            using (b.At(Vector3.Zero, yaw: i * 36)) b.Box(.76f, 0, 0, new(.22f, Thick * .9f, .26f), .06f, 1);
        using (b.At(0, Half - .04f, 0)) b.In(Palette.Honey).Coin(.45f, .1f, .04f, 22);
        using (b.At(0, Half + .04f, 0)) b.In(Dark).Coin(.17f, .08f, .04f, 6);
    });

    static Model Lollipop => Disc(static b =>
    {
        using (b.At(0, -Half, 0)) b.In(Palette.Milk).Coin(Radius, Thick, .24f, 28);
        var swirl = Enumerable.Range(0, b.Steps(40, 18) + 1).Select(i =>
        {
            float share = i / (float)b.Steps(40, 18);
            var way = Angle.Direction(share * 900);
            return new Vector3(way.X, 0, way.Y) * (.06f + .66f * share) + new Vector3(0, Half, 0);
        });
        b.In(Palette.Poppy.Shine(1)).Tube(.085f, 7, [.. swirl]);
    });

    // Drawn lying on its back: y becomes the way out.
    static Model Disc(Action<MeshBuilder> draw) => Model.Of(b =>
    {
        using (b.At(Vector3.Zero, roll: -90)) draw(b);
    });

    static Model Chassis(Colour colour, Colour trim) => Model.Of(b =>
    {
        b.In(colour).Block(0, .48f, 0, new(1.8f, Deck - .48f, 4.9f), .2f, 2);
        b.In(trim).Box(0, .62f, 2.5f, new(2.3f, .32f, .34f), .15f);
        b.Box(0, .62f, -2.5f, new(2.3f, .32f, .34f), .15f);
        b.In(Dark);
        foreach (float z in stackalloc[] { FrontAxle, BackAxle }) b.Tube(.13f, 8, new(-Aside, .86f, z), new(Aside, .86f, z));
        b.In(colour);
        foreach (float z in stackalloc[] { -1.2f, 1.2f })
            b.Both(.45f, x => b.Turn(new(x, Deck - .02f, z), 16, .05f, new(0, 0), new(.28f, 0), new(.28f, .18f), new(0, .18f)));
    });
}
