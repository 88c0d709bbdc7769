namespace Mobbi.FeelingGood;

/// <summary>Models of all pairs of legs that the giant figure can have.</summary>
static class LegModels
{
    public const float Height = 1.12f;

    /// <summary>Horizontal distance from the centre of the figure to each leg.</summary>
    const float LegX = .34f;

    public static readonly Model[] All =
    [
        StackedPart.Create(Height, static mesh => AddTrousers(mesh, Palette.Ocean, Palette.Poppy)),
        StackedPart.Create(Height, DrawDuckLegs),
        StackedPart.Create(Height, DrawRollerSkates),
        StackedPart.Create(Height, DrawSpring),
        StackedPart.Create(Height, DrawDinosaurLegs),
        StackedPart.Create(Height, DrawFlowerPot),
        StackedPart.Create(Height, DrawWellingtonBoots),
        StackedPart.Create(Height, DrawUnicycle),
    ];

    static void DrawDuckLegs(MeshBuilder mesh)
    {
        AddHips(mesh, Palette.Honey);
        AddDuckFeet(mesh);
    }

    static void AddDuckFeet(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot.WithGloss(.4f));
        mesh.ForBothSides(LegX, x =>
        {
            mesh.AddTube(radius: .12f, segments: 9, new(x, .7f, 0), new(x, .1f, 0));
            for (int toe = -1; toe <= 1; toe++)
                mesh.AddTube(9, t => .13f - .03f * t, new(x, .1f, -.05f), new(x + .24f * toe, .1f, .62f));
            mesh.AddSphere(new(x, .07f, .3f), new Vector3(.24f, .06f, .3f), detail: 6);
        });
    }

    static void DrawRollerSkates(MeshBuilder mesh)
    {
        AddTrousers(mesh, Palette.Plum, Palette.Milk, soleHeight: .2f);
        mesh.ForBothSides(LegX, x =>
        {
            foreach (float z in stackalloc[] { -.14f, .34f })
                AddWheel(mesh, new(x, .13f, z), radius: .13f, width: .42f, Palette.Honey);
        });
    }

    static void DrawSpring(MeshBuilder mesh)
    {
        AddHips(mesh, Palette.Lime);
        AddCoil(mesh);
        AddBase(mesh);
    }

    static void AddCoil(MeshBuilder mesh)
    {
        const int Points = 61;
        var coil = Enumerable.Range(0, Points).Select(static i =>
        {
            var (sin, cos) = MathF.SinCos(i / 60f * 4 * MathF.Tau);
            return new Vector3(.4f * cos, .12f + i / 60f * .56f, .4f * sin);
        });
        mesh.SetPaint(StackedPart.Steel.WithGloss(.7f)).AddTube(radius: .07f, segments: 9, [.. coil]);
    }

    static void AddBase(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Poppy.WithGloss(.4f)).AddStandingBox(0, 0, .04f, new(1.2f, .14f, .95f), edgeRadius: .06f);

    static void DrawDinosaurLegs(MeshBuilder mesh)
    {
        var green = new Colour(0x4FB06A);
        AddHips(mesh, green);
        AddDinosaurFeet(mesh, green);
        AddClaws(mesh);
        // Belly of the dinosaur.
        mesh.SetPaint(green.Mix(Palette.Honey, .5f)).AddSphere(new(0, .72f, .3f), new Vector3(.42f, .3f, .13f), detail: 6);
    }

    static void AddDinosaurFeet(MeshBuilder mesh, Colour green)
    {
        mesh.SetPaint(green.WithGloss(.3f));
        mesh.ForBothSides(.37f, x =>
        {
            mesh.AddStandingBox(x, .08f, 0, new(.56f, .7f, .62f), edgeRadius: .2f);
            mesh.AddSphere(new(x, .15f, .22f), new Vector3(.34f, .17f, .4f), detail: 7);
        });
    }

    static void AddClaws(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.4f));
        mesh.ForBothSides(.37f, x =>
        {
            for (int claw = -1; claw <= 1; claw++)
                mesh.AddSphere(new(x + .2f * claw, .09f, .58f - .05f * claw * claw), radius: .085f, detail: 5);
        });
    }

    static void DrawFlowerPot(MeshBuilder mesh)
    {
        var clay = new Colour(0xD4764A);
        var rim = clay.Mix(Palette.Milk, .15f);
        mesh.SetPaint(clay.WithGloss(.15f))
            .AddRevolved(segments: 28, edgeRadius: .06f, new(0, 0), new(.5f, 0), new(.72f, .78f), new(0, .78f));
        mesh.SetPaint(rim.WithGloss(.2f))
            .AddRevolved(segments: 28, edgeRadius: .07f, new(0, .72f), new(.84f, .72f), new(.84f, 1.02f), new(0, 1.02f));
        // Soil in the flower pot.
        mesh.SetPaint(Palette.Cocoa)
            .AddRevolved(segments: 24, edgeRadius: .05f, new(0, .9f), new(.74f, .9f), new(.74f, 1.08f), new(0, 1.08f));
    }

    static void DrawWellingtonBoots(MeshBuilder mesh)
    {
        AddHips(mesh, Palette.Sky);
        AddBareKnees(mesh);
        AddWellingtons(mesh);
    }

    static void AddBareKnees(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xE0A070).WithGloss(.2f));
        mesh.ForBothSides(.33f, x => mesh.AddTube(radius: .17f, segments: 10, new(x, .75f, 0), new(x, .3f, 0)));
    }

    static void AddWellingtons(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.6f));
        mesh.ForBothSides(.33f, x =>
        {
            mesh.AddRevolved(new(x, .02f, 0), segments: 18, edgeRadius: .05f, new(0, 0), new(.27f, 0), new(.29f, .5f), new(0, .5f));
            mesh.AddSphere(new(x, .15f, .24f), new Vector3(.27f, .17f, .36f), detail: 7);
        });
    }

    static void DrawUnicycle(MeshBuilder mesh)
    {
        AddHips(mesh, StackedPart.RobotBlue);
        mesh.SetPaint(StackedPart.Steel.WithGloss(.6f));
        mesh.ForBothSides(.36f, x => mesh.AddTube(radius: .08f, segments: 8, new(x, .75f, 0), new(x, .4f, 0)));
        AddWheel(mesh, new(0, .4f, 0), radius: .4f, width: .5f, Palette.Poppy);
    }

    static void AddHips(MeshBuilder mesh, Colour colour) =>
        mesh.SetPaint(colour.WithGloss(.25f)).AddStandingBox(0, .6f, 0, new(1.34f, .5f, .8f), edgeRadius: .16f);

    static void AddTrousers(MeshBuilder mesh, Colour cloth, Colour shoes, float soleHeight = 0)
    {
        AddHips(mesh, cloth);
        mesh.ForBothSides(LegX, x => mesh.AddStandingBox(x, .16f + soleHeight, 0, new(.54f, .62f - soleHeight, .62f), edgeRadius: .12f));
        mesh.SetPaint(shoes.WithGloss(.5f));
        mesh.ForBothSides(LegX, x => mesh.AddStandingBox(x, soleHeight, .12f, new(.56f, .26f, .9f), edgeRadius: .11f));
    }

    static void AddWheel(MeshBuilder mesh, Vector3 position, float radius, float width, Colour hub)
    {
        using var _ = mesh.PushTransform(position, roll: 90);
        AddCylinder(segments: 24, edgeRadius: .05f, radius, width / 2, Palette.Night.WithGloss(.2f));
        AddCylinder(segments: 18, edgeRadius: .02f, radius * .6f, width / 2 + .03f, hub.WithGloss(.5f));

        void AddCylinder(int segments, float edgeRadius, float cylinderRadius, float halfWidth, Paint paint) =>
            mesh.SetPaint(paint).AddRevolved(segments, edgeRadius, new(0, -halfWidth), new(cylinderRadius, -halfWidth),
                new(cylinderRadius, halfWidth), new(0, halfWidth));
    }
}
