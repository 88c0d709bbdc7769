namespace Mobbi.MarketFair;

/// <summary>Models of the scale, its weights, the machine that dispenses the weights, and the marquee.</summary>
static class ScalesToys
{
    /// <summary>Height of a weight for the scale, in toy units.</summary>
    public const float BrickHeight = .66f;

    /// <summary>Width of a weight for the weighing scales, in toy units.</summary>
    public const float BrickWidth = 3;

    /// <summary>Height of the scale's beam above the ground, in toy units.</summary>
    public const float BeamHeight = 3.9f;

    /// <summary>Height of the centre of the scale's dial above the ground, in toy units.</summary>
    public const float DialHeight = 2;

    /// <summary>Height of the top of the machine that dispenses weights, where the next weight waits, in toy units.</summary>
    public const float MachineHeight = 2.5f;

    static readonly Colour brass = new(0xE7B23C);
    static readonly Colour dark = new(0xA86F22);

    public static readonly Model Body = Model.Create(static mesh =>
    {
        mesh.SetPaint(dark).AddStandingBox(0, 0, 0, new(4.6f, .4f, 2.8f), edgeRadius: .15f);
        mesh.SetPaint(brass.WithGloss(.9f))
            .AddExtruded(mesh.RoundedOutline(.5f, new(-2, .3f), new(2, .3f), new(1.5f, 3.5f), new(-1.5f, 3.5f)), thickness: 2,
                edgeRadius: .2f);
        mesh.AddTube(radius: .34f, segments: 14, new(0, 3.3f, 0), new(0, BeamHeight - .1f, 0));
        AddDial(mesh);
    });

    public static readonly Model Needle = Model.Create(static mesh =>
    {
        Vector2[] pointer = [new(-.15f, -.25f), new(.15f, -.25f), new(.03f, 1.16f), new(-.03f, 1.16f)];
        mesh.SetPaint(Palette.Poppy).AddExtruded(mesh.RoundedOutline(.06f, pointer), thickness: .1f, edgeRadius: .03f);
        mesh.SetPaint(brass).AddUprightDisc(radius: .24f, thickness: .16f, edgeRadius: .05f, segments: 20);
    });

    public static readonly Model Beam = Model.Create(static mesh =>
    {
        mesh.SetPaint(brass.WithGloss(.9f)).AddBox(0, -.14f, 0, new(10, .28f, 1.3f), edgeRadius: .12f, steps: 3);
        foreach (float x in stackalloc[] { -3.1f, 3.1f })
        {
            mesh.SetPaint(x < 0 ? Palette.Lagoon : Palette.Poppy).AddStandingBox(x, -.02f, 0, new(3.5f, .16f, 2.8f), edgeRadius: .07f);
            mesh.SetPaint(dark)
                .AddRevolved(new(x, -.4f, 0), segments: 20, edgeRadius: .05f, new(0, 0), new(.5f, .1f), new(.7f, .3f), new(0, .3f));
        }
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.7f), radius: .26f, detail: 5);
    });

    /// <summary>Model of a weight for the scale. Its renderer sets the colour.</summary>
    public static readonly Model Weight = Model.Create(static mesh =>
    {
        mesh.SetPaint(Paint.Tinted).AddStandingBox(new(BrickWidth, BrickHeight - .02f, 2), edgeRadius: .13f, steps: 3);
        foreach (float x in stackalloc[] { -.8f, .8f })
            mesh.AddRevolved(new(x, BrickHeight - .04f, 0), segments: 16, edgeRadius: .05f, new(0, 0), new(.34f, 0),
                new(.34f, .16f), new(0, .16f));
        mesh.SetPaint(Palette.Milk.WithGloss(.4f));
        using (mesh.PushTransform(0, BrickHeight / 2, -1))
            mesh.AddExtruded(Garden.CreatePetals(mesh, 5, inner: .07f, outer: .22f), thickness: .08f, edgeRadius: .03f);
    });

    public static readonly Model Machine = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.5f)).AddStandingBox(new(3.9f, MachineHeight - .5f, 2.6f), edgeRadius: .3f, steps: 3);
        mesh.SetPaint(Palette.Night.Mix(Palette.Ocean, .3f)).AddStandingBox(0, 0, 0, new(4.2f, .36f, 2.9f), edgeRadius: .12f);
        AddFace(mesh);
    });

    /// <summary>Model of the lips of the machine that dispenses weights. They take the colour of the weight between them.</summary>
    public static readonly Model Lips = Model.Create(static mesh =>
    {
        const float LipY = MachineHeight - .42f;
        mesh.SetPaint(Paint.Tinted);
        foreach (float z in stackalloc[] { -1.28f, 1.28f })
            mesh.AddBox(0, LipY, z, new(4.1f, .62f, .42f), edgeRadius: .17f, steps: 3);
        foreach (float x in stackalloc[] { -1.84f, 1.84f })
            mesh.AddBox(x, LipY, 0, new(.42f, .62f, 2.6f), edgeRadius: .17f, steps: 3);
    });

    /// <summary>Model of the scalloped edge of the marquee's roof, wide enough for all aspect ratios.</summary>
    public static readonly Model Valance = Model.Create(static mesh =>
    {
        const float StripeWidth = 1.5f;
        for (int i = -16; i <= 16; i++)
        {
            mesh.SetPaint((i % 2 == 0 ? Palette.Poppy.Mix(Palette.Milk, .12f) : Palette.Milk).WithGloss(.15f));
            mesh.AddBox(i * StripeWidth, 1, 0, new(StripeWidth, 2, .2f), edgeRadius: .05f);
            using (mesh.PushTransform(i * StripeWidth, 0, -.1f))
                mesh.AddUprightDisc(radius: .74f, thickness: .2f, edgeRadius: .05f, segments: 20);
        }
    });

    /// <summary>Model of a long table with a striped cloth.</summary>
    public static readonly Model Table = Model.Create(static mesh =>
    {
        for (int i = 0; i < 10; i++)
        {
            mesh.SetPaint((i % 2 == 0 ? Palette.Poppy.Mix(Palette.Milk, .15f) : Palette.Milk).WithGloss(.15f));
            mesh.AddStandingBox(-3.6f + i * .8f, 0, -.7f, new(.82f, 1.8f, .2f), edgeRadius: .06f);
        }
        mesh.SetPaint(Palette.Milk.WithGloss(.2f)).AddStandingBox(0, 1.75f, 0, new(8.3f, .2f, 1.8f), edgeRadius: .08f);
    });

    static void AddDial(MeshBuilder mesh)
    {
        using var frame = mesh.PushTransform(0, DialHeight, -1);
        mesh.SetPaint(dark).AddUprightDisc(radius: 1.62f, thickness: .2f, edgeRadius: .08f, segments: 40);
        using var face = mesh.PushTransform(0, 0, -.14f);
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddUprightDisc(radius: 1.42f, thickness: .1f, edgeRadius: .03f, segments: 40);
        // The sectors for too light, balanced and too heavy.
        AddSector(from: 106, to: 160, Palette.Sky);
        AddSector(from: 76, to: 104, Palette.Leaf);
        AddSector(from: 20, to: 74, Palette.Carrot);

        void AddSector(float from, float to, Colour colour)
        {
            using var _ = mesh.PushTransform(0, 0, -.08f);
            var corners = Angle.RingSector(inner: .92f, outer: 1.26f, from, to, mesh.GetStepCount(10, min: 4));
            mesh.SetPaint(colour).AddExtruded(mesh.RoundedOutline(.04f, corners), thickness: .06f, edgeRadius: .02f);
        }
    }

    // Adds the geometry of the smiling face of the machine that dispenses weights.
    static void AddFace(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, .98f, -1.32f);
        mesh.SetPaint(Palette.Night).ForBothSides(.55f, x => mesh.AddSphere(new(x, .32f, 0), new Vector3(.17f, .23f, .07f), detail: 5));
        var smile = Angle.DirectionsBetween(205, 335, steps: 8)
            .Select(static direction => new Vector3(direction.X * .5f, .1f + direction.Y * .36f, -.02f));
        mesh.AddTube(radius: .06f, segments: 6, [.. smile]);
        mesh.SetPaint(Palette.Blossom);
        mesh.ForBothSides(1.08f, x => mesh.AddSphere(new(x, -.02f, .02f), new Vector3(.24f, .16f, .06f), detail: 4));
    }
}
