namespace Mobbi.RecycleAndGo;

/// <summary>Models of the recycling machine and its bricks, and their dimensions in toy units.</summary>
static class MachineToys
{
    /// <summary>Width of a brick for the recycling machine, in toy units.</summary>
    public const float Width = 1.6f;
    /// <summary>Height of a brick for the recycling machine, in toy units.</summary>
    public const float Height = 1;
    /// <summary>Depth of a brick for the recycling machine, in toy units.</summary>
    public const float Depth = 1.1f;

    /// <summary>Height of the recycling machine's tongue, which carries the brick slots, in toy units.</summary>
    public const float TongueHeight = 3.5f;
    /// <summary>Z coordinate of the recycling machine's brick slots, at the tip of its tongue, in toy units.</summary>
    public const float FrontZ = -2.75f;
    /// <summary>Distance between the centres of two brick slots of the recycling machine, in toy units.</summary>
    public const float SlotSpacing = 2.1f;
    /// <summary>Height of the hatch from which a gift comes out of the recycling machine, in toy units.</summary>
    public const float HatchHeight = 7.9f;
    /// <summary>Height of the button on the recycling machine's belly, in toy units.</summary>
    public const float BellyHeight = 1.9f;
    /// <summary>Height of the recycling machine's eyes, in toy units.</summary>
    public const float EyesHeight = 6.2f;
    /// <summary>Horizontal distance from the centre of the recycling machine to each eye, in toy units.</summary>
    public const float EyeOffset = 1.75f;

    static readonly Colour purple = new(0x8E5CC4);
    static readonly Colour dark = new(0x4B2F73);
    /// <summary>Colour of the dark openings in the recycling machine.</summary>
    static readonly Colour inside = new(0x3A1D4E);
    static readonly Colour steel = new(0xC9C6DC);

    /// <summary>Particle effect with streaks of air, shown along a brick that the recycling machine sucks in.</summary>
    public static readonly ParticleEffect Suction = new("Suction", static system =>
    {
        system.Model = ParticleArt.Drop;
        system.StartColourChoices = [Palette.Milk];
        system.Rate = 40;
        system.Shape = EmissionShape.Cone(angle: 0, radius: 1.1f);
        system.Speed = (9, 14);
        system.Size = (.12f, .2f);
        system.Lifetime = (.15f, .3f);
        system.Stretch = .12f;
    });

    /// <summary>Model of a brick for the recycling machine. Its renderer sets the colour.</summary>
    public static readonly Model Brick = Model.Create(static mesh =>
    {
        mesh.SetPaint(Paint.Tinted).AddStandingBox(new(Width - .04f, Height - .03f, Depth), edgeRadius: .13f, steps: 3);
        foreach (float x in stackalloc[] { -.4f, .4f })
            mesh.AddRevolved(new(x, Height - .05f, 0), segments: 18, edgeRadius: .05f, new(0, 0), new(.26f, 0),
                new(.26f, .18f), new(0, .18f));
    });

    public static readonly Model Body = Model.Create(static mesh =>
    {
        DrawTorso(mesh);
        DrawMouth(mesh);
        DrawButtonRim(mesh);
        DrawStuds(mesh);
        DrawEyes(mesh);
        DrawFunnel(mesh);
        DrawPipe(mesh, side: -1);
        DrawPipe(mesh, side: 1);
    });

    public static readonly Model Pupil = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Night.WithGloss(.8f)).AddSphere(default, new Vector3(.36f, .4f, .12f), detail: 6);
        mesh.SetPaint(Palette.Milk).AddSphere(new(-.12f, .15f, -.1f), new Vector3(.1f, .1f, .04f), detail: 4);
    });

    /// <summary>Model of the stand for a spare brick.</summary>
    public static readonly Model Stand = Model.Create(static mesh =>
    {
        mesh.SetPaint(dark).AddCylinder(radius: 1.1f, height: .3f, edgeRadius: .1f);
        mesh.SetPaint(steel.WithGloss(.8f)).AddTube(radius: .3f, segments: 14, new(0, .2f, 0), new(0, 1.4f, 0));
        mesh.SetPaint(Palette.Carrot.WithGloss(.4f)).AddStandingBox(0, 1.3f, 0, new(2.3f, .3f, 1.7f), edgeRadius: .12f);
    });

    static void DrawTorso(MeshBuilder mesh)
    {
        mesh.ForBothSides(3, x => mesh.SetPaint(dark).AddStandingBox(x, 0, 0, new(1.7f, .8f, 3.2f), edgeRadius: .3f));
        mesh.SetPaint(purple.WithGloss(.5f)).AddStandingBox(0, .5f, 0, new(8.6f, 6.9f, 3.6f), edgeRadius: .95f, steps: 5);
    }

    /// <summary>Adds the recycling machine's open mouth, and its tongue with a plate for each brick slot.</summary>
    static void DrawMouth(MeshBuilder mesh)
    {
        const float MouthHeight = TongueHeight + .85f;
        Paint lips = purple.Mix(Palette.Milk, .3f).WithGloss(.5f);
        Paint tongue = Palette.Blossom.Mix(Palette.Poppy, .25f).WithGloss(.3f);
        Paint slotPlate = Palette.Milk.WithGloss(.3f);

        mesh.SetPaint(lips).AddBox(0, MouthHeight, -1.72f, new(7.3f, 2.5f, .5f), edgeRadius: .24f, steps: 4);
        mesh.SetPaint(inside).AddBox(0, MouthHeight, -1.86f, new(6.7f, 1.95f, .4f), edgeRadius: .19f, steps: 4);
        mesh.SetPaint(tongue).AddStandingBox(0, TongueHeight - .42f, -2.3f, new(6.6f, .42f, 1.9f), edgeRadius: .2f, steps: 4);
        foreach (float x in stackalloc[] { -SlotSpacing, 0, SlotSpacing })
            mesh.SetPaint(slotPlate).AddStandingBox(x, TongueHeight - .06f, FrontZ + .15f, new(1.7f, .1f, 1.1f), edgeRadius: .05f);
    }

    static void DrawButtonRim(MeshBuilder mesh)
    {
        using var rim = mesh.PushTransform(0, BellyHeight, -1.78f);
        mesh.SetPaint(steel.WithGloss(.8f)).AddUprightDisc(radius: 1.3f, thickness: .22f, edgeRadius: .1f, segments: 40);
    }

    static void DrawStuds(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey.WithGloss(.4f);
        foreach (float x in stackalloc[] { -3.1f, -2.2f, 2.2f, 3.1f })
            mesh.AddSphere(new(x, BellyHeight - .1f, -1.76f), new Vector3(.26f, .26f, .14f), detail: 5);
    }

    static void DrawEyes(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        mesh.ForBothSides(EyeOffset, x => mesh.AddSphere(new(x, EyesHeight, -1.7f), new Vector3(.78f, .8f, .34f), detail: 8));
    }

    static void DrawFunnel(MeshBuilder mesh)
    {
        mesh.SetPaint(steel.WithGloss(.8f))
            .AddRevolved(new(0, 7.3f, 0), segments: 40, edgeRadius: .08f, new(1.15f, 0), new(1.5f, .62f), new(1.72f, .62f), new(1.4f, 0));
        mesh.SetPaint(inside)
            .AddRevolved(new(0, 7.35f, 0), segments: 40, edgeRadius: .05f, new(0, 0), new(1.25f, 0), new(1.3f, .14f), new(0, .14f));
    }

    /// <summary>Adds the steam pipe on one side of the recycling machine, with a steel ring at each end of its upright section.</summary>
    /// <param name="side">-1 for the left side, 1 for the right side.</param>
    static void DrawPipe(MeshBuilder mesh, int side)
    {
        const float Z = .3f;
        float x = side * 5.25f;
        Vector3[] bend = [new(side * 4, 2.2f, Z), new(side * 5, 2.4f, Z), new(x, 3.4f, Z), new(x, 7.2f, Z)];

        mesh.SetPaint(Palette.Carrot.WithGloss(.5f)).AddTube(radius: .42f, segments: 16, Drawing.CreateCatmullRomCurve(bend, 6));
        mesh.Paint = steel.WithGloss(.8f);
        mesh.AddRevolved(new(x, 7.1f, Z), segments: 22, edgeRadius: .08f, new(0, 0), new(.62f, 0), new(.62f, .4f), new(0, .4f));
        mesh.AddRevolved(new(x, 3.5f, Z), segments: 22, edgeRadius: .08f, new(0, 0), new(.56f, 0), new(.56f, .35f), new(0, .35f));
    }
}
