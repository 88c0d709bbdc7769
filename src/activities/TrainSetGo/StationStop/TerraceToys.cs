namespace Mobbi.TrainSetGo;

/// <summary>The ground before the café, the flowers on it, and the hedge behind the rails.</summary>
static class TerraceToys
{
    /// <summary>Its place is the middle of its blossom, which looks the same from behind.</summary>
    /// <summary>In blossom: it is watered often.</summary>
    public static readonly Toy Bush = new()
    {
        Name = "Bush",
        Model = Model.Of(b =>
        {
            Vector4[] balls = [new(0, .6f, 0, .75f), new(-.65f, .42f, -.15f, .52f), new(.68f, .48f, 0, .56f), new(-.3f, 1.25f, .1f, .52f),
                new(.38f, 1.15f, .05f, .48f)];
            b.In(Palette.Leaf.Shine(.5f)).Blob(balls, .12f);
            foreach (var (index, ball) in balls.Index())
                using (b.At(ball.AsVector3() + new Vector3(-.25f, .35f, -.9f) * ball.W * 1.04f, yaw: 15, pitch: 20))
                {
                    b.In(index % 2 == 0 ? Palette.Milk : Palette.Blossom).Cutout(Garden.Petals(b, 5, .12f, .22f), .1f, .04f);
                    b.In(Palette.Honey).Ball(new(0, 0, -.05f), .08f, 3);
                }
        }),
    };

    /// <summary>Clipped into arches, and higher than the train.</summary>
    public static readonly Toy Hedge = new()
    {
        Name = "Hedge",
        Role = Role.Backdrop,
        Model = Model.Of(b =>
        {
            const int Arches = 9;
            const float Wide = 4.4f;
            for (int i = 0; i < Arches; i++)
                b.In(Palette.Pine.Mix(Palette.Lime, .42f + i % 2 * .05f).Mix(Palette.Sky, .2f).Shine(.1f))
                    .Ball(new((i - Arches / 2) * Wide, 1.6f, i % 2 * .5f), new Vector3(.72f * Wide, 5.2f - i % 2 * .3f, 1.5f), 9);
        }),
    };

    /// <summary>
    /// Sand-coloured, from the edge of the platform towards the viewer, and narrower there, so that the corners stay green.
    /// </summary>
    public static readonly Toy Paving = new()
    {
        Name = "Paving",
        Role = Role.Backdrop,
        Model = Model.Of(b =>
        {
            const float Tile = 2 * Grid.Pitch, Edge = 4.9f;
            ReadOnlySpan<int> halves = [11, 11, 11, 10, 8, 7, 5, 5, 5, 5, 5];
            for (int row = 0; row < halves.Length; row++)
                for (int x = -halves[row]; x < halves[row]; x++)
                    Slab(((x + row) & 1) == 0 ? Palette.Straw.Mix(Palette.Milk, .35f) : Palette.Straw.Mix(Palette.Milk, .25f), x,
                        Edge - (row + .5f) * Tile, Tile);
            for (int x = -halves[0]; x < halves[0]; x++) Slab(Palette.Milk, x, Edge + .25f, .5f);

            void Slab(Colour colour, int x, float z, float deep)
            {
                b.Paint = colour.Shine(.3f);
                using (b.At((x + .5f) * Tile, .04f, z)) b.Lid(Tile, deep, .04f);
            }
        }),
    };
}
