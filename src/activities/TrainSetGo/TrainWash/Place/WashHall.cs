namespace Mobbi.TrainSetGo;

/// <summary>
/// The wall behind the train, its roof, and the rollers and the shower under it: all in one pale colour, so that mud stands out.
/// </summary>
static class WashHall
{
    public const float Half = 9.4f, High = 7.2f, RollerHigh = 5.4f;

    /// <summary>How far before the wall rollers and showers hang.</summary>
    public const float Reach = 1.5f;

    const float Eaves = 2.3f;

    /// <summary>The wall, deep enough for suds to show against it; and all that stands before it.</summary>
    public static readonly Colour Aqua = Palette.Sky.Mix(Palette.Lagoon, .25f).Mix(Palette.Milk, .15f), Pale = Aqua.Mix(Palette.Milk, .45f);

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
            b.In(Pale).Turn(new(0, -1.15f, 0), 18, .1f, new(0, 0), new(.68f, 0), new(.68f, .18f), new(.22f, .6f), new(0, .6f));
            using (b.At(0, -1.13f, 0)) b.In(white).Ring(.66f, .08f, 18);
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
        // It glows a little, or the shadows of roof and train would make it as dark as the mud.
        b.In(Aqua.Lit(.5f, coloured: true)).Block(0, 0, .32f, new(2 * Half, High + .4f, .5f), 0, 0);
        // Painted bubbles, above the roofs of the train.
        Vector3[] bubbles =
            [new(-5.6f, 6.1f, .42f), new(-4.7f, 6.6f, .24f), new(-2.2f, 6.3f, .34f), new(2.3f, 6.4f, .4f), new(3.3f, 6.1f, .22f)];
        foreach (var bubble in bubbles) b.In(Pale).Ball(bubble with { Z = .06f }, new Vector3(bubble.Z, bubble.Z, .04f), 5);
    }

    static void DrawRoof(MeshBuilder b)
    {
        b.Both(Half, x => b.In(Pale).Block(x, 0, -.1f, new(.8f, High + .4f, 1.1f), .15f));
        b.In(Pale).Block(0, High + .1f, .3f - Eaves / 2, new(2 * Half + 1.4f, .75f, Eaves + .9f), .3f);
    }

    static void DrawRoller(MeshBuilder b)
    {
        const int Tufts = 7, Lobes = 8;
        const float Foot = .4f, Each = (RollerHigh - Foot) / Tufts;
        b.In(Pale).Coin(.6f, .3f, .1f, 14);
        b.In(white).Tube(.13f, 7, new(0, .2f, 0), new(0, High + .3f, 0));
        for (int i = 0; i < Tufts; i++)
        {
            b.Paint = Pale.Mix(Palette.Milk, i % 2 * .2f).Shine(.15f);
            using (b.At(new Vector3(0, Foot + (i + .5f) * Each, 0), yaw: i * 22, pitch: 90))
                b.Cutout(Outline.Curve([.. Angle.Around(3 * Lobes).Select((way, k) => way * (k % 3 == 0 ? .66f : .95f))]), Each, .14f);
        }
    }
}
