namespace Mobbi.TrainSetGo;

/// <summary>The wet floor of the wash, and where its water comes from.</summary>
static class WashYard
{
    const float Tile = 1.6f;

    public static readonly Toy Floor = new()
    {
        Name = "Wet tiles", Role = Role.Backdrop,
        Model = Model.Of(b =>
        {
            // Before the rails and behind them.
            Pave(b, 9, 10, 5.5f - 10 * Tile);
            Pave(b, 5, 2, 8.5f);
        }),
    };

    public static readonly Toy Puddle = new()
    {
        Name = "Puddle", Role = Role.Backdrop, Solids = [Solid.Box(new(2.8f, .1f, 1.7f), default)],
        Model = Model.Of(b =>
        {
            var rim = Outline.Curve([.. Angle.Around(24)
                .Select(static (way, i) => way * new Vector2(1.4f, .8f) * Lobe(i * MathF.Tau / 24))]);
            using (b.At(new Vector3(0, .03f, 0), pitch: 90)) b.In(Palette.Sky.Mix(Palette.Ocean, .35f)).Cutout(rim, .08f, .04f);
            b.In(Palette.Sky.Mix(Palette.Milk, .6f)).Ball(new(-.45f, .07f, .1f), new Vector3(.4f, .015f, .12f), 3);

            static float Lobe(float angle) => 1 + .13f * MathF.Sin(3 * angle + 1) + .07f * MathF.Sin(5 * angle);
        }),
    };

    public static readonly Toy Tower = new()
    {
        Name = "Water tower", Solids = [Solid.Box(new(3.8f, 4.6f, 3.8f), new(0, 9.3f, 0))],
        Model = Model.Of(b =>
        {
            const float Deck = 7, Tank = 2.9f;
            b.Paint = Palette.Milk;
            foreach (float z in stackalloc[] { -1f, 1 })
                b.Both(1, x =>
                {
                    b.Tube(.17f, 7, new(x * 1.6f, 0, z * 1.6f), new(x * 1.15f, Deck, z * 1.15f));
                    b.Tube(.08f, 5, new(x * 1.5f, 1, z * 1.5f), new(-x * 1.2f, Deck - .6f, z * 1.2f));
                });
            using (b.At(0, Deck, 0))
            {
                b.In(Palette.Ocean).Coin(2.1f, .3f, .12f);
                b.In(Palette.Honey).Coin(1.8f, Tank, .25f);
                b.In(Palette.Poppy).Turn(new(0, Tank - .05f, 0), 28, .14f, new(0, 0), new(2.15f, 0), new(2.15f, .2f), new(0, 1.45f));
                b.In(Palette.Milk).Ball(new(0, Tank + 1.5f, 0), .28f, 3);
                using (b.At(0, 1.5f, -1.66f)) b.In(Palette.Milk).Plaque(.98f, .2f);
                using (b.At(0, 1.25f, -1.9f)) b.In(Palette.Ocean.Mix(Palette.Sky, .35f)).Cutout(Shapes.Drop(b, .52f), .2f, .08f);
            }
            b.In(Palette.Lagoon).Tube(.24f, 9, new(0, Deck, 0), new(0, 5.4f, 0), new(.5f, 4.8f, -.3f), new(5, 4.8f, -2.4f));
        }),
    };

    static void Pave(MeshBuilder b, int half, int rows, float front)
    {
        for (int row = 0; row < rows; row++)
            for (int column = -half; column < half; column++)
                using (b.At((column + .5f) * Tile, .035f, front + (row + .5f) * Tile))
                    b.In(Palette.Straw.Mix(Palette.Milk, .55f).Mix(Palette.Sky, (row + column) % 2 == 0 ? .05f : .6f).Shine(.7f))
                        .Lid(Tile, Tile, .035f);
    }
}
