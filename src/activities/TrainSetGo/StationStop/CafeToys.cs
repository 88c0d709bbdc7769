namespace Mobbi.TrainSetGo;

/// <summary>The café, and what stands on its counter.</summary>
static class CafeToys
{
    /// <summary>The top of the counter, and of the shelf at the back.</summary>
    public const float Counter = 1.25f, Shelf = 2.2f;

    public const float Roof = 5.1f;

    const float Half = 2.6f, Deep = 3.2f;

    static readonly Colour wall = Palette.Honey.Mix(Palette.Milk, .55f);

    /// <summary>Its place is the middle of the counter's front; the rest lies behind that.</summary>
    public static readonly Toy Kiosk = new()
    {
        Name = "Café",
        Role = Role.Wall,
        Model = Model.Of(b =>
        {
            Front(b);
            b.In(wall.Shine(.3f)).Block(0, 0, Deep, new(2 * Half, Roof - .3f, .3f), .1f);
            b.Block(-Half + .15f, 0, Deep / 2 + .1f, new(.3f, Roof - .3f, Deep - .2f), .1f);
            b.In(Palette.Lagoon).Block(Half - .15f, 0, Deep / 2 + .2f, new(.3f, Counter - .1f, Deep - .4f), .1f);
            b.In(Palette.Milk).Block(0, Shelf - .16f, Deep - .45f, new(2 * Half - .4f, .16f, .8f), .06f);
            b.Both(Half - .15f, x => b.Block(x, 0, .2f, new(.32f, Roof - .3f, .32f), .1f));
            b.Block(0, Roof - .4f, Deep / 2, new(2 * Half + .3f, .4f, Deep + .7f), .15f);
            using (b.At(0, Roof - .25f, -.3f)) b.Awning(2 * Half + .3f, 1.5f, 7, Palette.Poppy);
        }),
        // Open in front, so that the server and what he serves can be touched.
        Solids =
        [
            Solid.Box(new(2 * Half, Counter - .1f, .9f), new(0, Counter / 2, .4f)),
            Solid.Box(new(2 * Half, Roof, .3f), new(0, Roof / 2, Deep)),
            Solid.Box(new(2 * Half + .6f, 1, Deep + 1.6f), new(0, Roof - .5f, Deep / 2 - .6f)),
        ],
    };

    public static readonly Toy Till = new()
    {
        Name = "Till",
        Model = Model.Of(b =>
        {
            b.In(Palette.Poppy).Block(0, 0, 0, new(1.25f, .4f, .85f), .1f);
            b.Block(0, .3f, .22f, new(1.1f, .65f, .4f), .12f);
            b.In(Palette.Milk).Box(0, .19f, -.42f, new(1, .2f, .08f), .04f);
            using (b.At(new Vector3(0, .52f, -.1f), pitch: -42))
            {
                b.Box(new(1.05f, .12f, .62f), .05f);
                ReadOnlySpan<Colour> keys = [Palette.Honey, Palette.Ocean, Palette.Leaf, Palette.Carrot];
                for (int i = 0; i < 6; i++)
                    b.In(keys[i % 4]).Ball(new((i % 3 - 1) * .31f, .07f, i / 3 * .28f - .14f), new Vector3(.12f, .08f, .11f), 3);
            }
            b.In(Palette.Night).Block(0, .9f, .22f, new(.8f, .42f, .2f), .07f);
            b.In(Palette.Honey.Lit(.6f));
            for (int i = -1; i <= 1; i++) b.Ball(new(i * .22f, 1.11f, .12f), new Vector3(.09f, .09f, .03f), 3);
        }),
    };

    public static readonly Toy Juicer = new()
    {
        Name = "Juicer",
        Model = Model.Of(b =>
        {
            b.In(Palette.Leaf).Turn(18, .06f, new(0, 0), new(.46f, 0), new(.42f, .32f), new(0, .32f));
            b.In(Palette.Carrot.Mix(Palette.Honey, .45f)).Turn(18, .05f, new(0, .3f), new(.34f, .3f), new(.42f, .95f), new(0, .95f));
            b.In(Palette.Milk).Turn(18, .04f, new(0, .92f), new(.44f, .92f), new(.52f, 1.1f), new(0, 1.1f));
            b.Tube(.06f, 6, new(0, .52f, -.3f), new(0, .52f, -.54f), new(0, .38f, -.58f));
            b.In(Palette.Carrot).Ball(new(0, 1.32f, 0), .38f);
            b.In(Palette.Leaf).Ball(new(.13f, 1.72f, 0), new Vector3(.19f, .06f, .1f), 3);
        }),
    };

    public static readonly Toy Bell = new()
    {
        Name = "Bell",
        Model = Model.Of(b =>
        {
            b.In(Palette.Night).Coin(.42f, .1f, segments: 18);
            b.In(Palette.Honey).Turn(18, b.Bend(new(.37f, .1f), new(.33f, .3f), new(.19f, .44f), new(0, .48f)));
            b.In(Palette.Poppy).Ball(new(0, .55f, 0), .1f, 4);
        }),
    };

    static void Front(MeshBuilder b)
    {
        const int Boards = 7;
        const float Each = (2 * Half - .5f) / Boards;
        for (int i = 0; i < Boards; i++)
            b.In(i % 2 == 0 ? Palette.Lagoon : Palette.Lagoon.Mix(Palette.Milk, .35f))
                .Block((i - Boards / 2) * Each, 0, .25f, new(Each, Counter - .15f, .4f), .07f);
        b.In(Palette.Milk).Block(0, Counter - .2f, .3f, new(2 * Half + .4f, .2f, 1.15f), .09f);
    }
}
