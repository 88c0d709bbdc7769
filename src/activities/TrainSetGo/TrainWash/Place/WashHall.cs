namespace Mobbi.TrainSetGo;

/// <summary>The tiled wall behind the train, its roof full of foam, and the rollers and showers under it.</summary>
static class WashHall
{
    public const float Half = 7.2f, High = 7.2f, RollerHigh = 5.4f;

    /// <summary>How far before the wall rollers and showers hang.</summary>
    public const float Reach = 1.5f;

    const float Tile = 1.2f, Eaves = 2.3f;

    static readonly Colour white = Palette.Milk.Mix(Palette.Sky, .1f);

    public static readonly Toy Wall = new() { Name = "Wash wall", Role = Role.Backdrop, Model = Model.Of(DrawWall) };

    // It lets the sun through, or the train would stand in the dark.
    public static readonly Toy Roof = new() { Name = "Wash roof", Role = Role.Wall, Model = Model.Of(DrawRoof), Solids = [] };

    /// <summary>It hangs from its place.</summary>
    public static readonly Toy Shower = new()
    {
        Name = "Shower", Role = Role.Wall, Solids = [Solid.Box(new(1.9f, 1.5f, 1), new(0, -.7f, 0))],
        Model = Model.Of(b =>
        {
            b.In(white).Tube(.1f, 8, new(0, .1f, 0), new(0, -.7f, 0));
            b.In(Palette.Honey).Turn(new(0, -1.15f, 0), 18, .1f, new(0, 0), new(.68f, 0), new(.68f, .18f), new(.22f, .6f), new(0, .6f));
            using (b.At(0, -1.13f, 0)) b.In(Palette.Carrot).Ring(.66f, .08f, 18);
        }),
    };

    public static readonly Toy Foam = new()
    {
        Name = "Foam",
        Model = Model.Of(b =>
        {
            // Each bubble for itself, or it would pass for a cloud.
            Vector4[] balls = [new(0, .35f, 0, .8f), new(-.95f, .25f, -.2f, .62f), new(.9f, .3f, -.25f, .66f), new(-1.65f, .1f, -.3f, .4f),
                new(1.65f, .1f, -.3f, .42f), new(.5f, 1.05f, 0, .42f), new(-.4f, .1f, -.85f, .48f), new(-.62f, .95f, -.1f, .3f),
                new(.35f, -.05f, -1, .36f), new(1.15f, 0, -.9f, .27f)];
            for (int i = 0; i < balls.Length; i++)
                b.In(Palette.Milk.Mix(i % 3 == 1 ? Palette.Blossom : Palette.Sky, i % 3 == 0 ? .06f : .3f))
                    .Ball(balls[i].AsVector3(), balls[i].W, 4);
        }),
    };

    static readonly Clip turning = Clip.Loop("Turning", 4, static (pose, t) => pose.Turn(Joint.Body, y: 90 * t));

    public static readonly Toy Roller = new() { Name = "Roller", Model = Model.Of(DrawRoller), Plays = turning };

    static void DrawWall(MeshBuilder b)
    {
        b.In(white).Block(0, 0, .32f, new(2 * Half, High, .5f), 0, 0);
        for (int row = 0; row * Tile < High - .1f; row++)
            for (int column = 0; column * Tile < 2 * Half - .1f; column++)
            {
                // Deep enough for suds to show against it.
                var colour = Palette.Sky.Mix(Palette.Ocean, .15f - .03f * row).Mix(Palette.Milk, (row + column) % 2 * .22f);
                using (b.At(new Vector3((column + .5f) * Tile - Half, (row + .5f) * Tile, 0), pitch: -90))
                    b.In(colour.Shine(.6f)).Lid(Tile - .04f, Tile - .04f, .08f);
            }
    }

    static void DrawRoof(MeshBuilder b)
    {
        const int Scallops = 13;
        const float Wide = 2 * Half + 1.4f, Each = Wide / Scallops;
        b.Both(Half + .1f, x =>
        {
            for (int i = 0; i * Tile < High - .1f; i++)
                b.In(i % 2 == 0 ? Palette.Ocean : white).Block(x, i * Tile, -.1f, new(.9f, Tile - .02f, 1.1f), .12f);
        });
        b.In(Palette.Ocean).Block(0, High + .35f, .6f - Eaves / 2 - .3f, new(Wide + .3f, .5f, Eaves + .9f), .2f);
        for (int i = 0; i < Scallops; i++)
            using (b.At((i + .5f) * Each - Wide / 2, High - .35f, .08f - Eaves))
                b.In(i % 2 == 0 ? Palette.Honey : white)
                    .Cutout(b.Closed(.42f, new(-Each / 2, 0), new(Each / 2, 0), new(Each / 2, 1), new(-Each / 2, 1)), .2f, .07f);
    }

    static void DrawRoller(MeshBuilder b)
    {
        const int Tufts = 7, Lobes = 8;
        const float Foot = .4f, Each = (RollerHigh - Foot) / Tufts;
        b.In(Palette.Ocean).Coin(.6f, .3f, .1f, 14);
        b.In(white).Tube(.13f, 7, new(0, .2f, 0), new(0, High + .3f, 0));
        for (int i = 0; i < Tufts; i++)
        {
            b.Paint = (i % 2 == 0 ? Palette.Blossom : Palette.Milk).Shine(.15f);
            using (b.At(new Vector3(0, Foot + (i + .5f) * Each, 0), yaw: i * 22, pitch: 90))
                b.Cutout(Outline.Curve([.. Angle.Around(3 * Lobes).Select((way, k) => way * (k % 3 == 0 ? .66f : .95f))]), Each, .14f);
        }
    }
}
