namespace Mobbi.TrainSetGo;

/// <summary>
/// The wall behind the train, its roof, and the rollers and the shower under it: all in one pale colour, so that mud stands out.
/// </summary>
static class WashHall
{
    public const float Half = 9.9f, High = 6.3f, RollerHigh = 5.4f;

    /// <summary>How far before the wall rollers and showers hang.</summary>
    public const float Reach = 1.5f;

    const float Eaves = 2.3f;

    /// <summary>The wall, deep enough for suds to show against it; and all that stands before it.</summary>
    public static readonly Colour Aqua = Palette.Lagoon.Mix(Palette.Sky, .45f), Pale = Aqua.Mix(Palette.Milk, .55f);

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
            b.In(Palette.Honey).Tube(.17f, 10, new(0, .1f, 0), new(0, -.7f, 0));
            b.In(Palette.Honey).Turn(new(0, -1.15f, 0), 18, .1f, new(0, 0), new(.68f, 0), new(.68f, .18f), new(.22f, .6f), new(0, .6f));
            using (b.At(0, -1.13f, 0)) b.In(white).Ring(.66f, .08f, 18);
        }),
    };

    public static readonly Toy Foam = new()
    {
        Name = "Foam",
        Model = Model.Of(b =>
        {
            var dice = new Random(5);
            float Hill(float x) => .6f + .75f * MathF.Exp(-(x + 1.5f) * (x + 1.5f) / 7) + .35f * MathF.Exp(-(x - 6.5f) * (x - 6.5f) / 5);
            // One soft bank, which runs over the rim here and there, and single bubbles on top.
            for (float x = -8; x < 8.5f; x += 2.2f)
            {
                float h = Hill(x);
                b.In(Palette.Milk.Mix(Palette.Sky, .05f)).Blob([new(x - .8f, .1f, -.5f, .75f * h), new(x, .25f * h, -.55f, .95f * h),
                    new(x + .9f, .05f, -.5f, .7f * h), new(x + .3f, -.35f - .25f * dice.NextSingle(), -1.15f, .42f)], .3f, 7, -1.3f);
            }
            for (float x = -8.6f; x < 8.7f; x += .55f)
            {
                float size = .2f + .3f * dice.NextSingle();
                b.In(Palette.Milk.Mix(dice.Next(3) == 0 ? Palette.Blossom : Palette.Sky, .25f))
                    .Ball(new(x, .8f * Hill(x) + .1f * dice.NextSingle(), -.5f + .5f * dice.NextSingle()), size, 4);
            }
        }),
    };

    static readonly Clip turning = Clip.Loop("Turning", 4, static (pose, t) => pose.Turn(Joint.Body, y: 90 * t));

    public static readonly Toy Roller = new() { Name = "Roller", Model = Model.Of(DrawRoller), Plays = turning };

    // The side of a giant bath, with a rolled rim.
    static void DrawWall(MeshBuilder b)
    {
        const float Foot = 8.6f;
        b.In(Aqua.Shine(.5f)).Cutout(b.Closed(2.2f, new(-Foot, -1.5f), new(Foot, -1.5f), new(Half, High), new(-Half, High)), 1.2f, .3f);
        b.In(Palette.Honey.Shine(.8f));
        b.Both(7.7f, x => b.Ball(new(x, .3f, -.5f), new Vector3(.75f, .62f, .6f), 6));
        Vector3[] bubbles = [new(-2.9f, 5.2f, .34f), new(-2.2f, 5.7f, .2f), new(1.2f, 5.6f, .3f), new(7.4f, 4.9f, .36f), new(6.8f, 5.6f, .2f)];
        foreach (var bubble in bubbles) b.In(Pale).Ball(bubble with { Z = -.62f }, new Vector3(bubble.Z, bubble.Z, .04f), 5);
    }

    static void DrawRoof(MeshBuilder b)
    {
        b.In(white.Shine(.7f)).Tube(.42f, 14, new(-Half - .35f, High, -.3f), new(0, High, -.3f), new(Half + .35f, High, -.3f));
        b.Both(Half + .35f, x => b.Ball(new(x, High, -.3f), .42f, 6));
        // The pipe of the shower.
        b.In(Palette.Honey).Tube(.17f, 10, new(-9.2f, High, .2f), new(-9.2f, High + 1.6f, .2f), new(-9, High + 2.3f, 0), new(-8.4f, High + 2.65f, -.6f),
            new(-7.8f, High + 2.55f, -1.2f), new(-7.6f, High + 2.1f, -1.4f));
    }

    static void DrawRoller(MeshBuilder b)
    {
        const int Tufts = 7, Lobes = 8;
        const float Foot = .4f, Each = (RollerHigh - Foot) / Tufts;
        b.In(Pale).Coin(.6f, .3f, .1f, 14);
        b.In(white).Tube(.13f, 7, new(0, .2f, 0), new(0, High + .3f, 0));
        for (int i = 0; i < Tufts; i++)
        {
            b.Paint = (i % 2 == 0 ? Palette.Blossom.Mix(Palette.Milk, .15f) : Palette.Milk).Shine(.15f);
            using (b.At(new Vector3(0, Foot + (i + .5f) * Each, 0), yaw: i * 22, pitch: 90))
                b.Cutout(Outline.Curve([.. Angle.Around(3 * Lobes).Select((way, k) => way * (k % 3 == 0 ? .66f : .95f))]), Each, .14f);
        }
    }
}
