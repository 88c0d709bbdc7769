namespace Mobbi.WinterHoliday;

/// <summary>Brick shapes for building snowmen: snowballs, faces, arms and clothes. The clothes take the colour of the brick.</summary>
static class SnowBricks
{
    const int SegmentCount = 30;

    static readonly Colour snow = new(0xF8FBFF);
    static readonly Colour coal = new(0x28304C);
    static readonly Colour twig = new(0x8A5A38);

    public static readonly BrickShape LargeSnowball =
        new("Large ball", pegs: ".oo.", layers: 4, static (mesh, size) => DrawBall(mesh, size, radius: 1.72f));

    public static readonly BrickShape MiddleSnowball = new("Ball with buttons", pegs: "oo", layers: 3, static (mesh, size) =>
    {
        DrawBall(mesh, size, radius: 1.24f);
        mesh.SetPaint(Paint.Tinted.WithGloss(.7f));
        foreach (float y in stackalloc[] { .42f, .94f }) mesh.AddSphere(new(0, y, -1.2f), new Vector3(.17f, .17f, .1f), detail: 4);
    });

    public static readonly BrickShape SmallSnowball =
        new("Small ball", pegs: "oo", layers: 3, static (mesh, size) => DrawBall(mesh, size, radius: 1));

    /// <summary>Brick shape of a snowball with coal eyes, a carrot nose and a smiling mouth.</summary>
    public static readonly BrickShape Face = new("Face", pegs: "oo", layers: 3, static (mesh, size) =>
    {
        DrawBall(mesh, size, radius: 1);
        mesh.SetPaint(coal.WithGloss(.7f));
        DrawEyes(mesh);
        DrawMouth(mesh);
        mesh.SetPaint(Palette.Carrot.WithGloss(.3f));
        mesh.AddTube(9, static t => .13f - .1f * t, new(0, .76f, -.88f), new(.02f, .76f, -1.2f), new(.06f, .72f, -1.5f));
        DrawCheeks(mesh);
    });

    /// <summary>Brick shape of a very long carrot on a flat base, as an alternative nose for the snowman.</summary>
    public static readonly BrickShape Nose = new("Carrot nose", pegs: "oo", layers: 1, static (mesh, size) =>
    {
        DrawBall(mesh, size, radius: 1);
        mesh.SetPaint(Palette.Carrot.WithGloss(.3f));
        mesh.AddTube(10, static t => .2f - .16f * t, new(0, .24f, -.85f), new(.04f, .26f, -1.5f), new(.1f, .2f, -2.05f));
        mesh.SetPaint(Palette.Leaf).AddSphere(new(0, .24f, -.86f), new Vector3(.22f, .2f, .05f), detail: 3);
    });

    public static readonly BrickShape Arms = new("Twig arms", pegs: "oo", layers: 1, static (mesh, size) =>
    {
        DrawBall(mesh, size, radius: 1);
        mesh.SetPaint(twig.WithGloss(.1f));
        DrawArm(mesh, side: -1);
        DrawArm(mesh, side: 1);
        DrawMittens(mesh);
    });

    public static readonly BrickShape Scarf = new("Scarf", pegs: "oo", layers: 1, static (mesh, size) =>
    {
        mesh.SetPaint(Paint.Tinted.WithGloss(.15f));
        mesh.AddRevolved(SegmentCount, edgeRadius: .14f, new(0, .02f), new(1.02f, .02f), new(1.02f, size.Y), new(0, size.Y));
        DrawScarfEnd(mesh);
    });

    public static readonly BrickShape TopHat = new("Top hat", pegs: "..", layers: 3, static (mesh, size) =>
    {
        mesh.SetPaint(Paint.Tinted.WithGloss(.5f));
        mesh.AddRevolved(SegmentCount, edgeRadius: .06f, new(0, 0), new(1.12f, 0), new(1.14f, .14f), new(.74f, .18f), new(.8f, size.Y),
            new(0, size.Y));
        DrawHatBand(mesh);
    });

    public static readonly BrickShape BobbleHat = new("Bobble hat", pegs: "..", layers: 3, static (mesh, size) =>
    {
        var cap = mesh.CreateSmoothProfile(new(0, 0), new(.98f, 0), new(.98f, .3f), new(.8f, .85f), new(.3f, 1.15f), new(0, 1.18f));
        mesh.SetPaint(Paint.Tinted.WithGloss(.15f)).AddRevolved(SegmentCount, cap);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f));
        mesh.AddRevolved(SegmentCount, edgeRadius: .1f, new(.8f, 0), new(1.08f, 0), new(1.06f, .36f), new(.8f, .36f));
        mesh.AddSphere(new(0, size.Y - .1f, 0), radius: .3f, detail: 5);
    });

    /// <summary>Brick shape of a bucket, worn upside down as the snowman's hat.</summary>
    public static readonly BrickShape Bucket = new("Bucket", pegs: "oo", layers: 2, static (mesh, size) =>
    {
        mesh.SetPaint(Paint.Tinted.WithGloss(.7f));
        mesh.AddRevolved(SegmentCount, edgeRadius: .05f, new(0, 0), new(.98f, 0), new(1, .12f), new(.92f, .14f), new(.76f, size.Y),
            new(0, size.Y));
        DrawHandle(mesh);
    });

    /// <summary>Snowman bricks in menu order, each with its available colours.</summary>
    public static IReadOnlyList<BrickMenuItem> MenuItems { get; } =
    [
        new(LargeSnowball, [snow]),
        new(MiddleSnowball, [Palette.Poppy, Palette.Ocean, coal]),
        new(Face, [snow]),
        new(Nose, [snow]),
        new(TopHat, [coal, Palette.Plum, Palette.Leaf]),
        new(Arms, [Palette.Poppy, Palette.Honey, Palette.Sky]),
        new(Scarf, [Palette.Poppy, Palette.Lime, Palette.Ocean]),
        new(BobbleHat, [Palette.Ocean, Palette.Poppy, Palette.Honey]),
        new(SmallSnowball, [snow]),
        new(Bucket, [Palette.Sky, Palette.Poppy, Palette.Lime]),
    ];

    static void DrawHatBand(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy.WithGloss(.3f));
        mesh.AddRevolved(new(0, .18f, 0), SegmentCount, edgeRadius: .03f, new(.7f, 0), new(.785f, 0), new(.79f, .3f), new(.7f, .3f));
        mesh.SetPaint(Palette.Honey).AddSphere(new(.3f, .34f, -.76f), new Vector3(.16f, .16f, .08f), detail: 4);
    }

    static void DrawEyes(MeshBuilder mesh) =>
        mesh.ForBothSides(.32f, x => mesh.AddSphere(new(x, 1.04f, -.86f), new Vector3(.13f, .16f, .08f), detail: 4));

    /// <summary>Draws the snowman's smiling mouth, made of five pieces of coal.</summary>
    static void DrawMouth(MeshBuilder mesh)
    {
        for (int i = -2; i <= 2; i++)
        {
            float x = i * .2f;
            mesh.AddSphere(new(x, .34f + .045f * i * i, -MathF.Sqrt(.96f - x * x)), radius: .075f, detail: 3);
        }
    }

    static void DrawCheeks(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xFFB0B8));
        mesh.ForBothSides(.6f, x => mesh.AddSphere(new(x, .62f, -.72f), new Vector3(.13f, .09f, .06f), detail: 3));
    }

    /// <summary>Draws one of the snowman's arms: a twig with two finger-like branches.</summary>
    /// <param name="side">-1 for the left arm, 1 for the right arm.</param>
    static void DrawArm(MeshBuilder mesh, int side)
    {
        Vector3 shoulder = new(side * .7f, .24f, 0);
        Vector3 elbow = new(side * 1.5f, .5f, -.1f);
        Vector3 hand = new(side * 2.05f, 1.05f, -.15f);
        mesh.AddTube(8, static t => .12f - .05f * t, shoulder, elbow, hand);
        mesh.AddTube(radius: .055f, segments: 6, new(side * 1.7f, .68f, -.12f), new(side * 2.25f, .7f, -.3f));
        mesh.AddTube(radius: .055f, segments: 6, new(side * 1.9f, .88f, -.14f), new(side * 1.85f, 1.3f, -.2f));
    }

    static void DrawMittens(MeshBuilder mesh)
    {
        mesh.SetPaint(Paint.Tinted.WithGloss(.2f));
        mesh.ForBothSides(2.12f, x => mesh.AddSphere(new(x, 1.16f, -.16f), new Vector3(.24f, .28f, .18f), detail: 4));
    }

    static void DrawScarfEnd(MeshBuilder mesh)
    {
        mesh.AddTube(10, static t => .19f + .04f * t, new(.42f, .3f, -.9f), new(.55f, -.15f, -1.2f), new(.6f, -.7f, -1.3f));
        mesh.SetPaint(Palette.Milk.WithGloss(.15f));
        mesh.AddTube(10, static t => .235f, new(.575f, -.42f, -1.25f), new(.58f, -.52f, -1.27f));
    }

    static void DrawHandle(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xC8D0E0).WithGloss(.9f));
        mesh.AddTube(radius: .045f, segments: 7, new(-.95f, .2f, 0), new(-.8f, -.1f, -.75f), new(0, -.22f, -1.1f), new(.8f, -.1f, -.75f),
            new(.95f, .2f, 0));
    }

    // Adds a ball of snow, which is flat at the top and the bottom.
    static void DrawBall(MeshBuilder mesh, Vector2 size, float radius)
    {
        float height = size.Y;
        float flatness = height > 1 ? .72f : .9f;
        float flatRadius = radius * flatness * .8f;
        var profile = mesh.CreateSmoothProfile(
            new(0, 0),
            new(flatRadius, .01f),
            new(radius * .93f, height * .26f),
            new(radius, height * .52f),
            new(radius * .91f, height * .78f),
            new(flatRadius, height - .01f),
            new(0, height));
        mesh.SetPaint(snow.WithGloss(.12f)).AddRevolved(36, profile);
    }
}
