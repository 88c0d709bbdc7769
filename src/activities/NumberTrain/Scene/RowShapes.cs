namespace Mobbi.NumberTrain;

/// <summary>What stands at the village halt.</summary>
static class RowShapes
{
    /// <summary>An arrow that points at a peg, and a ring around that.</summary>
    public static readonly Model Marker = Model.Of(static b =>
    {
        b.Paint = Paint.Tinted.Unlit();
        using (b.At(0, .34f, -.1f))
            b.Extrude(b.Closed(.05f, new(0, 0), new(.3f, .3f), new(.13f, .3f), new(.13f, .62f), new(-.13f, .62f), new(-.13f, .3f),
                new(-.3f, .3f)), .16f, .05f);
        using (b.At(0, .16f, 0)) b.Ring(.34f, .05f);
    });

    /// <summary>On a post, with four numbers that can be read from the train.</summary>
    public static Toy Clock { get; } = new()
    {
        Name = "Clock", CollisionShapes = [CollisionShape.Box(new(4.2f, 7.4f, .8f), new(0, 3.7f, 0))],
        Model = Model.Of(static b =>
        {
            b.In(new Colour(0x8FC4E6)).Revolve(18, .06f, new(0, 0), new(.7f, 0), new(.5f, .4f), new(.2f, .7f), new(.17f, 4), new(0, 4));
            using var _ = b.At(0, 5.4f, 0);
            b.In(Palette.Sky).Extrude(Outline.Circle(default, 2.1f, b.Steps(40, 16)), .5f, .14f);
            b.In(Palette.Milk).Extrude(Outline.Circle(default, 1.8f, b.Steps(36, 16)), .62f, .05f);
            b.Paint = Palette.Ocean;
            foreach (var (signs, at) in new[] { ("12", new Vector2(0, 1.2f)), ("3", new(1.3f, 0)),
                ("6", new(0, -1.25f)), ("9", new(-1.3f, 0)) })
                for (int i = 0; i < signs.Length; i++)
                    using (b.At(at.X + (i - (signs.Length - 1) / 2f) * .42f, at.Y - .36f, -.3f))
                    using (b.Stretched(z: .4f)) b.Glyph(signs[i], .72f, .11f);
            b.In(Palette.Poppy).Tube(.07f, 8, new(0, 0, -.36f), new(-.55f, .42f, -.36f));
            b.Tube(.055f, 8, new(0, 0, -.36f), new(.72f, .5f, -.36f));
            b.Ball(new(0, 0, -.38f), .13f, 4);
        }),
    };
}
