namespace Mobbi.Treehouse;

/// <summary>Models of the skate park, in toy units.</summary>
static class SkateToys
{
    const float PipeHalfWidth = 13;

    static readonly Colour plywood = new(0xF2C98A);
    static readonly Colour dark = new(0xC98E4F);
    static readonly Colour steel = new(0xDCE4EA);

    /// <summary>Model of a half-pipe with a deck at each end.</summary>
    public static readonly Model Pipe = Model.Create(static mesh =>
    {
        const float Depth = 2 * (HalfPipe.BackZ - HalfPipe.FrontZ);
        const float Front = 2 * HalfPipe.FrontZ;
        using (mesh.PushTransform(0, 0, HalfPipe.BackZ + HalfPipe.FrontZ))
            mesh.SetPaint(plywood.WithGloss(.25f)).AddExtruded(Outline.RoundedClosed(.05f, 1,
                [new(-PipeHalfWidth, 0), new(PipeHalfWidth, 0), new(PipeHalfWidth, 2 * HalfPipe.DeckHeight),
                .. CurvePoints(0, 24).Reverse(), new(-PipeHalfWidth, 2 * HalfPipe.DeckHeight)]),
                Depth, .06f);
        // Layers of plywood, with steel edges.
        foreach (float below in stackalloc[] { .34f, .7f })
            mesh.SetPaint(dark.Mix(plywood, below))
                .AddTube(.055f, 5, [.. CurvePoints(below, 24).Select(static point => new Vector3(point, Front - .02f))]);
        mesh.SetPaint(steel.WithGloss(.8f)).ForBothSides(2 * HalfPipe.LipX, x =>
            mesh.AddTube(.13f, 8, new(x, 2 * HalfPipe.DeckHeight, Front - .05f), new(x, 2 * HalfPipe.DeckHeight, Front + Depth)));
    });

    /// <summary>Panel on the front of a deck, which shows the colour of the deck.</summary>
    public static readonly Model Banner =
        Model.Create(static mesh => mesh.SetPaint(Paint.Tinted.WithGloss(.3f)).AddStandingBox(0, 0, 0, new(5.4f, 2.5f, .16f), .1f));

    public static readonly Model Pole = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.5f)).AddRevolved(default, 12, .03f, new(0, 0), new(.13f, 0), new(.1f, 6.6f), new(0, 6.6f));
        mesh.SetPaint(Palette.Honey.WithGloss(.6f)).AddSphere(new(0, 6.7f, 0), .26f);
    });

    /// <summary>Model of the cloth of the flag. It is attached to the top of the pole and waves to the right.</summary>
    public static readonly Model Cloth = Model.Create(static mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(.3f);
        Vector2[] top = [.. Enumerable.Range(0, 13).Select(static i => new Vector2(.1f + .27f * i, -.05f - .16f * MathF.Sin(i * .55f)))];
        mesh.AddExtruded(Outline.RoundedClosed(.02f, 1,
            [.. top.Select(static point => point.Add(y: -2.3f + .05f * point.X)), .. top.Reverse()]), .16f,
            .05f);
    });

    /// <summary>Model of a skateboard that points along the x axis. Its origin is on top, where the skater's feet are.</summary>
    public static readonly Model Board = Model.Create(static mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(.6f);
        mesh.AddExtruded(Outline.RoundedClosed(.06f, 2, new(-1.75f, .14f), new(-1.2f, -.18f), new(1.2f, -.18f), new(1.75f, .14f),
            new(1.66f, .26f),
            new(1.12f, 0), new(-1.12f, 0), new(-1.66f, .26f)), 1.3f, .06f);
    });

    public static readonly Model Wheels = Model.Create(static mesh =>
    {
        mesh.ForBothSides(.9f, x =>
        {
            mesh.SetPaint(steel).AddBox(x, -.24f, 0, new(.18f, .16f, .9f), .04f);
            foreach (float z in stackalloc[] { -.5f, .5f })
                using (mesh.PushTransform(new(x, -.38f, z), pitch: 90))
                    mesh.SetPaint(Palette.Milk.WithGloss(.5f)).AddRevolved(default, 14, .04f, new(0, -.12f), new(.2f, -.12f),
                        new(.2f, .12f), new(0, .12f));
        });
    });

    /// <summary>Model of trees on both sides of the half-pipe, with leaves that extend into the view.</summary>
    public static readonly Model Trees = Model.Create(static mesh =>
    {
        mesh.ForBothSides(9.6f, x => mesh.AddTrunk(new(x, 0, 9), new(x * .97f, 15, 9), 1.5f, TreeToys.Bark.Mix(TreeToys.Plank, .25f)));
        mesh.AddLeaves(new(0x62B865), new(0x9ADB7C), new(-12.5f, 12.4f, 9, 3.4f), new(-8.2f, 13.6f, 8.4f, 3), new(-4.6f, 14.6f, 9, 2.3f),
            new(-11.5f, 17, 10, 4.6f), new(-6, 17.6f, 10, 3.6f), new(12.5f, 12.4f, 9, 3.4f), new(8.2f, 13.6f, 8.4f, 3),
            new(4.6f, 14.6f, 9, 2.3f), new(11.5f, 17, 10, 4.6f), new(6, 17.6f, 10, 3.6f));
        mesh.SetPaint(TreeToys.Bark).AddTube(.09f, 6, new(-8.6f, 11.4f, 8.6f), new(0, 9.9f, 8.6f), new(8.6f, 11.4f, 8.6f));
    });

    public const float HutHeight = 3.4f;
    public const float WindowWidth = 2.2f;
    public const float WindowHeight = 1.9f;

    /// <summary>Model of a hut on a post, with a window in the middle and a ledge below it.</summary>
    public static readonly Model Hut = Model.Create(static mesh =>
    {
        Colour wall = new(0xF7DDB0);
        Colour roof = new(0xEE7D62);
        mesh.AddTrunk(new(0, -4.6f, 1.4f), new(0, .2f, 1.4f), .8f, TreeToys.Bark.Mix(TreeToys.Plank, .25f));
        mesh.Wall(Outline.RoundedClosed(.1f, 2, new(-2.3f, 0), new(2.3f, 0), new(2.1f, HutHeight), new(0, HutHeight + 1.5f),
            new(-2.1f, HutHeight)), wall,
            TreeToys.Rectangle(-WindowWidth / 2, .9f, WindowWidth / 2, .9f + WindowHeight));
        mesh.SetPaint(new Colour(0x7B5B46)).AddBox(0, 1.9f, 1.5f, new(4.2f, 3.8f, .2f), .05f);
        mesh.SetPaint(wall.Mix(TreeToys.Bark, .3f))
            .ForBothSides(2.1f, x => mesh.AddStandingBox(x, 0, .8f, new(.25f, HutHeight, 1.5f), .05f));
        mesh.AddWoodFrame(-WindowWidth / 2, .9f, WindowWidth / 2, .9f + WindowHeight, -.05f, Palette.Milk);
        mesh.AddPlanks(new(0, -.1f, -.2f), 5.8f, 2.4f, TreeToys.Plank);
        mesh.SetPaint(roof.WithGloss(.35f))
            .ForBothSides(1, side => mesh.AddTube(.28f, 8, new(0, HutHeight + 1.75f, .4f), new(side * 2.75f, HutHeight - .15f, .4f)));
        mesh.ForBothSides(1, side =>
        {
            using (mesh.PushTransform(new(side * 1.35f, HutHeight + .8f, .7f), roll: -side * 35)) mesh.AddBox(new(3.4f, .26f, 2.6f), .1f);
        });
    });

    /// <summary>Model of the shutter of the hut, hinged at its left edge.</summary>
    public static readonly Model Shutter = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0x35B6A6).WithGloss(.4f)).AddBox(WindowWidth / 2, WindowHeight / 2, 0,
            new(WindowWidth, WindowHeight, .18f), .1f);
        using (mesh.PushTransform(WindowWidth / 2, WindowHeight / 2, -.14f)) mesh.SetPaint(Palette.Milk).AddUprightDisc(.42f, .08f);
    });

    // Returns points on a curve that is parallel to the surface.
    static IEnumerable<Vector2> CurvePoints(float below, int steps)
    {
        for (int i = 0; i <= steps; i++)
        {
            var (feet, lean) = HalfPipe.GetPose(2f * i / steps - 1);
            var up = new Vector2(-MathF.Sin(float.DegreesToRadians(lean)), MathF.Cos(float.DegreesToRadians(lean)));
            yield return 2 * (feet - up * HalfPipe.BoardHeight) - up * below;
        }
    }
}
