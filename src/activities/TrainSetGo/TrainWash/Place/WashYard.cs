namespace Mobbi.TrainSetGo;

/// <summary>The wet floor of the wash.</summary>
static class WashYard
{
    const float Tile = 3.2f;

    public static readonly Toy Floor = new()
    {
        Name = "Wet tiles", Role = Role.Backdrop,
        Model = Model.Of(b =>
        {
            // Before the rails and behind them.
            Pave(b, 5, 5, 5.5f - 5 * Tile);
            Pave(b, 3, 1, 8.5f);
        }),
    };

    public static readonly Toy Puddle = new()
    {
        Name = "Puddle", Role = Role.Backdrop, Solids = [Solid.Box(new(2.8f, .1f, 1.7f), default)],
        Model = Model.Of(b =>
        {
            var rim = Outline.Curve([.. Angle.Around(24)
                .Select(static (way, i) => way * new Vector2(1.4f, .8f) * Lobe(i * MathF.Tau / 24))]);
            using (b.At(new Vector3(0, .03f, 0), pitch: 90)) b.In(Palette.Sky.Mix(Palette.Milk, .25f).Shine(1)).Cutout(rim, .08f, .04f);
            b.In(Palette.Sky.Mix(Palette.Milk, .6f)).Ball(new(-.45f, .07f, .1f), new Vector3(.4f, .015f, .12f), 3);

            static float Lobe(float angle) => 1 + .13f * MathF.Sin(3 * angle + 1) + .07f * MathF.Sin(5 * angle);
        }),
    };

    static void Pave(MeshBuilder b, int half, int rows, float front)
    {
        for (int row = 0; row < rows; row++)
            for (int column = -half; column < half; column++)
                using (b.At((column + .5f) * Tile, .035f, front + (row + .5f) * Tile))
                    b.In(Palette.Sky.Mix(Palette.Plum, .35f).Mix(Palette.Milk, (row + column) % 2 == 0 ? .3f : .38f).Shine(.8f))
                        .Lid(Tile, Tile, .035f);
    }
}
